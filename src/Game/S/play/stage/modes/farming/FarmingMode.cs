using Assets.game.user;

namespace Assets.S.play.stage.modes.farming;

/// <summary>
/// Endless waves of a stage that was cleared before. They bring gold but no progress. Higher stages are farmed at
/// several places in turn, ten waves at each.
/// </summary>
public sealed class FarmingMode : SingleWaveMode<FarmingWavePart>
{
    const int wavesPerPlace = 10;

    readonly int[] normalStageIds = [.. Places];
    int waveCounter;
    int rotationIndex;

    public FarmingMode(Director director) : base(ModeId.Farming, director)
    {
        addState<FarmingReadyState>(ModeStateId.Ready);
        addState<FarmingBattleState>(ModeStateId.Battle);
        addState<FarmingWaveClearState>(FarmingWaveClearState.Id);
        addState<FarmingDefeatState>(ModeStateId.Defeat);
    }

    /// <summary>What the player chose before the mode began.</summary>
    public long requestedLevel { get; set; }

    /// <summary>The stage whose monsters are fought; 0 while the mode rests.</summary>
    public long farmLevel { get; private set; }

    public override int canStart => base.canStart is not ResultCode.Success and var code ? code
        : liveOwner.isProgressMode ? ResultCode.Success
        : ModeCode.NotFromHere;

    public static long maxFarmLevel => Math.Max(1, UserDataHolder.user.stage.stageProgress.clearedStage);

    public long monsterLevel => Math.Max(1, farmLevel);

    /// <summary>Waves cleared since the farming began.</summary>
    public long waveCount => waveCounter;

    /// <summary>The next wave begins ten new ones, perhaps at another place.</summary>
    public bool isPlaceEnding => (waveCount + 1) % wavesPerPlace == 0;

    /// <summary>At how many places a stage is farmed.</summary>
    public static int rowsForLevel(long level) => level switch
    {
        < 16 => 1,
        <= 30 => 2,
        <= 40 => 3,
        <= 55 => 4,
        _ => 5,
    };

    public int stageIdFor(long wave) => normalStageIds[wave / wavesPerPlace % rowsForLevel(farmLevel)];

    /// <summary>The player chooses another stage while farming.</summary>
    public void changeLevel(long level)
    {
        if (level > 0 && liveOwner.current == this && setFarmLevel(level)) stateMch.change(ModeStateId.Ready);
    }

    /// <summary>The hero has left a cleared wave behind.</summary>
    public void advanceWave()
    {
        mainPart.toWait();
        waveCounter = waveCounter == int.MaxValue - 1 ? 0 : waveCounter + 1;
        var rotation = waveCounter / (wavesPerPlace * rowsForLevel(farmLevel));
        if (rotation != rotationIndex)
        {
            rotationIndex = rotation;
            shuffleStageIds();
        }
        goToPlace(stageIdFor(waveCounter));
    }

    protected override void onBeginWait()
    {
        base.onBeginWait();
        farmLevel = rotationIndex = waveCounter = 0;
    }

    protected override void onBeginRun()
    {
        base.onBeginRun();
        setFarmLevel(Math.Clamp(requestedLevel, 1, maxFarmLevel));
        stateMch.change(ModeStateId.Ready);
    }

    /// <summary>Defeats cost nothing here.</summary>
    protected override bool isFarewell => false;

    /// <summary>False when it is farmed already.</summary>
    bool setFarmLevel(long level)
    {
        if (level == farmLevel) return false;
        farmLevel = Math.Max(1, level);
        waveCounter = rotationIndex = 0;
        shuffleStageIds();
        goToPlace(stageIdFor(waveCounter));
        return true;
    }

    void shuffleStageIds()
    {
        Places.CopyTo(normalStageIds);
        var count = rowsForLevel(farmLevel);
        for (var i = 0; i < count; i++)
        {
            var j = Rand.next(count);
            (normalStageIds[i], normalStageIds[j]) = (normalStageIds[j], normalStageIds[i]);
        }
    }
}
