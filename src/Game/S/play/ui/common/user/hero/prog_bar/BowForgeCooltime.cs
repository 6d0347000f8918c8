using Assets.Lib.jobs;
using Assets.S.play.manager;
using Assets.S.play.ui.common.basic;

namespace Assets.S.play.ui.common.user.hero.prog_bar;

/// <summary>How long the forge still needs.</summary>
public sealed class BowForgeCooltime : ProgBar
{
    protected override float fillValue => SingleJob<BowWorkCtrl>.instance?.cooldownFraction ?? 0;
}
