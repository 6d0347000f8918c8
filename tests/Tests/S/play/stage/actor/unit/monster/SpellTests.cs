using Assets.S.play;
using Assets.S.play.stage.actor.projectile;
using Assets.S.play.stage.actor.projectile.monster_spell.bhv;
using Assets.S.play.stage.actor.unit;
using Assets.S.play.stage.actor.unit.monster;
using Assets.S.play.stage.actor.unit.monster.normal;
using Assets.S.play.stage.actor.unit.monster.spell;
using Tests.S.play.stage.actor.unit.hero;

namespace Tests.S.play.stage.actor.unit.monster;

public class SpellTests : IDisposable
{
    const int thief = 101, goldHit = 900099;

    readonly MonsterStage stage = new();

    public SpellTests() => stage.Stats.monsterCastChance.addModifier(_ => 0);

    public void Dispose() => stage.Dispose();

    static IEnumerable<MonsterSpellPjtLogic> balls => PlayBhv.StageBhv.RunningActors.items.OfType<MonsterSpellPjtLogic>();

    [Theory]
    [InlineData(MonsterSpells.EnergyBall, 0, 18)]
    [InlineData(MonsterSpells.EnergyBall, 100, 13.2f)]
    [InlineData(MonsterSpells.EnergyBall, 600, 6)]
    [InlineData(MonsterSpells.SlowEnergyBall, 100, 26.4f)]
    [InlineData(MonsterSpells.Recovery, 100, 11)]
    [InlineData(MonsterSpells.Shield, 100, 3)]
    [InlineData(MonsterSpells.GoldShield, 600, 6)]
    [InlineData(MonsterSpells.Departure, 600, 30)]
    public void Casts_take_their_time_and_skills_lengthen_throws(int spell, long level, float seconds)
    {
        stage.Stats.statusEffectTimeBonus.addModifier(_ => 200);
        var monster = stage.normal(level: level);
        Assert.True(monster.spells.castSpell(spell));
        Assert.Equal(seconds, monster.spells.castingSpell!.castTotal, 0.001f);
        Assert.False(monster.spells.castSpell(MonsterSpells.Shield));
    }

    [Fact]
    public void A_monster_casts_while_the_hero_fights_and_its_ball_kills_him()
    {
        var monster = stage.normal(level: 600);
        stage.step();
        Assert.Null(monster.spells.activeSpell);
        stage.Hero.behaviour.toBattle();
        monster.hitPoints.setMaximum(BigInt.parse("1" + new string('0', 60)));
        monster.hitPoints.fill();
        stage.step();
        Assert.True(monster.aniCtrl.castRequest.isCasting);
        monster.spells.cancelActive();
        monster.spells.castSpell(MonsterSpells.EnergyBall);
        stage.Hero.behaviour.toIdle();                                  // no arrows that could break it
        stage.seconds(5.05f);
        var ball = Assert.Single(balls);
        Assert.Equal(2, ball.durability);
        stage.seconds(1.6f);
        Assert.True(stage.Hero.isDead);
        Assert.True(ball.isRunning);
    }

    /// <summary>Its sound takes two real seconds to its height, and a cast five of the game's.</summary>
    [Theory]
    [InlineData(1, 3)]
    [InlineData(2, 1)]
    public void A_ball_is_heard_coming_at_any_speed_and_only_by_who_can_fall(float speed, float silence)
    {
        PlayBhv.Current.timeScale.add(speed);
        var monster = stage.normal(level: 600);
        for (var ball = 0; ball < 2; ball++)
        {
            monster.spells.castSpell(MonsterSpells.EnergyBall);
            stage.seconds(silence - 0.05f);
            Assert.False(isHeard());
            stage.seconds(0.1f);
            Assert.True(isHeard());
            monster.spells.cancelActive();
            Assert.False(isHeard());
        }

        stage.Hero.section.setLife(0);
        monster.spells.castSpell(MonsterSpells.EnergyBall);
        stage.seconds(4.9f);
        Assert.False(isHeard());

        static bool isHeard() => World.Current.Scenes.findAll<AudioSource>().Any(source => source is { IsPlaying: true, Clip.Path: "sound/gloom_gathers" });
    }

