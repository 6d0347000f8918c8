using Assets.game.user;
using Assets.game.user.companion;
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

/// <summary>
/// Keeps the companions who are on the stage, in formation before the hero, and tells the player of those who have
/// risen by practising alone.
/// </summary>
public sealed class CompanionCtrl
{
    const int cantEnter = 89744596;

    /// <summary>Of the first companion, and how much nearer to the hero and lower on the ground each next one stands.</summary>
    const float firstOffset = 120, offsetStep = 30, laneStep = 40;

    /// <summary>Between two who are drawn beside each other, and how many units a second they step aside for it.</summary>
    const float elbowRoom = 64, asideSpeed = 80;

    readonly CompanionSection section = UserDataHolder.user.companions;
    readonly List<CompanionObj> list = [];
    readonly Queue<(string Name, long Levels)> notices = [];

    internal CompanionCtrl()
    {
        foreach (var companion in section.getCompanions()) companion.autoLevel.levelsGained += onLevelsGained;
    }

    /// <summary>Somebody's name, and how many levels he has gained by practising alone. Raised when there is room for a notice.</summary>
    public event Action<string, long>? risen;

    /// <summary>In the order of the formation, each once. Walk them by index.</summary>
    public IReadOnlyList<CompanionObj> companions => list;

    /// <summary>How many fight.</summary>
    public int activeCount
    {
        get
        {
            var count = 0;
            foreach (var companion in list)
                if (companion.isRunningAlive) count++;
            return count;
        }
    }

    public bool hasActive => activeCount > 0;

    /// <summary>Lets a companion wait for his entrance, or notes one more who wants him. None when he can't come.</summary>
    public CompanionObj? add(int companionId, CompanionPlace place)
    {
        if ((place & CompanionPlace.all) == 0)
        {
            Log.error(cantEnter, false, 1, (int)place);
            return null;
        }
        if (find(companionId) is not { } companion)
        {
            companion = new();
            if (!companion.build(section.findCompanion(companionId)))
            {
                Log.error(cantEnter, false, 2, companionId);
                return null;
            }
            list.Add(companion);
        }
        companion.call(place);
        return companion;
    }

    public CompanionObj? find(int companionId) => list.find(companionId, static (companion, companionId) => companion.model.getKindId() == companionId);

    /// <summary>True when anybody learned from it.</summary>
    public bool giveExp(long amount)
    {
        var isGained = false;
        foreach (var companion in list) isGained |= companion.giveExp(amount);
        return isGained;
    }

    /// <summary>Nobody leaves at once; who isn't wanted any more does so in his next step.</summary>
    public bool clearFlags(CompanionPlace place)
    {
        if ((place & CompanionPlace.all) == 0) return false;
        foreach (var companion in list) companion.presence.removeReasons(place);
        return true;
    }

    // Without a place all companions are meant.

    public void enterAll(CompanionPlace place)
    {
        foreach (var companion in list)
            if (isMeant(companion, place)) companion.toEnter();
    }

    public void waitAll(CompanionPlace place)
    {
        foreach (var companion in list)
            if (isMeant(companion, place)) companion.toWait();
    }

    /// <summary>One behind the other, those of a dungeon in front.</summary>
    public bool arrange()
    {
        if (list.Count == 0) return false;
        list.Sort(static (a, b) => orderKey(a) - orderKey(b));
        var others = list.Count - 1;
        for (var i = 0; i < list.Count; i++)
        {
            list[i].formation.offset = firstOffset + others * (10 + offsetStep / 2) - offsetStep * i;
            list[i].formation.setTargetLane(others * laneStep / 2 - laneStep * i);
        }
        return true;
    }

    /// <summary>Lets all follow the hero, from their places beside him when they are to stand there at once.</summary>
    public bool placeAtHero(bool snap)
    {
        if (list.Count == 0) return false;
        foreach (var companion in list)
        {
            if (snap) companion.x = PlayBhv.StageBhv.HeroObj.x + companion.formation.offset;
            companion.behaviour.followHero();
        }
        return true;
    }

    public void update(float dt)
    {
        for (var i = 0; i < list.Count; i++) list[i].update(dt);
        removeReleased();
        for (var i = 0; i < list.Count; i++) list[i].aside += Math.Clamp(roomFor(i) - list[i].aside, -asideSpeed * dt, asideSpeed * dt);
        if (notices.Count > 0 && PlayBhv.Notices is { isWorking: false })
        {
            var (name, levels) = notices.Dequeue();
            risen?.Invoke(name, levels);
        }
        section.tickAutoLevel();
    }

    /// <summary>The saved companions outlive the stage.</summary>
    internal void detach()
    {
        foreach (var companion in section.getCompanions()) companion.autoLevel.levelsGained -= onLevelsGained;
    }

    static bool isMeant(CompanionObj companion, CompanionPlace place) => place == CompanionPlace.none || companion.presence.hasAnyReason(place);

    static int orderKey(CompanionObj companion) => companion.formation.slot
        + (companion.presence.hasAnyReason(CompanionPlace.dungeonPlaced) ? 1 : companion.presence.hasAnyReason(CompanionPlace.summonPlaced) ? 101 : 0);

    /// <summary>Two may fight from one place, which would look like one body with two hats: there the formation says who is drawn in front.</summary>
    float roomFor(int i)
    {
        var aside = 0f;
        for (var k = 0; k < list.Count; k++)
        {
            var (way, distance) = (list[i].x - list[k].x, list[i].distanceX(list[k]));
            if (k != i && !list[k].isWait && distance < elbowRoom) aside += (elbowRoom - distance) / 2 * (distance < 5 ? Math.Sign(k - i) : MathF.Sign(way));
        }
        return aside;
    }

    void removeReleased()
    {
        var count = list.Count;
        for (var i = 0; i < list.Count;)
        {
            if (list[i] is not { isWait: true, presence.hasNoReason: true } released)
            {
                i++;
                continue;
            }
            list.RemoveAt(i);
            released.toDestroy();
        }
        if (list.Count < count) arrange();
    }

    void onLevelsGained(Companion companion, long levels) => notices.Enqueue((companion.info.textRow?.name ?? "", levels));
}
