namespace Assets.S.play.stage.modes;

/// <summary>The modes that aren't dungeons; those go by the ids of their rows.</summary>
public static class ModeId
{
    public const int Progress = 1, Farming = 2, TownDefense = 3, Reincarnation = 4;
}

/// <summary>Why a mode can't start, beside the codes of all queries.</summary>
public static class ModeCode
{
    public const int NoDungeon = 201;
    public const int AlreadyBegun = 602;

    /// <summary>The running mode must end first.</summary>
    public const int OtherModeRuns = 1102;

    /// <summary>The mode runs already, or hasn't come to rest yet.</summary>
    public const int NotWaiting = 1103;

    /// <summary>Only normal stages lead there.</summary>
    public const int NotFromHere = 20202;
}
