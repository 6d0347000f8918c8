namespace Assets.G.ui.system.yes_or_no;

/// <summary>
/// Asks a question. Answers are ignored for a moment after it appears, so that a tap meant for the game behind it
/// decides nothing. Hiding it forgets everything that its caller has set.
/// </summary>
public class Bhv : SystemBhv
{
    internal const float UsualSafeTime = 0.5f;

    internal readonly Answer yes = new(hidesByDefault: false);
    internal readonly Answer no = new(hidesByDefault: true);
    internal Action<bool>? answered;
    internal float safeSeconds = UsualSafeTime;
    internal Func<bool>? stillMatters;
    float safeTimeLeft;

    Bhv() : this(Style.heading("", new(24, 28, 304, 96)), answer(Card.vermilion, ("ui", 102, "No"), 24), answer(Card.moss, ("ui", 101, "Yes"), 182)) { }

    protected Bhv(Label title, Button no, Button yes, params Node[] more)
    {
        Title = title.format();
        (Yes, No) = (yes, no);
        WindowFrame.question([title, .. more, no, yes]).add(this);
    }

    public FormatLabel Title { get; }

    public Button Yes { get; }

    public Button No { get; }

    public bool existSafeTime => safeSeconds > 0;

    /// <summary>Whether the player may say yes now.</summary>
    protected virtual bool canYes => true;

    protected virtual bool canNo => true;

    [Template("g/ui_imp/system_yes_or_no/Obj")]
    static Node layout() => new Bhv();

    public override void updateUI() => Title.updateUI();

    protected override void onCreate()
    {
        Yes.onClick(() => answer(yes, canYes, true));
        No.onClick(() => answer(no, canNo, false));
    }

    protected override void onShown() => safeTimeLeft = safeSeconds;

    protected override void onFrame(float dt)
    {
        safeTimeLeft = Math.Max(0, safeTimeLeft - dt);
        if (stillMatters?.Invoke() == false) hide();
    }

    protected override void onReset()
    {
        this.standInMiddle();
        Title.reset();
        yes.reset();
        no.reset();
        (answered, stillMatters, safeSeconds, safeTimeLeft) = (null, null, UsualSafeTime, 0);
    }

    protected static Button answer(Card card, Caption caption, float x, float width = 146) => Style.button(card, caption, new(x, 132, width, 44), width < 100 ? 15 : 16);

    /// <summary>Only a plain yes or no reaches the handler of both.</summary>
    protected void answer(Answer given, bool isAllowed, bool? isYes)
    {
        if (safeTimeLeft > 0 || !isAllowed) return;
        if (isYes is { } value) answered?.Invoke(value);
        given.give(this);
    }
}
