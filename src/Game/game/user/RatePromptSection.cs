namespace Assets.game.user;

/// <summary>What the player answered when asked to rate the game. The numbers stand in saved files.</summary>
public enum RatePromptState { unasked = 0, rated = 1, postponed = 2, declined = 3 }

public sealed class RatePromptRecord : Framework.user.Data
{
    public RatePromptRecord() => declareInt(1, 0);

    public RatePromptState state { get => (RatePromptState)getInt(1); set => setInt(1, (int)value); }

    public override void reset() => state = RatePromptState.unasked;
}

/// <summary>Whether the player may be asked to rate the game.</summary>
public sealed class RatePromptSection : GameSection
{
    readonly RatePromptRecord record;

    public RatePromptSection() => record = createData<RatePromptRecord>();

    public bool isUnasked => record.state == RatePromptState.unasked;

    public bool isPostponed => record.state == RatePromptState.postponed;

    public bool shouldAsk => isUnasked || isPostponed;

    public void setPromptState(RatePromptState state) => record.state = state;
}
