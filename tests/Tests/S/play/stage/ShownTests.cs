using Assets.Framework.res;
using Assets.S.play.stage;
using Assets.S.play.stage.fx;
using Assets.S.play.stage.text;
using Tests.S.play.stage.actor;

namespace Tests.S.play.stage;

/// <summary>What only shows the fight: numbers, bars, shadows, coins.</summary>
public class ShownTests : IDisposable
{
    readonly ActorStage stage = new();

    public void Dispose() => stage.Dispose();

    static IEnumerable<T> all<T>() where T : ShownEntity => PlayBhv.StageBhv.Ground.Children
        .Where(node => node.Active).Select(node => node.get<EntityBhv>()!.Entity).OfType<T>();

    static T shown<T>() where T : ShownEntity => all<T>().Single();

    [Theory]
    [InlineData(0, "0.000")]
    [InlineData(5, "0.005")]
    [InlineData(50, "0.05")]
    [InlineData(500, "0.5")]
    [InlineData(25_000, "25")]
    public void Damage_is_written_in_points(int thousandths, string text)
    {
        PlayBhv.StageBhv.pushTextDamagedCritical(default, thousandths);
        Assert.Equal(text + "!", shown<DamageText>().view.Text.Text);
    }

    [Fact]
    public void Beside_a_heavy_hit_a_light_one_is_small_and_takes_no_place()
    {
        var play = PlayBhv.StageBhv;
        play.pushTextDamagedCritical(default, 1_000_000);
        var heavy = shown<DamageText>();
        play.pushTextDamagedCritical(default, 10_000);
        play.pushTextDamagedNormal(new(0, 30, 0), 10_000);
        // In another lane, at the same height of the picture.
        play.pushTextDamagedCritical(new(0, -50, 50), 10_000);
        Assert.Same(heavy, shown<DamageText>());
        play.pushTextDamagedCritical(new(-300, 0, 0), 10_000);
        var large = heavy.view.Text.Size;
        heavy.finish();
        Assert.True(shown<DamageText>().view.Text.Size < large);
        shown<DamageText>().finish();
        play.pushTextDamagedNormal(default, 1_000_000);
        play.pushTextDamagedCritical(new(200, 0, 0), 10_000);
        Assert.DoesNotContain(all<DamageText>(), text => text.view.Text.Size == large);
        // Nor when it came first.
        foreach (var text in all<DamageText>().ToArray()) text.finish();
        play.pushTextDamagedCritical(new(200, 0, 0), 10_000);
        play.pushTextDamagedNormal(default, 1_000_000);
        Assert.DoesNotContain(all<DamageText>(), text => text.view.Text.Size == large);
    }

    [Theory]
    [InlineData(328, 5_431, "5431")]
    [InlineData(328, 100, null)]
    public void Trifles_beside_a_heavy_hit_are_left_out(int heavyThousands, int light, string? text)
    {
        var play = PlayBhv.StageBhv;
        void heavy() => play.pushTextDamagedCritical(new(-300, 0, 0), heavyThousands * 1_000_000L);
        void other() => play.pushTextDamagedNormal(default, light * 1000L);
        foreach (var order in (Action[][])[[heavy, other], [other, heavy]])
        {
            foreach (var hit in order) hit();
            Assert.Equal(text, all<DamageText>().SingleOrDefault(shown => !shown.view.Text.Text.EndsWith('!'))?.view.Text.Text);
            foreach (var shown in all<DamageText>().ToArray()) shown.finish();
        }
    }

    [Fact]
    public void Heavy_hits_on_neighbours_never_cover_each_other()
    {
        foreach (var x in (float[])[0, 130, 65, 20, 195]) PlayBhv.StageBhv.pushTextDamagedCritical(new(x, 0, 0), 1_000_000);
        var places = all<DamageText>().Select(text => text.x).Order().ToArray();
        Assert.All(places.Zip(places.Skip(1)), pair => Assert.True(pair.Second - pair.First > 100));
    }

