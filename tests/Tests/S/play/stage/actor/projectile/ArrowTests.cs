using Assets.game.arrow;
using Assets.game.user;
using Assets.S.play.stage.actor;
using Assets.S.play.stage.actor.projectile.arrow.bhv;
using Tests.S.play.stage.actor.unit.hero;

namespace Tests.S.play.stage.actor.projectile;

public class ArrowTests : IDisposable
{
    readonly HeroStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void The_bow_shoots_all_arrows_of_the_table() => Assert.Equal(stage.User.hero.arrows.arrows.Count, stage.Hero.bow.slots.Count);

    [Theory]
    [InlineData(1)]
    [InlineData(2, "burns")]
    [InlineData(3)]
    [InlineData(5)]
    [InlineData(6, "slow", "frozen")]
    [InlineData(7)]
    [InlineData(8, "poison")]
    [InlineData(9, "target")]
    [InlineData(10, "seed")]
    [InlineData(11, "lightning")]
    [InlineData(12)]
    public void Each_kind_hurts_and_leaves_its_mark(int kind, params string[] marks)
    {
        var monster = stage.monster(400);
        var hits = new List<BigInt>();
        stage.Hero.bow.onArrowHit += (_, _, target, _, damage) =>
        {
            Assert.Same(monster, target);
            hits.Add(damage);
        };
        stage.hit(kind);
        Assert.True(Assert.Single(hits) >= stage.slot(kind).arrow.stats.hitDamage.secondary);
        Assert.True(monster.hitPoints.current < monster.hitPoints.maximum);
        if (marks.Length == 0) Assert.Empty(monster.statusEffects.effects);
        else Assert.Contains(Assert.Single(monster.statusEffects.effects).name, marks);
        monster.statusEffects.clear();
        Assert.Equal((0, 0, 1, false, Color.White), (monster.damageTakenMods.count, monster.healTakenMods.count, monster.slow.factors.product,
            monster.disable.isDisabled, monster.liveBhv.LayeredColor.getColor()));
    }

    [Fact]
    public void The_hero_s_chances_reach_his_arrows()
    {
        var (monster, stats) = (stage.monster(300), stage.User.hero.statsView);
        var usual = stage.slot(1).arrow.stats.hitDamage.secondary;
        stats.critChance.addModifier(_ => 1000);
        stats.defensePenetrationChance.addModifier(_ => 1000);
        monster.shieldGauge.setMax(5);
        monster.shieldGauge.fill();
        Assert.Equal([usual * 2], hits(1, 1));
        Assert.Equal(5, monster.shieldGauge.getCur());
    }

    [Fact]
    public void An_arrow_ends_on_the_monster_that_it_kills()
    {
        var (first, second) = (stage.monster(300), stage.monster(400));
        first.hitPoints.setCurrent(1);
        stage.hit(1);
        Assert.True(first.isDead);
        Assert.True(second.hitPoints.isFull);
        Assert.Equal(1, stage.User.statistics.get(PlayCount.kills));
    }

    [Fact]
    public void A_wall_takes_hits_like_a_body()
    {
        var wall = HeroStage.Stage.EnemyBarrierPool.takeEmpty(createIfNone: false)!;
        Assert.True(wall.init(10002, 100));
        wall.collisionShape(CollisionShape.line, true);
        wall.toRun();
        wall.setPosition(300, 0, 0);
        var arrow = stage.slot(1);
        arrow.fire();
        for (var i = 0; i < 200 && wall.shieldGauge.getCur() == 100; i++) stage.step();
        List<StageSprite> shown = [];
        HeroStage.Stage.Ground.findAll(shown);
        Assert.Contains(shown, picture => picture.Sprite?.Path.Contains(arrow.look.Burst) == true);
    }

    [Fact]
    public void Marks_of_sharp_arrows_make_the_next_ones_stronger()
    {
        stage.monster(300);
        stage.slot(9).arrow.setLevel(100);
        var usual = stage.slot(9).arrow.stats.hitDamage.secondary;
        var expected = new BigInt[] { usual, usual * 1050 / 1000, usual * 1100 / 1000 };
        Assert.Equal(expected, hits(9, 3));
    }

    [Fact]
    public void Every_third_lightning_strikes_twice_as_hard()
    {
        stage.monster(300);
        var lightning = (LightningArrowStats)stage.slot(11).arrow.stats;
        var (usual, most) = (lightning.hitDamage.secondary, lightning.maxHitDamage.secondary);
        var damage = hits(11, 3);
        foreach (var i in (int[])[0, 1]) Assert.True(damage[i] >= usual && damage[i] <= most);
        Assert.True(damage[2] >= usual * 2 && damage[2] <= most * 2);
        lightning.maxHitDamage.addModifier(_ => usual);
        Assert.Equal([usual, usual, usual * 2], hits(11, 3));
    }

    [Fact]
    public void Poison_hurts_with_each_stack_until_a_second_after_the_last_hit()
    {
        var monster = stage.monster(300);
        stage.slot(8).arrow.setLevel(100);
        stage.hit(8);
        stage.hit(8);
        var poison = monster.statusEffects.find<PoisonEffect>()!;
        Assert.Equal(2, poison.stacks);

        var before = monster.hitPoints.current;
        while (monster.hitPoints.current == before) stage.step();
        var perSecond = ((Assets.game.arrow.PoisonArrowStats)stage.slot(8).arrow.stats).poisonDamagePerSecond.secondary;
        Assert.Equal(perSecond * 2 * 45 / 1000, before - monster.hitPoints.current);
        stage.step(66);
        Assert.Empty(monster.statusEffects.effects);
        Assert.Equal(0, monster.healTakenMods.count);
    }

