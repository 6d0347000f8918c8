namespace Assets.game.advice;

/// <summary>What the player has heard. If he doesn't follow, it counts less each time, so that something else has its turn, and comes back later.</summary>
public sealed class AdviceMemory
{
    const double lessEachTime = 0.5, fades = 0.85;

    readonly Dictionary<(AdviceKind, long), (long Done, double Times)> heard = [];

    public Advice last { get; private set; }

    public void add(Advice advice)
    {
        last = advice;
        foreach (var (key, (done, times)) in heard) heard[key] = (done, times * fades);
        heard[(advice.Kind, advice.Id)] = (advice.Done, timesOf(advice) + 1);
    }

    public double weightOf(Advice advice) => Math.Pow(lessEachTime, timesOf(advice));

    double timesOf(Advice advice) => heard.TryGetValue((advice.Kind, advice.Id), out var told) && told.Done == advice.Done ? told.Times : 0;
}
