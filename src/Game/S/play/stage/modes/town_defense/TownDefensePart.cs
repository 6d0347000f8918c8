using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.stage.modes.town_defense;

/// <summary>Six squads of five walk against the town, each behind it the stronger fifth.</summary>
public sealed class TownDefensePart : SquadSpawnPart
{
    const int attackers = 30, kinds = 5;

    /// <summary>Up to here nobody has a shield, and the kinds grow with the town.</summary>
    const long lastEasyLevel = 25;

    long monsterLevel;

    TownDefenseMode mode => (TownDefenseMode)liveOwner;

    /// <summary>After the part went to rest.</summary>
    public void prepareWave()
    {
        monsterLevel = mode.monsterLevel;
        setSeed(unchecked((int)monsterLevel * 1234));
        setLimit(attackers);
        spawnTable.beginFill().addWaveMonsters(mode.stageDef!.secondList ?? []).endFill();
        if (monsterLevel <= lastEasyLevel) spawnTable.chooseByTier(unchecked((int)mode.defenseLevel), kinds, static entry => !entry.hasDefense);
        else spawnTable.chooseRandom(kinds, rng);
        spawnTable.preloadChosen();
    }

    protected override void onBeginWait()
    {
        base.onBeginWait();
        monsterLevel = 0;
        spawnTable.clear();
    }

    protected override MonsterObj? createMonster()
    {
        if (spawnTable.pickAny(rng) is not { } entry) return null;
        var kind = !isSquadLeader && rollRareKind() ? MonsterId.GoldThief : entry.monsterId;
        var monster = PlayBhv.StageBhv.MonsterCtrl.createDefense(kind);
        monster?.setup(isSquadLeader ? MonsterGrade.champion : MonsterGrade.normal, monsterLevel);
        monster?.clearSoulDropKind();
        return monster;
    }
}
