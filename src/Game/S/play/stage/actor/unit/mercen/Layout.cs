/*
 * Builds a mercenary's body from the shared unit layout and adds two clips: the recoil that
 * MercenAnimator.onDamaged plays, and the growth from 0.05 to full size that MercenAniEnterState
 * waits for.
 */
namespace Assets.S.play.stage.actor.unit.mercen;

static class Layout
{
    static readonly Clip damaged = new Clip("damaged", 0.22f)
        .x([(0, 0), (0.04f, -7), (0.12f, -4), (0.22f, 0)])
        .scaleX([(0, 1), (0.04f, 0.93f), (0.12f, 1.03f), (0.22f, 1)]);

    /// <summary>Rises out of the ground.</summary>
    static readonly Clip risen = new Clip(MercenAniEnterState.ScaleOverUp, 0.4f).during(0, 0.4f, Ease.OutBack).scale(0.05f, 1);

    public static Node build() => UnitLayouts.body("mercenary", new Bhv { Habits = UnitLayouts.RightHabits }, [damaged, .. UnitLayouts.Cheers], further: [risen]);
}
