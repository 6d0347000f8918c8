using Assets.G.ui.system;
using Assets.game.stage;
using Assets.game.user;
using Assets.S.play;
using Assets.S.play.stage.actor.unit.monster;
using Assets.S.play.stage.modes;
using Assets.S.play.stage.modes.dungeon;
using Assets.S.play.stage.modes.dungeon.gold;
using Assets.S.play.stage.modes.dungeon.soul;
using Assets.S.play.stage.modes.dungeon.tower;

namespace Tests.S.play.stage.modes;

public class DungeonTests : IDisposable
{
    readonly PlayedScene scene = new();

    public void Dispose() => scene.Dispose();

    [Fact]
    public void A_dungeon_without_tickets_leads_back_to_the_road()
    {
        scene.beginBefore(RouletteDungeonSection.Id);
        var director = StrongHero.Director;
        Assert.Equal((ModeCode.NoDungeon, 10011), (director.startDungeon(1, null, 1), director.startDungeon(StagedDungeonSection.Id, null, 1)));

        var gold = enter<GoldDungeonMode>(RouletteDungeonSection.Id, 3);
        Assert.Equal(ModeCode.OtherModeRuns, director.startDungeon(StagedDungeonSection.Id, null, 1));
        Assert.Equal((0, 1), (gold.dungeonObj.entryComponent.getFreeTickets(), gold.dungeonObj.levelComponent.getRunCount()));

        // The second run would cost gems, which a new player hasn't.
        StrongHero.fall();
        scene.stepUntil(() => gold.entry.repetition == 2);
        scene.stepUntil(() => director.isProgressMode);
        Assert.Equal(1, gold.dungeonObj.levelComponent.getRunCount());
    }

    [Fact]
    public void The_wheel_pays_the_gold_of_the_run_once_more()
    {
        scene.beginBefore(RouletteDungeonSection.Id);
        var gold = enter<GoldDungeonMode>(RouletteDungeonSection.Id, 1);
        var part = gold.part;
        List<(int kind, long level, bool isElite)> came = [];
        MonsterObj? last = null;
        scene.fightUntil(() =>
        {
            if (part.lastMonster is { } next && next != last && part.spawnCount > came.Count) came.Add((next.data!.boundRow.id, next.level, next.isElite));
            last = part.lastMonster;
            return gold.currentFloor == 2;
        });
        var floor = gold.dungeonObj.info.boundRow;
        Assert.Equal(Enumerable.Range(0, floor.levelStep * 5).Select(place => (long)floor.levelBase + place / 5), came.Select(monster => monster.level));
        Assert.Equal(came.Select((_, place) => place % 5 == 4), came.Select(monster => monster.isElite));
        Assert.True(came[4].kind is MonsterId.CoinSnail or MonsterId.ChestMimic);
        Assert.Equal(MonsterId.GoldenPeacock, came[^1].kind);
        Assert.Equal(1, gold.dungeonObj.levelComponent.getHighestCleared());

        // Who leaves spins the wheel as well.
        scene.stepUntil(() => gold.isInBattleState);
        // However high an arrow starts, it flies level here.
        var bow = PlayedScene.Stage.HeroObj.bow;
        for (var i = 0; i < 10; i++)
        {
            bow.noteShot();
            bow.computeLaunch(out _, out var way);
            Assert.Equal(Vector3.UnitX, way);
        }
        PlayedScene.User.hero.statsView.rewardCountFactor.addModifier(factor => factor * 3);
        List<BigInt> prizes = [];
        PlayBhv.Current.RewardCtrl.eventRouletteGoldGained += prizes.Add;
        Assert.Equal(1, StrongHero.Director.startProgressMode());
        scene.stepUntil(() => !gold.isInBattleState, 2);
        Assert.True(PlayedScene.Stage.HeroObj.isInvulnerable);
        var counted = gold.earnedGold;
        Assert.True(counted > 100);
        scene.stepUntil(() => gold.rouletteStep == RouletteStep.rolling);
        PlayBhv.Current.timeScale.add(2);
        scene.Test.step(180);
        Assert.Empty(prizes);                       // it gives the player three real seconds
        scene.Test.tap(PlayBhv.LiveUI.Center.ResourceRoulette!.Board.RouletteButton.Node);
        Assert.Equal([gold.prize!.applyToGold(counted)], prizes);
        Assert.True(prizes[0] >= counted * 3 && !gold.grantRoulette());
        scene.stepUntil(() => StrongHero.Director.isProgressMode);
        var kills = PlayedScene.User.statistics.get(PlayCount.kills);
        scene.fightUntil(() => PlayedScene.User.statistics.get(PlayCount.kills) > kills);
        Assert.Equal(0, gold.earnedGold);           // what the road pays is none of the mine's
        Assert.Null(PlayBhv.LiveUI.Center.ResourceRoulette);

        PlayedScene.User.wallet.addGems(100);
        enter<GoldDungeonMode>(RouletteDungeonSection.Id, 1);
        PlayBhv.Current.RewardCtrl.gainMonsterGold(5);
        Assert.True(gold.earnedGold >= 5 && gold.earnedGold < counted);         // a new run begins to count anew
    }