    [Fact]
    public void An_arrow_breaks_on_a_ball_and_slows_it_for_a_moment()
    {
        stage.normal(level: 600).spells.castSpell(MonsterSpells.EnergyBall);
        stage.seconds(5.05f);
        var ball = Assert.Single(balls);
        stage.Hero.behaviour.toBattle();
        var arrow = HeroStage.Flying.Single();
        stage.Hero.behaviour.toIdle();
        for (var i = 0; i < 60 && arrow.isRunning; i++) stage.step();
        Assert.True(arrow.broken && ball.isRunning);
        Assert.Equal(120, ball.moves.mainMover!.speed, 0.1f);
        stage.seconds(0.12f);
        Assert.Equal(400, ball.moves.mainMover.speed);
    }

    [Fact]
    public void A_wave_comes_in_time_from_when_the_sign_stands_over_the_gathering_ball()
    {
        var user = stage.Hero.user;
        user.clearStages(user.hero.spells.find(2)!.unlock.required);
        stage.normal(level: 600).spells.castSpell(MonsterSpells.EnergyBall);
        for (var i = 0; i < 400 && !isShown(); i++) stage.step();
        Assert.Empty(balls);
        stage.Hero.behaviour.toBattle();
        Assert.True(stage.Hero.spells.findById(2)!.tryCast());
        stage.seconds(2);
        Assert.Equal(("1 / 1", false), (user.quests.energyWaveQuest!.progressText, isShown()));

        static bool isShown() => World.Current.Scenes.findAll<StageSprite>().Any(sprite => sprite.Sprite?.Path.Contains(energy_ball.Sign) == true);
    }

    [Fact]
    public void Quests_hear_of_balls_that_the_wave_bursts_and_of_kills()
    {
        var user = stage.Hero.user;
        var wave = stage.Hero.spells.findById(2)!;
        user.clearStages(user.hero.spells.find(2)!.unlock.required);
        var monster = stage.normal(level: 600);
        monster.spells.castSpell(MonsterSpells.EnergyBall);
        stage.seconds(5.05f);
        monster.hitPoints.setMaximum(1);
        stage.Hero.behaviour.toBattle();
        Assert.True(wave.tryCast());
        stage.seconds(2);
        Assert.Equal(("1 / 1", "1 / 100"), (user.quests.energyWaveQuest!.progressText, user.quests.monsterKillQuest!.progressText));
    }

    [Theory]
    [InlineData(MonsterStage.Goblin, 102, "1 / 10")]
    [InlineData(MonsterId.GoldenPeacock, 900001, "1 / 3")]
    public void Quests_hear_of_bosses_and_of_the_mine_s_peacock(int id, int quest, string progress)
    {
        var monster = stage.normal(id, grade: MonsterGrade.boss);
        stage.hit(monster, monster.hitPoints.maximum, hit => hit.setPierce(true));
        Assert.Equal(progress, stage.Hero.user.quests.quests.Single(each => each.getKey() == quest).progressText);
    }

    [Fact]
    public void A_ball_fades_when_its_monster_has_fallen()
    {
        var monster = stage.normal(level: 600);
        monster.spells.castSpell(MonsterSpells.EnergyBall);
        stage.seconds(5.05f);
        var ball = Assert.Single(balls);
        monster.toFinish();
        Assert.True(ball.isFinish);
        stage.seconds(0.25f);
        Assert.Equal((true, null), (ball.isWait, ball.owner));
    }

    [Fact]
    public void A_shield_lasts_as_long_as_its_cast_and_a_golden_one_pays_once()
    {
        var monster = stage.normal(level: 100);
        var before = stage.Gold;
        monster.spells.castSpell(MonsterSpells.GoldShield);
        Assert.Equal((6, 6), (monster.shieldGauge.getCur(), monster.shieldGauge.getMax()));
        stage.hit(monster, 1000, hit => hit.setShieldDamage(5));
        Assert.Equal((DamageOutcome.defended, 0), (monster.damageReport.outcome, stage.Gold - before));
        stage.hit(monster, 1000, hit => hit.setShieldDamage(1));
        Assert.Equal(300, stage.Gold - before);
        stage.seconds(6.1f);
        Assert.Equal((0, 300, false), (monster.shieldGauge.getMax(), stage.Gold - before, monster.aniCtrl.castRequest.isCasting));

        monster.spells.castSpell(MonsterSpells.GoldShield);
        stage.hit(monster, monster.hitPoints.maximum, hit => hit.setPierce(true));
        Assert.Equal(300 + 300 + 100, stage.Gold - before);
    }

