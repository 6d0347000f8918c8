namespace Assets.game.user;

/// <summary>What the player answered when asked to rate the game. The numbers stand in saved files.</summary>
public enum RatePromptState { unasked = 0, rated = 1, postponed = 2, declined = 3 }

public sealed class RatePromptRecord : Data
{
    public RatePromptRecord() => state = declareEnum<RatePromptState>(1);

    public Saved<RatePromptState> state { get; }
}

/// <summary>Whether the player may be asked to rate the game.</summary>
public sealed class RatePromptSection : GameSection
{
    readonly RatePromptRecord record;

    public RatePromptSection() => record = createData<RatePromptRecord>();

    public bool isUnasked => record.state.value == RatePromptState.unasked;

    public bool isPostponed => record.state.value == RatePromptState.postponed;

    public bool shouldAsk => isUnasked || isPostponed;

    public void setPromptState(RatePromptState state) => record.state.value = state;
}