    [Fact]
    public void The_wheel_pays_who_ends_the_game_in_the_mine()
    {
        scene.beginBefore(RouletteDungeonSection.Id);
        var gold = enter<GoldDungeonMode>(RouletteDungeonSection.Id, 1);
        scene.fightUntil(() => gold.earnedGold > 0);
        var (counted, purse) = (gold.earnedGold, PlayedScene.User.wallet.getGold());
        PlayedScene.User.saveOnLeaving();
        PlayedScene.User.saveOnLeaving();           // closing the window a second time brings nothing more
        Assert.Equal(purse + gold.prize!.applyToGold(counted), PlayedScene.User.wallet.getGold());
    }

    [Fact]
    public void Without_gold_no_wheel_turns_when_the_hero_has_backed_out()
    {
        scene.beginBefore(RouletteDungeonSection.Id);
        enter<GoldDungeonMode>(RouletteDungeonSection.Id, 1);
        StrongHero.Director.startProgressMode();
        scene.stepUntil(() => StrongHero.Director.isProgressMode, 240);
    }

    [Fact]
    public void The_way_out_says_that_a_run_ends_as_long_as_there_is_one()
    {
        scene.beginBefore(RouletteDungeonSection.Id);
        Assert.False(isRunAtStake());
        enter<GoldDungeonMode>(RouletteDungeonSection.Id, 1);
        Assert.True(isRunAtStake());
        StrongHero.Director.startProgressMode();
        scene.stepUntil(() => StrongHero.Director.isProgressMode);
        Assert.False(isRunAtStake());

        static bool isRunAtStake()
        {
            var wayOut = SystemUIMgr.Inst.saveAndQuit;
            wayOut.show();
            wayOut.hide();
            return wayOut.EndOfRun.Active;
        }
    }

    [Fact]
    public void A_floor_counts_for_who_ends_the_game_on_the_way_to_the_next()
    {
        scene.beginBefore(BasementDungeonSection.Id);
        var hollow = enter<SoulDungeonMode>(BasementDungeonSection.Id, 1);
        hollow.part.setLimit(1);
        scene.fightUntil(() => !hollow.isInBattleState);
        PlayedScene.User.saveOnLeaving();
        PlayedScene.User.saveOnLeaving();
        Assert.Equal(1, hollow.dungeonObj.levelComponent.getHighestCleared());
    }

