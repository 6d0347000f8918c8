using Assets.S.play.ui.common.notice;

namespace Assets.S.play.ui.bottom.notice;

/// <summary>Holds notices and goes with the last one.</summary>
public sealed class Bhv : UiBhv
{
    public required ConBhv Con { get; init; }

    protected override void onCreate() => Con.onHide(hide);
}
