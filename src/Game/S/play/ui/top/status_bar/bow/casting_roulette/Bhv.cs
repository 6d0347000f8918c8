namespace Assets.S.play.ui.top.status_bar.bow.casting_roulette;

/// <summary>The ring around the bow: when it is full, the next volley flies.</summary>
public sealed class Bhv : UiBhv
{
    internal Bhv(Rect box)
    {
        var dial = Style.dial("ring_fill", new(0, 0, box.Width, box.Height));
        var ring = Style.piece("ring", box, dial);
        CooltimeBar = dial;
        ring.add(this);
    }

    public Image CooltimeBar { get; }

    public override void updateUI() =>
        CooltimeBar.Fill = PlayBhv.Inst != null && PlayBhv.StageBhv.HeroObj.arrowThreads is { isRunning: true } cycle ? cycle.progressRatio : 0;

    protected override void onCreate() => this.updateUIOnUpdate(true);
}
