using Assets.Lib.sound;
using Assets.Lib.text;

namespace Assets.S.play.ui.center.resource_roulette.board;

public enum ResType { none, gold }

public enum BoardState
{
    none,
    /// <summary>The run goes on, its gold is counted.</summary>
    inactive,
    /// <summary>The outcomes flicker by.</summary>
    active_rolling,
    /// <summary>One was drawn.</summary>
    active_fixed,
}

/// <summary>Counts what a run brings in, and spins at its end.</summary>
public sealed partial class Bhv : UiBhv
{
    const int rollSound = 101201, stopSound = 101202;

    /// <summary>Seconds for which an outcome is seen while the board spins.</summary>
    const float rollStep = 0.075f;

    readonly BigIntShortValue goldText;
    readonly DurationValue secondsText;
    ResType resType;
    BoardState state;
    RouletteElement? currentElement;
    float rollTimer;
    int rollIndex;
    Action? clickCallback;

    public Bhv(Label goldValue, Label secondsValue)
    {
        (ResourceGoldValue, SecondsValue) = (goldValue, secondsValue);
        goldText = new(new LabelCore(goldValue), "N0");
        secondsText = new(new LabelCore(secondsValue));
    }

    public required Node Con { get; init; }

    public required Node Inactive { get; init; }

    public required Node Resource { get; init; }

    public required Node ResourceGold { get; init; }

    public Label ResourceGoldValue { get; }

    public required Node Active { get; init; }

    public required Label RouletteLabel { get; init; }

    public required Button RouletteButton { get; init; }

    public required Node Seconds { get; init; }

    public Label SecondsValue { get; }

    resource_roulette.Bhv ParentBhv => field ??= Node.findAbove<resource_roulette.Bhv>()!;

    Animator conAni => field ??= Con.get<Animator>()!;

    /// <summary>Spins until an outcome is given; a tap on the button asks for it.</summary>
    public Bhv activeRolling(Action? tapped)
    {
        clickCallback = tapped;
        setBoardState(BoardState.active_rolling);
        return this;
    }

    /// <summary>Stops at an outcome; goes on when the wheel has none of that id.</summary>
    public Bhv activeFixed(int id)
    {
        if (ParentBhv.findElement(id) is not { } element) return this;
        currentElement = element;
        setBoardState(BoardState.active_fixed);
        return this;
    }

    public Bhv inactive()
    {
        setBoardState(BoardState.inactive);
        return this;
    }

    public Bhv resTypeGold()
    {
        resType = ResType.gold;
        return this;
    }

    public Bhv updateGold(BigInt amount)
    {
        goldText.set(amount);
        return this;
    }

    public Bhv updateSeconds(float seconds)
    {
        Seconds.Active = true;
        secondsText.setSeconds(seconds);
        return this;
    }

    public Bhv hideSeconds()
    {
        Seconds.Active = false;
        return this;
    }

    public Bhv onRouletteClicked(Action? tapped)
    {
        clickCallback = tapped;
        return this;
    }

    public override void updateUI()
    {
        var isSpun = state is BoardState.active_rolling or BoardState.active_fixed;
        Resource.Active = state != BoardState.none;
        Inactive.Active = state == BoardState.inactive;
        Active.Active = isSpun;
        if (state == BoardState.none) return;
        if (state == BoardState.active_rolling && rollTimer <= 0) roll();
        if (isSpun && currentElement != null) RouletteLabel.Text = currentElement.title;
        ResourceGold.Active = resType == ResType.gold;
    }

    protected override void onCreate()
    {
        RouletteButton.onClick(() => clickCallback?.Invoke());
        hideSeconds();
    }

    protected override void onFrame(float dt)
    {
        if (state == BoardState.active_rolling) rollTimer -= dt;
    }

    protected override void onReset() => setBoardState(BoardState.none);

    /// <summary>Shows another outcome, never the same twice in a row.</summary>
    void roll()
    {
        rollTimer += rollStep;
        var elements = ParentBhv.Elements;
        if (elements.Count == 0) return;
        currentElement = elements[rollIndex % elements.Count];
        rollIndex = (rollIndex + Rand.next(1, elements.Count)) % elements.Count;
    }

    void setBoardState(BoardState next)
    {
        if (next == state) return;
        state = next;
        this.updateUIOnUpdate(next == BoardState.active_rolling);
        // What can't be stopped any more lies flat.
        RouletteButton.Enable = next == BoardState.active_rolling;
        switch (next)
        {
            case BoardState.none:
                (currentElement, clickCallback, rollTimer, rollIndex) = (null, null, 0, 0);
                hideSeconds();
                break;
            case BoardState.active_rolling:
                rollTimer = 0;
                conAni.play("pop");
                SoundManager.Inst.playFx(rollSound);
                break;
            case BoardState.active_fixed:
                conAni.play("pop");
                SoundManager.Inst.stopFx(rollSound);
                SoundManager.Inst.playFx(stopSound);
                break;
        }
        updateUI();
    }
}