    [Fact]
    public void Hits_on_one_unit_share_a_text_that_follows_it()
    {
        var unit = stage.unit(x: 10);
        var play = PlayBhv.StageBhv;
        play.pushTextDamagedNormalNegativeAttached(unit, 3000);
        play.pushTextDamagedCriticalNegativeAttached(unit, 4000);
        var text = shown<DamageText>();
        Assert.Equal("-4!", text.view.Text.Text);
        unit.x = 50;
        play.updateShown(0.015f);
        Assert.Equal(50, text.x);
        unit.toFinish();
        unit.toEmpty();
        play.updateShown(0.015f);
        Assert.False(text.isShown);
    }

    [Fact]
    public void A_shadow_stays_on_the_ground_and_shrinks_with_height()
    {
        var unit = stage.unit();
        unit.liveBhv.Size = new(100, 100);
        unit.setPosition(7, 300, 20);
        PlayBhv.StageBhv.updateShown(0.015f);
        var shadow = PlayBhv.StageBhv.getShadow(unit)!;
        Assert.Equal((new Vector3(7, 0, 20), new Vector2(25)), (shadow.position, shadow.liveObject.LocalScale));
    }

    [Fact]
    public void The_lamp_stays_on_a_boss_until_he_falls()
    {
        var (boss, play) = (stage.unit(), PlayBhv.StageBhv);
        play.loadBg("dusk");
        play.lightUp(boss);
        boss.x = 50;
        play.updateShown(0.8f);
        Assert.Equal(0, play.BgCtrl!.Light.Dimmed);
        play.updateShown(2);
        var lamp = shown<Limelight>();
        Assert.Equal((50, 1), (lamp.x, play.BgCtrl.Light.Dimmed));
        boss.toFinish();
        play.updateShown(2);
        Assert.Equal((false, 0), (lamp.isShown, play.BgCtrl.Light.Dimmed));
    }

    [Fact]
    public void The_lamp_of_a_lost_fight_does_not_shine_in_the_next_place()
    {
        var play = PlayBhv.StageBhv;
        play.loadBg("dusk");
        play.lightUp(stage.unit());
        play.updateShown(2);
        var lamp = shown<Limelight>();
        play.loadBg("pines");
        play.updateShown(0.015f);
        Assert.Equal((false, 0), (lamp.isShown, play.BgCtrl!.Light.Dimmed));
    }

    [Fact]
    public void A_life_bar_is_as_wide_as_its_unit_and_shows_what_a_hit_took()
    {
        var unit = stage.unit();
        unit.liveBhv.Size = new(200, 80);
        var bar = PlayBhv.StageBhv.attachLifeBar(unit);
        var view = bar.liveObject.get<Assets.S.play.stage.life_bar.Bhv>()!;
        Assert.Equal((150, 146, 90), (view.Width, view.Gauge.Size, bar.y));
        unit.hitPoints.setCurrent(500);
        PlayBhv.StageBhv.updateShown(0);
        PlayBhv.StageBhv.updateShown(0.2f);
        Assert.Equal((0.5f, 0.8f), (view.Fill, view.Damaged.Fill));
        unit.toFinish();
        PlayBhv.StageBhv.updateShown(0.1f);
        Assert.Equal((false, null), (bar.isShown, bar.unit));
    }

