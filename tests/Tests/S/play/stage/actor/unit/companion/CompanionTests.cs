using Assets.game.user.companion;
using Assets.S.play.stage;
using Assets.S.play.stage.actor.projectile;
using Assets.S.play.stage.actor.unit;
using Assets.S.play.stage.actor.unit.companion;
using Assets.S.play.stage.actor.unit.companion.skill;
using Assets.S.play.stage.actor.unit.monster.normal;
using Assets.S.play.stage.actor.unit.monster.spell;
using Tests.S.play.stage.actor.unit.hero;

namespace Tests.S.play.stage.actor.unit.companion;

public class CompanionTests : IDisposable
{
    const int swordfighter = 101, wizard = 201, priest = 301, vampire = 401;

    readonly HeroStage stage = new();

    static CompanionCtrl ctrl => HeroStage.Stage.CompanionCtrl;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_companion_walks_to_his_place_and_fights_while_the_hero_fights()
    {
        var companion = ctrl.add(wizard, CompanionPlace.summonPlaced)!;
        ctrl.enterAll(CompanionPlace.summonPlaced);
        ctrl.arrange();
        Assert.Equal((-100f, true), (companion.localX, companion.isEnter));
        stepUntil(() => companion.isRunning);
        Assert.Equal((stage.Hero.x + 120, 1, 1, true), (companion.x, companion.enterCount, companion.runCount, companion.UnitBhv!.isLookRight));

        stage.Hero.behaviour.toBattle();
        stage.step();
        Assert.True(companion.behaviour.isFighting);
        stage.Hero.behaviour.walkForward();
        stage.step(200);
        Assert.True(companion.behaviour.isFollowingHero);
        // He is a little slower than the hero until his place has come up to him.
        Assert.InRange(companion.x - stage.Hero.x, 80, 125);
    }

    [Fact]
    public void Those_of_a_dungeon_stand_in_front_and_all_leave_when_nobody_wants_them()
    {
        place(vampire, 0, CompanionPlace.summonPlaced);
        place(swordfighter, 2, CompanionPlace.dungeonPlaced);
        place(priest, 1, CompanionPlace.dungeonPlaced);
        ctrl.add(priest, CompanionPlace.summonPlaced);
        ctrl.arrange();
        Assert.Equal([priest, swordfighter, vampire], ctrl.companions.Select(companion => companion.model.getKindId()));
        Assert.Equal([170, 140, 110], ctrl.companions.Select(companion => companion.formation.offset));
        ctrl.enterAll(CompanionPlace.all);
        ctrl.placeAtHero(snap: true);
        stage.step(60);
        Assert.Equal([40, 0, -40], ctrl.companions.Select(companion => companion.lane));
        Assert.Equal(3, ctrl.activeCount);
        // They are drawn further apart than they stand, so that one never looks like another's second hat.
        Assert.True(ctrl.companions[0].renderPosition.X - ctrl.companions[1].renderPosition.X > 45);

        Assert.False(ctrl.clearFlags((CompanionPlace)4));
        ctrl.clearFlags(CompanionPlace.dungeonPlaced);
        stepUntil(() => ctrl.companions.Count < 3);
        Assert.Equal([vampire, priest], ctrl.companions.Select(companion => companion.model.getKindId()));
        Assert.Equal([145, 115], ctrl.companions.Select(companion => companion.formation.offset));
    }

    [Fact]
    public void Cuts_throw_back_mend_the_shield_and_the_shield_gives_weight()
    {
        var companion = fight(swordfighter, out var monster);
        monster.knockbackResist = 0;
        Assert.Equal((5000, 3, 200_000), (companion.hitPoints.maximum, companion.shieldGauge.getCur(), companion.mass));
        companion.shieldGauge.sub(1);
        var (life, place) = (monster.hitPoints.current, monster.x);
        stage.step(40);
        Assert.Equal(place, monster.x);
        Assert.True(monster.hitPoints.current < life);
        stage.step(40);
        Assert.True(monster.x > place);
        // The fifth cut through somebody comes with the second combo.
        stepUntil(() => companion.shieldGauge.isFull, 400);
        companion.reduceShield(3);
        stage.step(2);
        Assert.Equal(100_000, companion.mass);
    }

    [Fact]
    public void Two_fireballs_go_before_a_great_one()
    {
        fight(wizard, out var monster);
        monster.disable.flags.hold();                                      // or he falls before the second round
        List<string> thrown = [];
        CompanionSkillPjtLogic? last = null;
        for (var i = 0; i < 1200; i++)
        {
            stage.step();
            var flying = HeroStage.Stage.RunningActors.items.OfType<CompanionSkillPjtLogic>().LastOrDefault();
            if (flying != null && flying != last) thrown.Add(flying.liveObject.Name);
            last = flying;
        }
        string[] round = ["wizard_fireball", "wizard_fireball", "wizard_great_fireball"];
        Assert.Equal([.. round, .. round], thrown);
    }

