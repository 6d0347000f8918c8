using Assets.data.table;
using Assets.game.user;
using Assets.Lib.query;
using Assets.G.ui.system;
using Assets.S.play.stage.actor.unit.monster;
using Assets.S.play.stage.modes;
using Assets.S.play.stage.modes.progress;
using Play = Assets.S.play.Bhv;

namespace Bench.pace;

/// <summary>Plays as somebody who knows the game: looks once a second, collects, buys, casts, and goes where it pays.</summary>
sealed class PacePlayer
{
    const double shopsEvery = 3, collectsEvery = 20, stall = 300, visitsEvery = 900, longestVisit = 300;

    /// <summary>Seconds of play until a new life is where the last one ended.</summary>
    const double wayBack = 2400;

    /// <summary>So many stages before his record nobody turns back for some minutes more.</summary>
    const int inSight = 15;

    const double hope = 600;

    /// <summary>He comes back from farming so much stronger.</summary>
    static readonly double strongEnough = Math.Log(1.28);

    readonly GameUserData user = UserDataHolder.user;
    readonly PaceHabit habit;
    readonly PaceDiary diary;
    readonly PaceTutorial tutorial;
    readonly PaceCollector collector;
    readonly PaceShop shop;
    readonly Queue<(double Time, long Stage)> way = [];
    readonly Dictionary<int, double> visits = [];
    double now, onStages, sitting, lastShop, lastCollection, modeSince, standing, lastDefence;
    double powerAtRetreat, soulsOfLastLife, soulsOnTheWay, lastVictory;
    int fallsHere;
    long record;
    bool wasAlive = true;
    StageMode? lastMode;
    object? opponent;

    public PacePlayer(PaceHabit habit, PaceDiary diary)
    {
        (this.habit, this.diary) = (habit, diary);
        tutorial = new(user);
        collector = new(user, habit, diary);
        shop = new(user, habit, diary);
        shop.listen();
        user.stage.stageProgress.clearedStageChanged += _ => (fallsHere, lastVictory) = (0, onStages);
        user.wallet.soulsGained += amount => { if (director.isDungeonMode) soulsOnTheWay += Math.Exp(Worth.ln(amount)); };
    }

    static Director director => Play.StageBhv.Director;

    double power => Worth.ln(user.hero.statsView.totalArrowDamage);

    public void sitDown(float seconds) => sitting = seconds;

    public void look(float seconds)
    {
        now += seconds;
        diary.play(seconds);
        var clicks = habit.isClicking(now);
        if (Play.UIBhv is { PopupNotice.Con.Unlock: { isShown: true } notice }) diary.note($"\"{notice.Title.Label.Text}\"");
        if (Play.UIBhv is { Popup.isWorking: true } ui) ui.Popup.reset(true);
        else if (clicks) tutorial.follow();
        if (SystemUIMgr.Inst.helpConfirm.isShown) SystemUIMgr.Inst.helpConfirm.hide();
        if (director.current is not { } mode) return;
        if (mode != lastMode) (lastMode, modeSince) = (mode, now);
        if (director.isOnNormalStage)
        {
            onStages += seconds;
            way.Enqueue((onStages, user.stage.stageProgress.clearedStage));
            while (way.Peek().Time < onStages - stall) way.Dequeue();
        }
        soulsOnTheWay -= soulsOnTheWay * seconds / wayBack;
        if (clicks && now - lastCollection >= collectsEvery)
        {
            lastCollection = now;
            collector.visit(now, soulsOfLastLife - Math.Log(2));
        }
        if (clicks && now - lastShop >= shopsEvery && !tutorial.savesGold)
        {
            lastShop = now;
            shop.visit(now);
        }
        diary.Source = director.isTownDefenseMode ? "defence" : director.isDungeonMode ? nameOf(mode.id) : "stages";
        fight(seconds, clicks);
        if (director.isProgressMode) diary.note($"the {placeOf(director.progressMode)}");
        if (clicks && director.isInBattleState) goOn();
    }

    void fight(float seconds, bool canCast)
    {
        var hero = Play.StageBhv.HeroObj;
        if (wasAlive && !hero.isAlive)
        {
            diary.fall();
            shop.WasBeaten = true;
            if (director.isProgressMode) fallsHere++;
        }
        wasAlive = hero.isAlive;
        var monsters = Play.StageBhv.MonsterCtrl.running.items;
        var next = monsters.Count > 0 ? monsters[0] : null;
        standing = next == opponent ? standing + seconds : 0;
        opponent = next;
        if (!canCast || standing < 3 || !hero.isAlive) return;
        foreach (var spell in hero.spells.spells)
            if (spell.castable && spell.tryCast()) diary.note($"spell {spell.model.nameKey}");
    }

