using Assets.game.stage;
using Assets.game.tables;
using Assets.game.user;
using Assets.S.play.stage.fx;

namespace Assets.S.play.stage.modes.town_defense;

/// <summary>Thirty monsters walk against the town. Hero, guards and companions hold them back; a victory raises the town's influence.</summary>
public sealed class TownDefenseMode : SinglePartMode<TownDefensePart>, ILongField
{
    const int goldShares = 54;

    readonly List<SpriteEffect> decorations = [];

    public TownDefenseMode(Director director) : base(ModeId.TownDefense, director)
    {
        addState<TownDefenseReadyState>(ModeStateId.Ready);
        addState<TownDefenseBattleState>(ModeStateId.Battle);
        addState<TownDefenseVictoryState>(ModeStateId.Victory);
        addState<TownDefenseDefeatState>(ModeStateId.Defeat);
    }

    /// <summary>A victory leads straight to the next defence.</summary>
    public bool autoContinue { get; set; }

    /// <summary>The town's influence when the defence began; 0 while the mode rests.</summary>
    public long defenseLevel { get; private set; }

    public long monsterLevel { get; private set; }

    public MonsterGroupRowHandle? stageDef { get; private set; }

    public override int canStart => base.canStart is not ResultCode.Success and var code ? code
        : townDefense.checkEnter() is not ResultCode.Success and var refusal ? refusal
        : liveOwner.isOnNormalStage ? ResultCode.Success
        : ModeCode.OtherModeRuns;

    public static TownDefense townDefense => UserDataHolder.user.stage.townDefense;

    public BigInt victoryGold => UserDataHolder.user.hero.statsView.applyGoldGain(monsterLevel, false) * goldShares;

    public bool isFieldOpen => stateMch.getCurrentId() is ModeStateId.Ready or ModeStateId.Battle;

    public bool autoCamera => townDefense.autoCamera;

    /// <summary>The town has three maps. The last levels play on any of them, each always on the same.</summary>
    public static int chooseMap(long level)
    {
        if (level < 61) return level < 21 ? 1 : level < 41 ? 2 : 3;
        var random = new RandomSource((ulong)(level * 6414 % 2006002532));
        Span<int> maps = [1, 2, 3];
        for (var i = 0; i < maps.Length * 2; i++)
        {
            int a = random.next() % maps.Length, b = random.next() % maps.Length;
            (maps[a], maps[b]) = (maps[b], maps[a]);
        }
        return maps[random.next() % maps.Length];
    }

    /// <summary>Chooses level and map of the next defence.</summary>
    public void prepareDefense()
    {
        defenseLevel = townDefense.getTownLevel();
        monsterLevel = townDefense.getMonsterLevel();
        stageDef = new(chooseMap(defenseLevel));
        stageDef.buildSecondList();
    }

    public void toggleAutoCamera() => townDefense.autoCamera = !townDefense.autoCamera;

    /// <summary>Puts a piece of scenery on the map, among the actors.</summary>
    public SpriteEffect addDecoration(string name, float x, float lane)
    {
        var decoration = PlayBhv.StageBhv.SprFx.play(name).placeAt(x, 0, lane);
        decoration.setSortingLayer(SortingLayer.StageUnit);
        decoration.show();
        decorations.Add(decoration);
        return decoration;
    }

    public void clearDecorations()
    {
        foreach (var decoration in decorations) decoration.finish();
        decorations.Clear();
    }

    protected override void onBeginWait()
    {
        base.onBeginWait();
        clearDecorations();
        mainPart.spawnTable.clear();
        defenseLevel = 0;
    }

    protected override void onBeginRun()
    {
        base.onBeginRun();
        prepareDefense();
        stateMch.change(ModeStateId.Ready);
    }
}
