using Assets.G.gui;
using Assets.Lib.sound;
using Assets.Lib.text;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.center.resource_roulette.board;

public enum ResType { none, gold }

public enum BoardState
{
    none,
    /// <summary>The run goes on, its gold is counted.</summary>
    inactive,
    /// <summary>The wheel has come down and waits.</summary>
    lowered,
    /// <summary>The outcomes flicker by.</summary>
    active_rolling,
    /// <summary>One was drawn.</summary>
    active_fixed,
}

/// <summary>Counts what a run brings in. At its end the wheel hangs below and multiplies that.</summary>
public sealed class Bhv : UiBhv
{
    /// <summary>Seconds for which an outcome is seen on the hub while the wheel turns.</summary>
    const float rollStep = 0.075f;

    static readonly Clip lower = new Clip("lower", 0.9f).at("Active").y([(0, 380), (0.9f, 0, Ease.OutBack)]);

    static readonly Clip pop = new Clip("pop", 0.22f)
        .at("Active/Hub").scale([(0, 0.7f), (0.13f, 1.25f, Ease.Out), (0.22f, 1, Ease.InOut)])
        .at("Active/Sum").scale([(0, 0.7f), (0.13f, 1.1f, Ease.Out), (0.22f, 1, Ease.InOut)]);

    readonly BigIntShortValue gathered, multiplied;
    readonly DurationValue seconds;
    readonly Wheel wheel;
    readonly Node sum;
    readonly Widget touch;
    readonly FxSpriteAnimationPool scraps;
    ResType resType;
    BoardState state;
    RouletteElement? shownElement, outcome;
    float rollTimer;
    int rollIndex;
    Action? clickCallback, whenStill;

    internal Bhv()
    {
        const float middle = 400, height = 232, top = 66;
        Label winnings;
        Con = new Node("Con")
        {
            Components = [new Animator(new Clip("rest", 1), lower, pop)],
            Children =
            [
                Inactive = new(),
                Active = new("Active")
                {
                    Children =
                    [
                        touch = new() { Box = new(middle - 110, height - 110, 220, 220) },
                        wheel = new(middle, height),
                        new Widget
                        {
                            Name = "Hub", Box = new(middle - 40, height - 40, 80, 80),
                            Children = [new Image { Path = "props/wheel_hub", Box = new(0, 0, 80, 80) }, RouletteLabel = Style.title("", 40, 39, 18, Ink.Bone, TextAlign.Center, 50)],
                        },
                        RouletteButton = Style.button(Card.saffron, ("ui.play", 20002, "Stop!"), new(338, 336, 124, 40), 18),
                        Seconds = Style.tag(new(470, 345, 44, 22), SecondsValue = Style.title("", 22, 11, 13, Ink.Bone, TextAlign.Center, 36)),
                        sum = Style.tag(new(304, 332, 192, 46), Style.amount(Style.icon("gold", 0, 0, 36), winnings = Style.title("", 0, 0, 26, Color.hex("FFD979")), 96, 23)),
                        IconFx.layer("level_up", new(middle - 150, height - 150, 300, 300), out scraps),
                    ],
                },
                // Covers the quill of the feather.
                Resource = Style.tag(new(320, top, 160, 30),
                    ResourceGold = Style.amount(Style.icon("gold", 0, 0, 24), ResourceGoldValue = Style.title("0", 0, 0, 16, Ink.Bone), 80, 15),
                    Hanging.thread(24, top), Hanging.thread(136, top)),
            ],
        };
        sum.Name = "Sum";
        (gathered, multiplied, seconds) = (ResourceGoldValue.amount(), winnings.amount(), SecondsValue.time());
        new Node("Board") { Children = [Con] }.add(this);
    }

    public Node Con { get; }

    public Node Inactive { get; }

    public Node Resource { get; }

    public Node ResourceGold { get; }

    public Label ResourceGoldValue { get; }

    public Node Active { get; }

    public Label RouletteLabel { get; }

    public Button RouletteButton { get; }

    public Node Seconds { get; }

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
        outcome = element;
        setBoardState(BoardState.active_fixed);
        return this;
    }

    public Bhv inactive()
    {
        setBoardState(BoardState.inactive);
        return this;
    }

    public Bhv lowered()
    {
        setBoardState(BoardState.lowered);
        return this;
    }

    public Bhv resTypeGold()
    {
        resType = ResType.gold;
        return this;
    }

    /// <summary>Once the outcome is known: what it makes of the gold.</summary>
    public Bhv updateGold(BigInt amount)
    {
        (state == BoardState.active_fixed ? multiplied : gathered).set(amount);
        return this;
    }

    /// <summary>What is in the purse already, though the wheel hasn't told it yet.</summary>
    public BigInt UntoldGold { get; private set; }

    /// <summary>Keeps a gain that would give the outcome away until the wheel stands.</summary>
    public void tellGain(BigInt gold, Action tell)
    {
        if (!wheel.IsTurning)
        {
            tell();
            return;
        }
        UntoldGold = gold;
        whenStill = tell;
    }

    public Bhv updateSeconds(float seconds)
    {
        Seconds.Active = true;
        this.seconds.setSeconds(seconds);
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
        Active.Active = isSpun || state == BoardState.lowered;
        if (state == BoardState.none) return;
        if (wheel.IsTurning && rollTimer <= 0) roll();
        if (isSpun && shownElement != null) RouletteLabel.Text = shownElement.title;
        RouletteButton.Node.Active = wheel.IsTurning;
        sum.Active = isSpun && !wheel.IsTurning;
        ResourceGold.Active = resType == ResType.gold;
    }

    protected override void onCreate()
    {
        RouletteButton.onClick(() => clickCallback?.Invoke());
        touch.touches().Tapped += () => clickCallback?.Invoke();
        hideSeconds();
    }

    protected override void onFrame(float dt)
    {
        if (wheel.IsTurning) rollTimer -= dt;
    }

    protected override void onReset() => setBoardState(BoardState.none);

    /// <summary>Shows another outcome, never the same twice in a row.</summary>
    void roll()
    {
        rollTimer += rollStep;
        var elements = ParentBhv.Elements;
        if (elements.Count == 0) return;
        shownElement = elements[rollIndex % elements.Count];
        rollIndex = (rollIndex + World.Current.Random.next(1, elements.Count)) % elements.Count;
    }

    void setBoardState(BoardState next)
    {
        if (next == state) return;
        state = next;
        this.updateUIOnUpdate(next is BoardState.active_rolling or BoardState.active_fixed);
        // What can't be stopped any more lies flat.
        RouletteButton.Enable = next == BoardState.active_rolling;
        switch (next)
        {
            case BoardState.none:
                (shownElement, outcome, clickCallback, whenStill, UntoldGold, rollTimer, rollIndex) = (null, null, null, null, 0, 0, 0);
                hideSeconds();
                break;
            case BoardState.lowered:
                wheel.build(ParentBhv.Elements);
                conAni.play("lower");
                break;
            case BoardState.active_rolling:
                rollTimer = 0;
                wheel.build(ParentBhv.Elements);
                wheel.spin();
                conAni.play("pop");
                SoundManager.Inst.playFx(SoundId.Roulette);
                break;
            case BoardState.active_fixed:
                wheel.stopAt(outcome!.id, onStopped);
                break;
        }
        updateUI();
    }

    void onStopped()
    {
        shownElement = outcome;
        conAni.play("pop");
        scraps.play();
        SoundManager.Inst.stopFx(SoundId.Roulette);
        SoundManager.Inst.playFx(SoundId.WheelStops);
        UntoldGold = 0;
        whenStill?.Invoke();
        updateUI();
    }
}
