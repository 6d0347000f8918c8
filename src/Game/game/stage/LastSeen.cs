using Assets.Lib.time;

namespace Assets.game.stage;

/// <summary>
/// Keeps the moment at which the player was last seen. The server tells it now and then; what is played in between is
/// added, so that play never counts as absence, however late the answer comes.
/// </summary>
public sealed class LastSeen(TimeRecorder saved)
{
    readonly TimeRecorder present = new();
    bool isAsking;
    float played;

    /// <summary>On the clock that counts, 0 while unknown.</summary>
    public long value => saved.startValue;

    public void ask()
    {
        addPlayed();
        isAsking = true;
        present.start();
    }

    public void play(float seconds) => played += seconds;

    /// <summary>Before the moment is saved or compared.</summary>
    public void addPlayed()
    {
        saved.shiftStart(TimeUnits.secToTicks(played));
        played = 0;
    }

    /// <summary>Once the server has answered: ticks since the player was last seen. None as long as it hasn't.</summary>
    public long? takeAnswer()
    {
        if (!isAsking || present.isWaitingServer) return null;
        isAsking = false;
        addPlayed();
        var away = value > 0 ? present.startValue - value : 0;
        saved.copyFrom(present);
        return away;
    }
}
