using Assets.game.hero;
using Assets.game.stage;
using Assets.game.tables;
using Assets.game.user;

namespace Assets.S.play.stage.modes.progress;

/// <summary>The mode that runs whenever nothing else is chosen: each victory leads to the next stage.</summary>
public sealed class ProgressMode : SingleWaveMode<ProgressWavePart>
{
    // Stages come in blocks: five that bring people, then twenty normal ones in two runs of ten with one place each.
    const int block = 25, populationRun = 5, normalRun = 10;

    /// <summary>People made ready for the roads on which some come.</summary>
    const int walkers = 10;

    readonly int[] normalStageIds = [.. Places];

    public ProgressMode(Director director) : base(ModeId.Progress, director)
    {
        addState<ProgressReadyState>(ModeStateId.Ready);
        addState<ProgressBattleState>(ModeStateId.Battle);
        addState<ProgressVictoryState>(ModeStateId.Victory);
        addState<ProgressDefeatState>(ModeStateId.Defeat);
        addState<ProgressNextStageState>(ModeStateId.Next);
    }

    /// <summary>The stage being played; 0 while the mode rests.</summary>
    public long progressIndex { get; private set; }

    public override bool paysSoulDrops => true;

    public override int journey => (int)((progressIndex - 1) / (2 * block));

    public bool isPopulationStage => placeId == StageGroupId.Population;

    public long monsterLevel => Math.Max(1, progressIndex);

    public int stageMonsterCount => hero.waveSize.secondary;

    /// <summary>For clearing the stage.</summary>
    public BigInt goldReward => hero.applyGoldGain(monsterLevel, false) * 16;

    /// <summary>People who move into the town after the clear.</summary>
    public BigInt populationReward => isPopulationStage ? hero.applyMonsterRewardBonus(1, false) : 0;

    /// <summary>The hero has come farther in an earlier life.</summary>
    public bool isKnownRoad => progressIndex < record.bestStage;

    /// <summary>The background of the next stage.</summary>
    public string nextPlaceName => new MonsterGroupRowHandle(stageIdFor(progressIndex + 1)).boundRow.name;

    /// <summary>The stage and the next show different places.</summary>
    public bool isPlaceEnding => segmentOf(progressIndex) != segmentOf(progressIndex + 1);

    internal static StageProgressSection record => UserDataHolder.user.stage.stageProgress;

    static HeroStats hero => UserDataHolder.user.hero.statsView;

    /// <summary>The group of monsters that a stage plays. Each later cycle of fifty normal stages has an order of its own.</summary>
    public int stageIdFor(long index)
    {
        var (blocks, place) = Math.DivRem(index - 1, block);
        if (place < populationRun) return StageGroupId.Population;
        var ordinal = (block - populationRun) * blocks + place - populationRun;
        var (cycle, run) = Math.DivRem(ordinal / normalRun, Places.Length);
        Places.CopyTo(normalStageIds);
        if (cycle >= 1) shuffle(normalStageIds, new((ulong)(cycle * 6414 % 19870910)));
        return normalStageIds[run];
    }

    /// <summary>Stages of one segment follow each other without a break.</summary>
    public static long segmentOf(long index)
    {
        var (blocks, place) = Math.DivRem(index - 1, block);
        return 3 * blocks + (place < populationRun ? 0 : (place - populationRun) / normalRun + 1);
    }

    /// <summary>A day passes in each segment: 0 in its first stage, 1 in its last.</summary>
    public static float hourOf(long index)
    {
        var place = (index - 1) % block;
        return place < populationRun ? place / (populationRun - 1f) : (place - populationRun) % normalRun / (normalRun - 1f);
    }

    public void setProgressIndex(long index)
    {
        if (index == progressIndex) return;
        progressIndex = index;
        goToPlace(stageIdFor(index));
    }

    public void advanceProgress() => setProgressIndex(record.clearedStage + 1);

    /// <summary>Leaves for a stage that was cleared before. Ignored while another mode runs.</summary>
    public void startFarmingAt(long level)
    {
        if (isRunning) liveOwner.startFarmingMode(level);
    }

    /// <summary>The hero has left the stage behind.</summary>
    public void finishStage()
    {
        mainPart.toWait();
        advanceProgress();
    }

    protected override void onBeginWait()
    {
        base.onBeginWait();
        progressIndex = 0;
    }

    protected override void onBeginRun()
    {
        base.onBeginRun();
        advanceProgress();
        if (isPopulationStage) PlayBhv.StageBhv.MercenPool.preallocate(walkers);
        stateMch.change(ModeStateId.Ready);
    }

    static void shuffle(int[] ids, RandomSource random)
    {
        for (var i = 0; i < ids.Length * 2; i++)
        {
            int a = random.next() % ids.Length, b = random.next() % ids.Length;
            (ids[a], ids[b]) = (ids[b], ids[a]);
        }
    }
}