    [Fact]
    public void Life_bars_of_a_crowd_lie_one_over_another_and_come_down_when_it_parts()
    {
        var (front, back) = (stage.unit(x: 10), stage.unit(x: 30));
        front.Bhv!.Size = back.Bhv!.Size = new(100, 80);
        PlayBhv.StageBhv.attachLifeBar(front);
        var bar = PlayBhv.StageBhv.attachLifeBar(back).@object!.get<Assets.S.play.stage.life_bar.Bhv>()!;
        PlayBhv.StageBhv.updateShown(1);
        Assert.Equal(12, bar.Con.Y);
        // At some of these heights the sum with the next place is rounded down.
        for (var y = 50f; y < 100; y += 0.13f)
        {
            (front.y, back.y) = (y, y);
            PlayBhv.StageBhv.updateShown(1);
            Assert.Equal(12, bar.Con.Y, 0.01f);
        }
        back.x = 200;
        PlayBhv.StageBhv.updateShown(1);
        Assert.Equal(0, bar.Con.Y);
    }

    [Fact]
    public void An_effect_shows_nothing_of_its_last_use()
    {
        var effects = PlayBhv.StageBhv.SprFx;
        var effect = effects.grow("status_effect/root").setScale(2, 2);
        effect.setColor(Color.hex("FF0000"));
        effect.setSortingOrder(5);
        effect.show();
        effect.finish();
        Assert.Same(effect, effects.play("hit/ice"));
        var picture = effect.liveObject.find<StageSprite>(includeInactive: true)!;
        Assert.Equal((Color.White, 0, Vector2.One), (picture.Color, picture.Order, effect.liveObject.LocalScale));
        effect.show();
        PlayBhv.StageBhv.updateShown(3);
        Assert.False(effect.isShown, "It has grown into roots.");
    }

    [Fact]
    public void A_coin_bounces_twice_and_vanishes_at_the_third_landing()
    {
        PlayBhv.StageBhv.pushDropGoldCoin(new(0, 50, 0), new(10, 300, 0));
        var coin = shown<DropCoin>();
        var highest = 0f;
        var landings = 0;
        while (coin.state == DropCoinState.free_motion)
        {
            PlayBhv.StageBhv.updateShown(0.001f);
            highest = MathF.Max(highest, coin.y);
            if (coin.y == 0) landings++;
        }
        Assert.Equal(91, highest, 0.5f);
        Assert.Equal((3, DropCoinState.disappear), (landings, coin.state));
    }

    [Theory]
    [InlineData("wick_goblin", false)]
    [InlineData("lamp_moth", true)]
    public void Who_was_killed_falls_to_the_end_and_leaves_through_the_floor_or_up_on_threads(string name, bool hangs)
    {
        var unit = new TestUnit().at(10, 0, 20);
        unit.build(() => TestUnit.bodyWithSprite(out _));
        unit.toEmpty();
        unit.toWait();
        unit.toRun();
        var look = NamedResCache<MonsterSprDefine>.get(name)!;
        unit.liveBhv.tData(look).changeFirstAniIdle();
        unit.hitPoints.setMaximum(1000);
        Assert.True(unit.isDead);

        PlayBhv.StageBhv.showDeparture(unit);
        Assert.Equal(0, unit.liveBhv.Transparent);
        var (puppet, shadow) = (shown<Departure>(), shown<Shadow>());
        var picture = puppet.liveObject.find<Assets.S.play.stage.actor.comp.SpriteAnimation>()!;
        float highest = 0, seconds = 0;
        for (; puppet.isShown && seconds < 5; seconds += 0.015f)
        {
            PlayBhv.StageBhv.updateShown(0.015f);
            highest = MathF.Max(highest, puppet.y);
        }
        Assert.InRange(seconds, 1, 2);
        Assert.Equal((look.clip(UnitAniKind.dead)!.spr_map!.sprites![^1], hangs), (picture.Spr, highest > StageBhv.Height));
        PlayBhv.StageBhv.updateShown(0.015f);
        Assert.False(shadow.isShown);
    }

    [Fact]
    public void The_pool_of_gold_never_grows()
    {
        for (var i = 0; i < 101; i++) PlayBhv.StageBhv.pushDropGoldCoin(default, default);
        Assert.Equal(100, PlayBhv.StageBhv.DropCoinGoldPool.items.Count(coin => coin.isShown));
    }
}
