using Assets.game.local;
using Assets.Lib.text;
using Assets.S.play.stage.actor.unit.hero;

namespace Assets.S.play.ui.center.hero_spell_quick_slot.second_page.element;

/// <summary>Tells below a spell when the next one of its column can be cast.</summary>
public sealed class Bhv : UiBhv
{
    readonly DurationValue cooltime, runtime;

    internal Bhv(int column)
    {
        Style.piece("spell_count", new(16 + 58 * column, 124, 42, 16), CooltimeText = time(Ink.Bone), RuntimeText = time(Color.hex("FFD979"))).add(this);
        (cooltime, runtime) = (CooltimeText.time(), RuntimeText.time());
        LocalDurationFormat.withUnits(cooltime.format);
        LocalDurationFormat.withUnits(runtime.format);
    }

    public Label CooltimeText { get; }

    public Label RuntimeText { get; }

    /// <summary>Hides itself without a spell; a full one needs no time.</summary>
    public void show(HeroSpell? next)
    {
        Node.Active = next is { isActive: true } or { model.isFull: false };
        if (next == null) return;
        RuntimeText.Active = next.isActive;
        CooltimeText.Active = !next.isActive && !next.model.isFull;
        if (RuntimeText.Active) runtime.set(next.model.activeRemainingMs);
        if (CooltimeText.Active) cooltime.set(next.model.cooldownRemainingMs);
    }

    static Label time(Color color) => Style.title("", 21, 8, 11, color, TextAlign.Center, 38);
}