    [Fact]
    public void The_last_lantern_of_a_floor_brings_souls_and_the_next_floor_is_stronger()
    {
        scene.beginBefore(BasementDungeonSection.Id);
        var hollow = enter<SoulDungeonMode>(BasementDungeonSection.Id, 1);
        var floor = hollow.dungeonObj.info.boundRow;
        Assert.Equal((floor.levelBase, floor.levelStep * 5), (hollow.part.level, hollow.part.spawnLimit));
        scene.fightUntil(() => hollow.part.spawnCount == hollow.part.spawnLimit);
        var bearer = hollow.part.lastMonster!;
        Assert.Equal((true, SoulKind.wallet, floor.levelBase + floor.levelStep - 1L), (bearer.isFinalBoss, bearer.soulDropKind, bearer.level));
        scene.fightUntil(() => hollow.currentFloor == 2);
        Assert.True(PlayedScene.User.wallet.getSouls() > 0);
        scene.stepUntil(() => hollow.isInBattleState);
        Assert.Equal((floor.levelBase + floor.levelStep, 0), (hollow.part.level, hollow.part.spawnCount));
    }

    [Fact]
    public void The_tower_sends_wardens_and_squads_and_begins_again_after_a_defeat()
    {
        scene.beginBefore(StagedDungeonSection.Id);
        var tower = enter<StageDungeonMode>(StagedDungeonSection.Id, 2);
        var floor = tower.dungeonObj.info.boundRow;
        Assert.Equal((floor.levelStep, floor.levelStep * 5), (tower.marchPart.spawnLimit, tower.squadPart.spawnLimit));
        PlayedScene.User.hero.statsView.specialMonsterChance.addModifier(_ => 500);
        var attackers = new HashSet<(bool IsLeader, bool IsThief)>();
        scene.fightUntil(() =>
        {
            if (tower.squadPart.lastMonster is { data: { } kind } last) attackers.Add((last.isChampion, kind.boundRow.id == MonsterId.GoldThief));
            return tower.currentFloor == 2;
        });
        Assert.Contains((false, false), attackers);
        Assert.Contains((false, true), attackers);
        Assert.DoesNotContain((true, true), attackers);
        scene.stepUntil(() => tower.isInBattleState);
        Assert.Equal(floor.levelBase + floor.levelStep, tower.squadPart.level);
        StrongHero.fall();
        scene.stepUntil(() => PlayBhv.LiveUI.Center.Defeat.isShown);
        scene.stepUntil(() => tower.entry.repetition == 2);
        scene.stepUntil(() => tower.isInBattleState);
        Assert.Equal((1L, 2), (tower.currentFloor, tower.dungeonObj.levelComponent.getRunCount()));
        StrongHero.fall();
        scene.stepUntil(() => StrongHero.Director.isProgressMode);
    }

    [Fact]
    public void A_player_who_was_away_too_long_is_on_the_road_again()
    {
        scene.beginBefore(StagedDungeonSection.Id);
        var now = World.Current.Clock.Steady();
        scene.Test.World.Clock.Steady = () => now;
        var tower = enter<StageDungeonMode>(StagedDungeonSection.Id, 1);
        pause(14);
        Assert.True(tower.isRunning);
        pause(2);
        scene.stepUntil(() => StrongHero.Director.isProgressMode, 40);

        void pause(int minutes)
        {
            scene.Test.World.pause(true);
            now += minutes * TimeSpan.TicksPerMinute;
            scene.Test.World.pause(false);
        }
    }

    [Theory]
    [InlineData(-3, 1)]
    [InlineData(50, 50)]
    [InlineData(51, 50)]
    public void Runs_in_a_row_are_limited(int wanted, int runs)
    {
        scene.Test.step();
        for (var visit = 0; visit < 2; visit++)
        {
            var entry = StrongHero.Director.findDungeonMode(StagedDungeonSection.Id)!.resetEntry().setRepeatCount(wanted);
            var count = 1;
            while (entry.nextRepetition()) count++;
            Assert.Equal((runs, runs), (count, entry.repetition));
        }
    }

    TMode enter<TMode>(int id, int runs) where TMode : DungeonMode
    {
        Assert.Equal(1, StrongHero.Director.startDungeon(id, null, runs));
        scene.stepUntil(() => StrongHero.Director is { isInBattleState: true, current: TMode });
        return (TMode)StrongHero.Director.current!;
    }
}
