/*
 * Creates the monsters of a soul floor one per call, choosing kind and grade by the place in the
 * squad and on the floor.
 */
using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.stage.modes.dungeon.soul;

/// <summary>Lanterns in squads. The fifth is a boss, who may carry souls; the last of the floor always does.</summary>
public sealed class SoulDungeonPart : DungeonSquadPart
{
    SoulDungeonMode mode => (SoulDungeonMode)liveOwner;

    protected override MonsterObj? createMonster()
    {
        var monsters = PlayBhv.StageBhv.MonsterCtrl;
        // With a limit of 30, this branch is taken from a spawnCount of 29 on, and comes before
        // any squad rule.
        if (spawnCount >= spawnLimit - 1)
        {
            var last = monsters.createDefense(MonsterId.HollowBearer);
            if (last == null) return null;
            last.setup(MonsterGrade.final_boss, level);
            last.setSoulDropKind(SoulKind.wallet);
            showFall(last);
            return last;
        }
        // A leader skips the rare roll, so a boss can't turn into a thief.
        var kind = !isSquadLeader && rollRareKind() ? MonsterId.GoldThief : MonsterId.HollowLantern;
        var monster = monsters.createDefense(kind);
        monster?.setup(isSquadLeader ? MonsterGrade.boss : MonsterGrade.normal, level);
        if (isSquadLeader && mode.rollSoul()) monster?.setSoulDropKind(SoulKind.wallet);
        return monster;
    }
}
