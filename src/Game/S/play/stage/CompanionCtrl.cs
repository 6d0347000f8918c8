using Assets.S.play.stage.actor.unit.companion;

namespace Assets.S.play.stage;

/// <summary>Who wants a companion on the stage.</summary>
[Flags]
public enum CompanionPlace
{
    none,
    dungeonPlaced = 1,
    summonPlaced = 2,
    all = dungeonPlaced | summonPlaced,
}

/// <summary>Keeps the companions who are on the stage, in formation before the hero.</summary>
public sealed class CompanionCtrl
{
    readonly List<CompanionObj> list = [];

    public IReadOnlyList<CompanionObj> companions => list;

    /// <summary>The one with this id, if it is on the stage.</summary>
    public CompanionObj? find(int companionId) => null;

    /// <summary>None when the companion can't come; nobody can yet.</summary>
    public CompanionObj? add(int companionId, CompanionPlace place) => null;

    public bool clearFlags(CompanionPlace place) => true;

    // Without a place all companions are meant.

    public void enterAll(CompanionPlace place) { }

    public void waitAll(CompanionPlace place) { }

    public bool arrange() => false;

    public bool placeAtHero(bool snap) => false;

    public void update(float dt) { }
}
