using Assets.S.play.stage.actor.unit;
using Assets.S.play.stage.actor.unit.monster;
using Tests.S.play.stage;

namespace Tests.S.play.ui.center;

/// <summary>The panels about the monster that the hero aims at, in the running game.</summary>
public class TargetTests : IDisposable
{
    readonly PlayedScene scene = new();
    readonly MonsterObj monster;

    public TargetTests()
    {
        scene.stepUntil(() => card.target is { isRunning: true });
        monster = card.target!;
        monster.hitPoints.setMaximum(100_000);
        monster.hitPoints.fill();
        monster.invulnerableFlags.hold();
        scene.Test.step(60);
    }

    static Assets.S.play.ui.center.target_monster.Bhv card => PlayBhv.LiveUI.Center.TargetMonster;

    static Assets.S.play.ui.bottom.target_monster.Bhv effects => PlayBhv.LiveUI.Bottom.TargetMonster;

    public void Dispose() => scene.Dispose();

    [Fact]
    public void Wounds_drain_slowly_and_heals_fill_up()
    {
        monster.hitPoints.setCurrent(50_000);
        scene.Test.step();
        Assert.Equal(0.5f, card.HPGauge.Fill);
        Assert.InRange(card.HPDamaged.Fill, 0.95f, 1);
        scene.Test.step(40);
        Assert.Equal(0.5f, card.HPDamaged.Fill);

        monster.hitPoints.setCurrent(90_000);
        scene.Test.step();
        Assert.Equal((0.9f, 0.9f), (MathF.Round(card.HPHealed.Fill, 3), MathF.Round(card.HPDamaged.Fill, 3)));
        Assert.InRange(card.HPGauge.Fill, 0.5f, 0.6f);
        scene.Test.step(10);
        Assert.Equal(0.9f, card.HPGauge.Fill, 0.0001f);

        monster.hitPoints.setCurrent(400);
        scene.Test.step();
        Assert.Equal("1 / 100", card.HPValue.Label.Text);

        monster.shieldGauge.setMax(5_000_000_000);
        monster.shieldGauge.fill();
        scene.Test.step();
        Assert.Equal("5000000000", card.ShieldValue.Text);

        monster.hitPoints.setCurrent(0);
        scene.Test.step();
        Assert.Equal("0 / 100", card.HPValue.Label.Text);
    }

    [Fact]
    public void The_next_monster_has_its_own_name_though_it_comes_from_the_same_pool()
    {
        var name = card.TitleText.Label.Text;
        card.titleLevelName(1, "fallen");
        monster.hitPoints.setCurrent(0);
        card.updateTarget(monster);
        monster.hitPoints.fill();
        card.updateTarget(monster);
        Assert.Equal(name, card.TitleText.Label.Text);
    }

    [Fact]
    public void A_daze_hides_what_else_holds_the_monster()
    {
        monster.stun.applyStun(9);
        scene.Test.step();
        Assert.Equal(said("ui.play", 2101, ("t", said("ui.play", 2502)), ("s", 9)), card.CastingLabel.Label.Text);
        monster.daze.applyDaze();
        scene.Test.step();
        Assert.StartsWith(said("ui.play", 2501), card.CastingLabel.Label.Text);
        Assert.False(card.CastingSpellBar.Active);
    }

    [Fact]
    public void Effects_that_end_first_come_first()
    {
        monster.invulnerableFlags.clear();
        monster.statusEffects.clear();
        foreach (var (name, seconds) in new[] { ("slow", 9f), (null, 1f), ("burns", 5f) })
            monster.statusEffects.create<Named>(effect => effect.set(name, seconds));
        monster.statusEffects.create<Named>(effect => effect.set("poison", 7))!.setStacks(12);
        scene.Test.step();

        var shown = effects.StatusEffects.Where(icon => icon.isShown).ToArray();
        Assert.Equal(["icons/burns", "icons/poison", "icons/slow"], shown.Select(icon => icon.Icon.Path));
        Assert.Equal([false, true, false], shown.Select(icon => icon.Stack.Active));
        Assert.Equal("12", shown[1].Stack.Text);
    }

    [Fact]
    public void The_card_goes_with_the_monster()
    {
        monster.invulnerableFlags.clear();
        monster.decreaseHp(monster.hitPoints.current);
        monster.die(false);
        scene.stepUntil(() => !card.isShown, 200);
        Assert.Null(card.target);
    }

    sealed class Named : StatusEffect
    {
        public void set(string? name, float seconds) => (this.name, duration) = (name, seconds);
    }
}
