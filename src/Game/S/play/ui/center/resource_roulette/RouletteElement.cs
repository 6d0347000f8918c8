using Assets.Lib.text;

namespace Assets.S.play.ui.center.resource_roulette;

/// <summary>An outcome of the wheel.</summary>
public sealed class RouletteElement(int id, string title, string prob)
{
    public int id { get; } = id;

    public string title { get; private set; } = title;

    public string prob { get; private set; } = prob;

    /// <summary>Its line in the table of chances.</summary>
    public string display { get; private set; } = line(title, prob);

    internal void set(string title, int perMille)
    {
        (this.title, prob) = (title, PercentFormat.perMille(perMille));
        display = line(title, prob);
    }

    static string line(string title, string prob) => $"{title} [00FF00]{prob}[-]";
}
