using Assets.game.user;
using Assets.Lib.sound;
using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.stage.modes.progress;

/// <summary>The monsters of a stage: five kinds, chosen by the stage's number, one at a time.</summary>
public sealed class ProgressWavePart : SequentialWavePart
{
    const int kinds = 5;

    /// <summary>The first stage whose last monster is a true boss, which always carries souls here.</summary>
    const long firstBossStage = ReincarnationSection.FirstStage;

    public ProgressWavePart() => prepareEntranceJobs(2);

    ProgressMode mode => (ProgressMode)liveOwner;

    protected override void onBeginRun()
    {
        setSeed(unchecked((int)mode.monsterLevel * 1234));
        base.onBeginRun();
        monsterLevel = mode.monsterLevel;
        lastMonsterGrade = mode.progressIndex >= firstBossStage ? MonsterGrade.boss : MonsterGrade.champion;
        setLimit(mode.stageMonsterCount);
        spawnTable.chooseRandom(kinds, rng);
    }

    protected override MonsterObj? createMonster()
    {
        var monster = base.createMonster();
        if (monster is { isSpecial: true }) SoundManager.Inst.playFx(SoundId.BossEnters);
        if (monster is { isBoss: true } && carriesSouls) monster.setSoulDropKind(SoulKind.reincarnation);
        return monster;
    }

    protected override void onFieldEmpty() => spawnFromRight();

    bool carriesSouls => mode.progressIndex == firstBossStage || ProgressMode.record.isSpecialStageRoll;
}
