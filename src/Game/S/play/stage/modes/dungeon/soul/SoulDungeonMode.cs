/*
 * Sets up the soul dungeon on top of the long-dungeon base: one monster part, four states and the
 * hooks by which the base steers them. Choosing a place builds its second monster list, which the
 * ready state preloads before the common build. The part asks the mode through rollSoul whether a
 * boss carries souls.
 */
using Assets.game.stage;
using Assets.game.tables;

namespace Assets.S.play.stage.modes.dungeon.soul;

/// <summary>The way down into the hollow, where lanterns carry souls that go straight to the player.</summary>
public sealed class SoulDungeonMode : LongDungeonMode
{
    /// <summary>The way to the next floor.</summary>
    const int nextFloor = 23;

    /// <summary>
    /// Created on first use with a seed drawn from Rand, then kept, so later rolls continue one
    /// sequence instead of starting over.
    /// </summary>
    RandomSource soulRandom => field ??= new((ulong)Rand.rangeLong(0, long.MaxValue));

    public SoulDungeonMode(Director director) : base(BasementDungeonSection.Id, director)
    {
        part = addPart<SoulDungeonPart>();
        addState<SoulDungeonReadyState>(ModeStateId.Ready);
        addState<SoulDungeonBattleState>(ModeStateId.Battle);
        addState<SoulDungeonNextFloorState>(nextFloor);
        addState<SoulDungeonDefeatState>(ModeStateId.Defeat);
    }

    public SoulDungeonPart part { get; }

    internal override int nextFloorState => nextFloor;

    internal override bool isFloorCleared => part.isFinished;

    /// <summary>A boss carries souls.</summary>
    public bool rollSoul() => soulRandom.next(1000) < dungeonObj.root.hero.statsView.stageRollChance.secondary;

    protected override void prepareParts()
    {
        part.toWait();
        part.prepare();
    }

    internal override void runParts() => part.toRun();

    protected override void onPlaceChosen(MonsterGroupRowHandle place) => place.buildSecondList();
}

public sealed class SoulDungeonReadyState : LongDungeonReadyState<SoulDungeonMode>
{
    protected override void build()
    {
        // Relies on onPlaceChosen having built secondList for the current place.
        preload(mode.stageDef!.secondList);
        base.build();
    }
}

public sealed class SoulDungeonBattleState : LongDungeonBattleState<SoulDungeonMode>;

public sealed class SoulDungeonNextFloorState : LongDungeonNextState<SoulDungeonMode>;

public sealed class SoulDungeonDefeatState : DefeatState<SoulDungeonMode>;