    [Fact]
    public void Curses_add_up_and_end_with_the_priest_who_also_heals()
    {
        var companion = fight(priest, out var monster);
        var factors = monster.speed.speedFactors.count;
        stepUntil(() => monster.statusEffects.find<PriestCurseEffect>() != null);
        Assert.Equal((factors + 1, 1), (monster.speed.speedFactors.count, monster.damageTakenMods.count));

        companion.decreaseHp(3000);
        stepUntil(() => companion.hitPoints.current == 5000, 400);
        stepUntil(() => monster.statusEffects.find<PriestCurseEffect>() != null);
        ctrl.waitAll(CompanionPlace.none);
        Assert.Null(monster.statusEffects.find<PriestCurseEffect>());
        Assert.Equal((factors, 0), (monster.speed.speedFactors.count, monster.damageTakenMods.count));
    }

    [Fact]
    public void The_vampire_drinks_faster_for_a_while_and_leaves_his_saved_numbers_alone()
    {
        var companion = fight(vampire, out var monster);
        var bite = companion.model.skills.findSkill<CompanionSkill401001>()!;
        companion.decreaseHp(5000);
        var life = monster.hitPoints.current;
        stepUntil(() => bite.castingTime.secondary == 1800);
        Assert.Equal(2000, bite.castingTime.primary);
        stepUntil(() => companion.hitPoints.current == 6000, 300);
        Assert.True(monster.hitPoints.current < life);
        ctrl.waitAll(CompanionPlace.none);
        Assert.Equal((2000, 1000), (bite.castingTime.secondary, bite.coolTime.secondary));
    }

    [Fact]
    public void Who_falls_lies_there_and_comes_back_whole()
    {
        var companion = fight(wizard, out var monster);
        stepUntil(() => companion.skills.anyBlocksCompanion);
        monster.dealDamage(companion, new DamageInfo().setBaseDamage(5000));
        Assert.Equal((true, true, false), (companion.isFinish, companion.isDead, companion.skills.anyBlocksCompanion));
        stage.step((int)(1.9f / GameTime.FixedStep));
        Assert.Equal((true, CompanionAnimKind.dead), (companion.isFinish, companion.animCtrl.current));
        stage.step(10);
        Assert.Equal((true, 5000), (companion.isWait, companion.hitPoints.current));
    }

    [Fact]
    public void Kills_teach_those_who_fight_and_a_new_level_heals()
    {
        var companion = fight(wizard, out var monster);
        ctrl.add(priest, CompanionPlace.summonPlaced);
        companion.decreaseHp(1000);
        companion.model.addExp(2400);
        stage.Hero.dealDamage(monster, new DamageInfo().setBaseDamage(monster.hitPoints.maximum));
        Assert.Equal((2, 0, 5000), (companion.model.getLevel(), companion.model.getExp(), companion.hitPoints.current));
        Assert.Equal(0, stage.User.companions.findCompanion(priest)!.getExp());
    }

    [Fact]
    public void Who_touches_a_monster_pays_with_his_shield_and_then_with_his_life()
    {
        var companion = fight(swordfighter, out var monster);
        var (place, life) = (companion.x, monster.hitPoints.current);
        companion.stats.damage.addModifier(_ => 7);
        monster.x = companion.x + 10;
        stage.step();
        Assert.Equal((2, 5000), (companion.shieldGauge.getCur(), companion.hitPoints.current));
        Assert.Equal(life - 7, monster.hitPoints.current);
        Assert.True(companion.x < place);
        stepUntil(() => !companion.isAlive);
    }

    [Fact]
    public void A_ball_bursts_on_a_companion_and_breaks_his_shield()
    {
        var companion = fight(swordfighter, out var monster);
        monster.spells.castSpell(MonsterSpells.EnergyBall);
        MonsterSpellPjtLogic? ball = null;
        stepUntil(() => (ball = HeroStage.Stage.RunningActors.items.OfType<MonsterSpellPjtLogic>().FirstOrDefault()) != null);
        stepUntil(() => !ball!.isRunning);
        Assert.Equal((true, true, 0), (ball!.broken, companion.isDead, companion.shieldGauge.getCur()));
    }

    static CompanionObj place(int id, int slot, CompanionPlace reason)
    {
        var companion = ctrl.add(id, reason)!;
        companion.formation.slot = slot;
        return companion;
    }

    /// <summary>In his place before a monster of level 100 that stands still, with the hero in battle, whose arrows are missing.</summary>
    CompanionObj fight(int id, out NormalMonsterObj monster)
    {
        var companion = ctrl.add(id, CompanionPlace.summonPlaced)!;
        ctrl.enterAll(CompanionPlace.summonPlaced);
        ctrl.arrange();
        ctrl.placeAtHero(snap: true);
        stepUntil(() => companion.isRunning);
        monster = stage.monster(companion.x + 200);
        stage.Hero.behaviour.toBattle();
        stage.Hero.arrowThreads.stop();
        stage.Hero.bow.reset();
        stage.step();
        return companion;
    }

    void stepUntil(Func<bool> reached, int most = 1000)
    {
        for (var i = 0; !reached(); i++)
        {
            Assert.True(i < most, $"It wasn't so within {most} steps.");
            stage.step();
        }
    }
}