    void goOn()
    {
        if (director.isDungeonMode)
        {
            if (now - modeSince > Math.Min(sitting / 4, longestVisit)) director.startProgressMode();
            return;
        }
        if (!director.isOnNormalStage || enterDungeon() || defendTown()) return;
        var stage = user.stage.stageProgress.clearedStage;
        if (director.isFarmingMode)
        {
            if (power >= powerAtRetreat + strongEnough) director.startProgressMode();
        }
        else if (fallsHere >= 2 && stage > 1)
        {
            (powerAtRetreat, fallsHere) = (power, 0);
            if (director.startFarmingMode(bestFarm(stage)) == ResultCode.Success) diary.note("farming");
        }
        if (stage <= record && stage > record - inSight && onStages - lastVictory < hope) return;
        // The first new life makes everybody curious, and the shop has souls for it.
        var slow = record == 0 ? 6 : 3;
        if (onStages - way.Peek().Time < stall - 2 || stage - way.Peek().Stage >= slow || !user.reincarnation.canReincarnate) return;
        // A new life must bring more than the dungeons do until he is back.
        var souls = Worth.ln(user.reincarnation.pendingSouls);
        if (souls < soulsOfLastLife - Math.Log(2) || Math.Exp(souls) < soulsOnTheWay) return;
        user.reincarnation.setJumpStage(user.reincarnation.maxJumpStage);
        diary.Source = "lives";
        diary.endLife();
        if (director.startReincarnationMode() != ResultCode.Success) return;
        (soulsOfLastLife, record) = (souls, user.stage.stageProgress.bestStage);
        way.Clear();
        diary.note("a new life");
    }

    /// <summary>Monsters pay a piece of gold a level, and come one after the other.</summary>
    long bestFarm(long highest)
    {
        const double walkSeconds = 1.5;
        var damage = Math.Exp(power);
        return Enumerable.Range(1, (int)highest).MaxBy(level => level / (walkSeconds + Math.Exp(Worth.ln(MonsterGrowthCurves.curveValue(level))) / damage));
    }

    bool enterDungeon()
    {
        foreach (var dungeon in user.stage.dungeonList.dungeons)
        {
            var (tickets, floors) = (dungeon.entryComponent.getFreeTickets(), dungeon.levelComponent);
            if (tickets < 1 || now - visits.GetValueOrDefault(dungeon.dungeonId, -visitsEvery) < visitsEvery || !dungeon.canEnter) continue;
            // The deepest floor whose monsters are no match for him; a new dungeon he tries at once.
            var floor = floors.getHighestSelectable();
            while (floor >= floors.getFirstFloor() && floors.getFloorLevel(floor) > user.stage.stageProgress.clearedStage) floor--;
            if (floor < floors.getFirstFloor() && !visits.TryAdd(dungeon.dungeonId, -visitsEvery)) continue;
            floors.selectFloor(Math.Max(floor, floors.getFirstFloor()), true);
            int[] party = [.. user.companions.getCompanions().Where(static companion => companion.isHired).Take(dungeon.info.boundRow.companionSlots).Select(static companion => companion.getKindId())];
            if (director.startDungeon(dungeon.dungeonId, party, 1) != ResultCode.Success) continue;
            visits[dungeon.dungeonId] = now;
            diary.note(nameOf(dungeon.dungeonId));
            return true;
        }
        return false;
    }

    bool defendTown()
    {
        var defence = user.stage.townDefense;
        if (defence.isLocked || now - lastDefence < 600 || defence.getMonsterLevel() > user.stage.stageProgress.clearedStage * 0.6) return false;
        lastDefence = now;
        if (director.startTownDefenseMode() != ResultCode.Success) return false;
        diary.note("defence");
        return true;
    }

    static string? placeOf(ProgressMode mode) => GameTableRegistry.Inst.d110.findById(mode.stageIdFor(mode.progressIndex))?.name;

    string nameOf(int dungeonId) => user.stage.dungeonList.dungeonById(dungeonId)?.info.boundRow.name ?? "stages";
}
