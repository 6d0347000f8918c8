using Assets.game.arrow;
using Assets.S.play.stage.actor.unit.hero;

namespace Tests.S.play.stage.actor.unit.hero;

public class HeroTests : IDisposable
{
    readonly HeroStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void The_first_arrow_leaves_with_the_battle_and_the_next_ones_each_interval()
    {
        stage.Hero.behaviour.toBattle();
        var first = Assert.Single(HeroStage.Flying);
        Assert.Equal(new(50, 60, 0), first.position);
        Assert.Equal(2000, stage.Hero.arrowThreads.fireInterval);

        stage.step();
        Assert.Equal(50 + 730 * GameTime.FixedStep, first.x, 0.01f);
        // 2000 ms are 133 and a third steps of 15.
        stage.step(132);
        Assert.Single(HeroStage.Flying);
        stage.step();
        Assert.Equal(2, HeroStage.Flying.Count());
        Assert.Equal(0.005f, stage.Hero.arrowThreads.progressRatio, 0.0001f);
    }

    [Theory]
    [InlineData(5, 5, 330)]
    [InlineData(10, 10, 615)]
    public void A_volley_leaves_in_short_bursts(int arrows, int shots, int lastMs)
    {
        stage.slot(1).arrow.stats.arrowCount.addModifier(_ => arrows);
        stage.Hero.behaviour.toBattle();
        var (count, last) = (HeroStage.Flying.Count(), 0);
        for (var ms = 15; ms < 1950; ms += 15)
        {
            stage.step();
            if (HeroStage.Flying.Count() == count) continue;
            (count, last) = (HeroStage.Flying.Count(), ms);
        }
        Assert.Equal((shots, lastMs), (count, last));
    }

    [Theory]
    [InlineData(1000, 0, 2)]
    [InlineData(1000, 1000, 3)]
    public void An_enchanted_arrow_takes_others_along(int second, int third, int arrows)
    {
        var stats = stage.slot(1).arrow.stats;
        stats.extraShotChance.addModifier(_ => second);
        stats.tripleShotChance.addModifier(_ => third);
        stage.Hero.behaviour.toBattle();
        Assert.Equal(arrows, HeroStage.Flying.Count());
    }

    [Fact]
    public void A_new_firing_order_counts_from_the_next_volley_on()
    {
        var sharp = stage.slot(9);
        stage.Hero.behaviour.toBattle();
        Assert.Equal(1, HeroStage.Flying.Single().ownerSlot.arrow.kindId);
        stage.step(100);
        sharp.arrow.setFiringOrder(1, FiringOrderMode.insertBefore);
        var before = HeroStage.Flying.ToList();
        while (!HeroStage.Flying.Except(before).Any()) stage.step();
        Assert.Equal(sharp, HeroStage.Flying.Except(before).Single().ownerSlot);
    }

    [Fact]
    public void A_faster_bow_shortens_the_wait_that_has_begun()
    {
        var threads = stage.Hero.arrowThreads;
        stage.Hero.behaviour.toBattle();
        stage.step(40);
        Assert.Equal(1400, threads.remainingMs);
        stage.User.hero.statsView.attackSpeed.addModifier(_ => 3600);
        Assert.Equal(700, threads.remainingMs);
        stage.step();
        Assert.Equal(1000, stage.Hero.bow.arrowSpeed);
    }

    [Theory]
    [InlineData(3, 4, "1000100")]      // every fourth volley
    [InlineData(9, 1, "1111111")]
    public void A_kind_sits_out_some_volleys(int kind, int interval, string joined)
    {
        var slot = stage.slot(kind);
        Assert.Equal(interval, slot.arrow.stats.minInterval.secondary);
        Assert.Equal(joined, string.Concat(Enumerable.Range(0, 7).Select(_ => slot.joinVolley(false))));
    }

    [Fact]
    public void An_arrow_that_hits_nothing_waits_again_after_three_seconds()
    {
        stage.Hero.behaviour.toBattle();
        var arrow = HeroStage.Flying.Single();
        stage.Hero.behaviour.toIdle();
        stage.step(199);
        Assert.True(arrow.isRunning);
        stage.step(2);
        Assert.True(arrow.isWait);
        Assert.False(arrow.liveObject.Active);
    }

    [Fact]
    public void A_better_bow_and_a_new_costume_are_seen_at_once()
    {
        stage.Hero.behaviour.toBattle();
        var plain = looks();
        stage.User.wallet.addSouls(1_000_000);
        Assert.True(stage.User.hero.bow.tryEvolve(null));
        var armed = looks();
        stage.User.wallet.addGems(10_000);
        var fox = stage.User.hero.skins.findSkin(201)!;
        var motion = stage.Hero.liveBhv.BodySprAni.SprAni;
        for (var i = 0; i < 200 && motion.frameIndex == 0; i++) stage.step();
        Assert.True(fox.buy(null) && fox.select());
        Assert.Distinct([plain, armed, looks()]);
        Assert.NotEqual(0, motion.frameIndex);

        string looks()
        {
            List<StageSprite> shown = [];
            stage.Hero.liveObject.findAll(shown);
            return string.Join(' ', shown.Select(static picture => picture.Sprite?.Path));
        }
    }

    [Fact]
    public void He_walks_where_he_is_told_and_looks_that_way()
    {
        var hero = stage.Hero;
        hero.behaviour.moveTo(100);
        Assert.Equal(HeroAnimKind.move, hero.animator.current);
        stage.step(14);
        Assert.Equal(100, hero.x);
        stage.step(2);
        Assert.True(hero.behaviour.isIdle);
        Assert.Equal(HeroAnimKind.idle, hero.animator.current);

        hero.behaviour.walkBack();
        stage.step(2);
        Assert.Equal(85, hero.x, 0.01f);
        Assert.True(hero.liveBhv.isLookLeft);
    }

    [Fact]
    public void A_hit_kills_him_and_rest_revives_him()
    {
        var hero = stage.Hero;
        hero.behaviour.toBattle();
        hero.hitPoints.setCurrent(0);
        hero.section.setLife(0);
        Assert.True(hero.die(false));
        stage.step();
        Assert.Equal(HeroAnimKind.dead, hero.animator.current);
        Assert.Equal(1, hero.section.deathCount);
        Assert.False(hero.arrowThreads.isRunning);

        hero.toWait();
        Assert.False(hero.isDead);
        Assert.Empty(HeroStage.Flying);
    }

    [Fact]
    public void Between_shots_in_quick_succession_the_hand_stays_at_the_string()
    {
        var animator = stage.Hero.animator;
        Assert.True(animator.playFire());
        Assert.Contains(World.Current.Scenes.findAll<AudioSource>(), source => source is { IsPlaying: true, Clip.Path: "sound/bow" });
        stage.step(5);
        Assert.False(animator.playFire());      // after 0.075 s: forgotten
        stage.step();
        Assert.False(animator.playFire());      // after 0.09 s: soon
        stage.step(2);
        Assert.Equal(HeroAnimKind.rapid, animator.current);
        Assert.False(animator.playFire());      // it has just begun
        stage.step(15);
        Assert.Equal(HeroAnimKind.fire, animator.current);
        stage.step(43);
        Assert.Equal(HeroAnimKind.idle, animator.current);
    }
}
