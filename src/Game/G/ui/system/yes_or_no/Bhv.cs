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
    float safeTimeLeft;

    public required FormatLabel Title { get; init; }

    public required Button Yes { get; init; }

    public required Button No { get; init; }

    public bool existSafeTime => safeSeconds > 0;

    /// <summary>Whether the player may say yes now.</summary>
    protected virtual bool canYes => true;

    protected virtual bool canNo => true;

    [Template("g/ui_imp/system_yes_or_no/Obj")]
    static Node layout()
    {
        Label title;
        Button yes, no;
        var window = WindowFrame.question(
            title = Style.heading("", new(24, 28, 304, 96)),
            no = Style.button(Card.vermilion, ("ui", 102, "No"), new(24, 132, 146, 44), 16),
            yes = Style.button(Card.moss, ("ui", 101, "Yes"), new(182, 132, 146, 44), 16));
        window.add(new Bhv { Title = title.format(), Yes = yes, No = no });
        return window;
    }

    public override void updateUI() => Title.updateUI();

    protected override void onCreate()
    {
        Yes.onClick(() => answer(yes, canYes, true));
        No.onClick(() => answer(no, canNo, false));
    }

    protected override void onShown() => safeTimeLeft = safeSeconds;

    protected override void onFrame(float dt) => safeTimeLeft = Math.Max(0, safeTimeLeft - dt);

    protected override void onReset()
    {
        Title.reset();
        yes.reset();
        no.reset();
        (answered, safeSeconds, safeTimeLeft) = (null, UsualSafeTime, 0);
    }

    /// <summary>Only a plain yes or no reaches the handler of both.</summary>
    protected void answer(Answer given, bool isAllowed, bool? isYes)
    {
        if (safeTimeLeft > 0 || !isAllowed) return;
        if (isYes is { } value) answered?.Invoke(value);
        given.give(this);
    }
}