    [Fact]
    public void Ice_holds_or_slows_a_monster_for_a_while()
    {
        var monster = stage.monster(300);
        stage.hit(6);
        var speed = monster.slow.factors.product;
        Assert.Equal(monster.freeze.isFrozen ? 0 : 0.75f, speed);
        stage.step(101);
        Assert.Equal(1, monster.slow.factors.product);
    }

    [Fact]
    public void A_frozen_monster_may_end_with_its_scene()
    {
        var monster = stage.monster(300);
        monster.statusEffects.create<FrozenEffect>();
        Assert.True(monster.freeze.isFrozen);
        monster.destroy();
        Assert.False(monster.freeze.isFrozen);
    }

    [Fact]
    public void A_seed_bursts_after_a_second()
    {
        var monster = stage.monster(300);
        stage.hit(10);
        var before = monster.hitPoints.current;
        stage.step(65);
        Assert.Equal(before, monster.hitPoints.current);
        stage.step(3);
        Assert.True(monster.hitPoints.current < before);
    }

    [Fact]
    public void Or_it_takes_root_and_holds_the_monster_for_a_while()
    {
        var monster = stage.monster(300);
        var seed = (SeedArrowStats)stage.slot(10).arrow.stats;
        seed.rootChancePerMille.addModifier(_ => 1000);
        stage.hit(10);
        var factors = monster.speed.speedFactors.count;
        stage.step(68);
        var (roots, before) = (monster.statusEffects.find<RootEffect>(), monster.hitPoints.current);
        Assert.NotNull(roots);
        Assert.Equal((factors + 1, 0, true), (monster.speed.speedFactors.count, monster.speed.speedFactors.product, monster.disable.isDisabled));
        stage.step((int)(seed.rootDurationMs.secondary * 0.001f / GameTime.FixedStep) + 2);
        Assert.True(monster.hitPoints.current < before);
        Assert.Equal((factors, false), (monster.speed.speedFactors.count, monster.disable.isDisabled));
    }

    [Theory]
    [InlineData(2, 250)]
    [InlineData(11, 75)]
    [InlineData(12, 125)]
    public void In_a_crowd_some_hits_spread(int kind, float reach)
    {
        stage.IsCrowded = true;
        var struck = stage.monster(300);
        var point = 0f;
        stage.Hero.bow.onArrowHit += (_, _, _, at, _) => point = at.X;
        stage.hit(1);
        // The next arrow may hit up to a step's way beside the first.
        var edge = point + reach + struck.liveBhv.CollisionSize / 2;
        var (inside, outside) = (stage.monster(edge - 15), stage.monster(edge + 15));
        stage.hit(kind);
        Assert.False(inside.hitPoints.isFull);
        Assert.True(outside.hitPoints.isFull);
    }

    [Fact]
    public void A_bomb_leaves_a_fire_that_burns_all_who_stand_in_it()
    {
        stage.IsCrowded = true;
        var (near, far) = (stage.monster(300), stage.monster(700));
        var bomb = stage.slot(2).arrow;
        bomb.setLevel(10);
        stage.hit(2);
        stage.step(2);
        Assert.Single(near.statusEffects.effects);
        Assert.Equal(1, near.damageTakenMods.count);
        Assert.Empty(far.statusEffects.effects);
        var before = near.hitPoints.current;
        stage.step(50);
        var burnt = RateMath.mulPerMille(((Assets.game.arrow.BombArrowStats)bomb.stats).burnDamagePerSecond.secondary, 750);
        Assert.True(before - near.hitPoints.current >= burnt && before - near.hitPoints.current < burnt * 2);
        stage.step(50);
        Assert.Empty(near.statusEffects.effects);
        Assert.Equal(0, near.damageTakenMods.count);
    }

    [Fact]
    public void With_luck_a_hit_drops_gold()
    {
        stage.monster(300);
        stage.hit(1);
        Assert.Equal(0, stage.User.wallet.getGold());
        stage.User.hero.statsView.goldOnHitChance.addModifier(_ => 1000);
        stage.hit(1);
        Assert.True(stage.User.wallet.getGold() > 0);
    }

    [Fact]
    public void In_a_crowd_an_arrow_may_fly_on()
    {
        stage.IsCrowded = true;
        var (first, second) = (stage.monster(300), stage.monster(400));
        stage.slot(1).arrow.stats.stageRuleChance.setGetter(() => 1000);
        stage.hit(1);
        Assert.False(first.hitPoints.isFull);
        Assert.False(second.hitPoints.isFull);
    }

    /// <summary>Damage of single hits, one after the other.</summary>
    List<BigInt> hits(int kind, int count)
    {
        var damage = new List<BigInt>();
        stage.Hero.bow.onArrowHit += (_, _, _, _, amount) => damage.Add(amount);
        for (var i = 0; i < count; i++) stage.hit(kind);
        return damage;
    }
}