    [Fact]
    public void Recovery_heals_at_its_end_and_regeneration_all_the_time()
    {
        var monster = stage.normal(level: 250);
        var full = monster.hitPoints.maximum;
        monster.hitPoints.setCurrent(1000);
        monster.spells.castSpell(MonsterSpells.Regen);
        stage.seconds(2.5f);
        Assert.Equal(0.5f, monster.hitPoints.ratio(), 0.01f);
        monster.slow.factors.add(0.5f);
        stage.seconds(1);
        Assert.Equal(0.6f, monster.hitPoints.ratio(), 0.01f);
        monster.spells.cancelActive();

        monster.slow.factors.clear();
        monster.spells.castSpell(MonsterSpells.Recovery);
        stage.seconds(4.9f);
        Assert.True(monster.hitPoints.current < full);
        stage.seconds(0.2f);
        Assert.Equal(full, monster.hitPoints.current);
    }

    [Fact]
    public void A_silenced_monster_breaks_off_and_casts_again_afterwards()
    {
        var monster = stage.normal(level: 600);
        monster.spells.castSpell(MonsterSpells.Shield);
        Assert.NotNull(monster.spells.castingSpell);
        monster.statusEffects.create<SilenceEffect>(silence => silence.duration = 1);
        Assert.Equal((null, true), (monster.spells.castingSpell, monster.disable.isDisabled));
        stage.seconds(1.1f);
        Assert.False(monster.disable.isDisabled);
    }

    [Fact]
    public void A_stun_ends_a_cast_and_a_frozen_monster_goes_on_later()
    {
        var monster = stage.normal(level: 600);
        monster.spells.castSpell(MonsterSpells.Shield);
        var ice = monster.freeze.flags.hold();
        stage.seconds(4);
        Assert.Equal(1, monster.spells.castingSpell!.castProgress);
        monster.freeze.flags.release(ice);
        monster.stun.applyStun(0.2f);
        Assert.Equal((null, false), (monster.spells.activeSpell, monster.spells.castSpell(MonsterSpells.Shield)));
        stage.seconds(0.25f);
        Assert.True(monster.spells.castSpell(MonsterSpells.Shield));
    }

    [Fact]
    public void The_thief_leaves_alive_after_half_a_minute()
    {
        var monster = stage.normal(thief);
        monster.spells.castSpell(MonsterSpells.Departure);
        stage.seconds(29.9f);
        Assert.True(monster.isRunning);
        stage.seconds(0.15f);
        Assert.Equal((true, false), (monster.isFinish, monster.isDead));
        stage.seconds(0.35f);
        Assert.True(monster.isEmpty);
    }

    [Fact]
    public void Each_cycle_of_a_level_brings_every_spell_as_often_as_its_mix_says()
    {
        var monster = stage.normal(level: 25);
        var seen = new List<int>();
        for (var i = 0; i < 28; i++)
        {
            Assert.True(NormalSpellDirector.Inst.roll());
            seen.Add(monster.spells.activeSpell!.id);
            monster.spells.cancelActive();
        }
        Assert.Equal([(1, 20), (101, 2), (201, 2), (301, 2), (311, 2)], seen.CountBy(id => id).OrderBy(c => c.Key).Select(c => (c.Key, c.Value)));
        monster.toFinish();
        Assert.False(NormalSpellDirector.Inst.roll());
    }

    [Fact]
    public void Every_direct_hit_knocks_gold_out_of_the_golden_one()
    {
        var monster = stage.normal(goldHit, level: 10);
        var before = stage.Gold;
        stage.hit(monster, 1000);
        stage.hit(monster, 1000, hit => hit.setEffectDamage(true));
        Assert.Equal((120, 480_000), (stage.Gold - before, monster.hitPoints.maximum));
        stage.Stats.specialRewardMultiplier.addModifier(_ => 2000);        // a relic
        Assert.Equal(240, monster.ai.goldBase);
    }
}
