using Assets.Lib.text;

namespace Assets.G.ui.advert;

/// <summary>Counts a few seconds down, while somebody crosses a tiny stage. Who closes it earlier has seen no advert.</summary>
public sealed class Bhv : SystemBhv
{
    const float duration = 5;

    readonly Puppet walker = Puppet.townsman("stilt_walker", 0, 102, "move");
    float left = duration;
    Action<bool>? ended;

    Bhv()
    {
        var window = WindowFrame.small(("ui", 10111, "A short break"), new(224, 122, 352, 236), [],
            Style.view("harvest", new(252, 166, 204, 112), 0.68f, left: 300, lower: 404, light: new(150, 0), walker),
            Style.showcase(new(462, 166, 86, 112),
                Style.piece("ring", new(5, 18, 76, 76), Ring = Style.dial("ring_fill", new(0, 0, 76, 76)),
                    Seconds = Style.title("", 38, 38, 28, Ink.Bone, TextAlign.Center, 60))),
            Style.text(("ui", 10112, "Stay to the end and the reward is yours."), 400, 304, 13, align: TextAlign.Center, width: 300));
        window.addChild(Style.blackout());
        window.Depth = SystemDepth.advert;
        Close = window.Close!;
        window.add(this);
    }

    public Button Close { get; }

    public Image Ring { get; }

    public Label Seconds { get; }

    LongValue seconds => field ??= Seconds.number();

    /// <summary>The callback hears once whether the time ran out.</summary>
    public static Node layout(Action<bool> ended) => new Bhv { ended = ended };

    public override void updateUI()
    {
        Ring.Fill = left / duration;
        walker.Box = walker.Box with { X = 230 - 256 * left / duration };
        seconds.set((long)MathF.Ceiling(left));
    }

    protected override void onCreate()
    {
        this.updateUIOnUpdate(true);
        Close.onClick(hide);
    }

    protected override void onFixedStep(float dt)
    {
        left = Math.Max(0, left - dt);
        if (left == 0) end(true);
    }

    /// <summary>Also when the scene ends under it.</summary>
    protected override void onHidden() => end(false);

    [Template("g/ui/advert")]
    static Node layout() => new Bhv();

    void end(bool watched)
    {
        if (ended is not { } callback) return;
        ended = null;
        Node.destroy();
        callback(watched);
    }
}
