using Assets.Framework.res;
using Assets.game.tables;

namespace Assets.S.play.stage.modes;

public enum SpawnCategory
{
    all,
    /// <summary>Without a shield.</summary>
    general,
    has_defense,
}

/// <summary>A monster that may come.</summary>
public sealed record SpawnEntry(int tier, int monsterId, bool hasDefense, int weight, string resourceName);

/// <summary>
/// The monsters of a place. When a wave begins some of them are chosen, and each monster that comes is picked from
/// the chosen ones.
/// </summary>
public sealed class SpawnTable
{
    readonly List<SpawnEntry> candidates = [];
    readonly List<SpawnEntry>[] chosen = [[], [], []];
    int totalWeight;
    bool isOpen;

    public IReadOnlyList<SpawnEntry> this[SpawnCategory category] => chosen[(int)category];

    public SpawnTable clear()
    {
        isOpen = false;
        clearChosen();
        candidates.Clear();
        return this;
    }

    public SpawnTable clearChosen()
    {
        totalWeight = 0;
        foreach (var list in chosen) list.Clear();
        return this;
    }

    public SpawnTable beginFill()
    {
        clear();
        isOpen = true;
        return this;
    }

    public SpawnTable endFill()
    {
        isOpen = false;
        return this;
    }

    /// <summary>Monsters that come one after another. Only while the table is being filled.</summary>
    public SpawnTable addStageMonsters(IEnumerable<FirstGroupEntry> entries) =>
        add(entries, static monster => (monster.spawnParamRow?.tier ?? 0, monster.spawnParamRow?.defense ?? 0));

    /// <summary>Monsters that come in crowds. Only while the table is being filled.</summary>
    public SpawnTable addWaveMonsters(IEnumerable<SecondGroupEntry> entries) =>
        add(entries, static monster => (monster.paramRow?.tier ?? 0, monster.paramRow?.defense ?? 0));

    public void choose(SpawnEntry entry)
    {
        chosen[(int)SpawnCategory.all].Add(entry);
        chosen[(int)(entry.hasDefense ? SpawnCategory.has_defense : SpawnCategory.general)].Add(entry);
    }

    /// <summary>Chooses so many different ones. The same seed always chooses the same.</summary>
    public bool chooseRandom(int count, RandomSource random, Predicate<SpawnEntry>? filter = null)
    {
        if (count < 1) return false;
        clearChosen();
        if (count >= candidates.Count)
        {
            candidates.ForEach(choose);
            return true;
        }
        candidates.Sort(compareEntries);
        for (var left = candidates.Count; left > 0 && count > 0; left--)
        {
            var i = random.next(0, left);
            if (filter?.Invoke(candidates[i]) ?? true)
            {
                choose(candidates[i]);
                count--;
            }
            // What was drawn goes behind those that are left.
            (candidates[i], candidates[left - 1]) = (candidates[left - 1], candidates[i]);
        }
        return true;
    }

    /// <summary>Chooses the lowest tiers from <paramref name="minTier"/> on; when there are too few, again from the lowest of all.</summary>
    public bool chooseByTier(int minTier, int count, Predicate<SpawnEntry>? filter = null)
    {
        if (minTier < 0 || count < 1) return false;
        clearChosen();
        candidates.Sort(compareEntries);
        foreach (var least in (ReadOnlySpan<int>)[minTier, int.MinValue])
        {
            foreach (var entry in candidates)
            {
                if (count < 1) return true;
                if (entry.tier < least || filter?.Invoke(entry) == false) continue;
                choose(entry);
                count--;
            }
        }
        return true;
    }

    /// <summary>For picks by weight.</summary>
    public bool chooseAll()
    {
        clearChosen();
        foreach (var entry in candidates)
        {
            choose(entry);
            totalWeight += entry.weight;
        }
        return true;
    }

    /// <summary>None when nothing of this sort was chosen.</summary>
    public SpawnEntry? pickUniform(SpawnCategory category, RandomSource random) =>
        this[category] is { Count: > 0 } list ? list[random.next(0, list.Count)] : null;

    /// <summary>Where all have a shield, one of those comes.</summary>
    public SpawnEntry? pickGeneral(RandomSource random) => pickUniform(SpawnCategory.general, random) ?? pickAny(random);

    public SpawnEntry? pickAny(RandomSource random) => pickUniform(SpawnCategory.all, random);

    /// <summary>After <see cref="chooseAll"/>.</summary>
    public SpawnEntry? pickWeighted(SpawnCategory category, RandomSource random)
    {
        var at = random.next(0, totalWeight);
        foreach (var entry in this[category])
            if ((at -= entry.weight) < 0) return entry;
        return null;
    }

    public SpawnEntry? pickWeightedAny(RandomSource random) => pickWeighted(SpawnCategory.all, random);

    public void preloadCandidates() => preload(candidates);

    public void preloadChosen() => preload(this[SpawnCategory.all]);

    /// <summary>By tier, then by id.</summary>
    public static int compareEntries(SpawnEntry x, SpawnEntry y) =>
        x.tier == y.tier ? x.monsterId - y.monsterId : (x.tier - y.tier) * 100;

    static void preload(IReadOnlyList<SpawnEntry> entries)
    {
        foreach (var entry in entries) NamedResCache<MonsterSprDefine>.get(entry.resourceName);
    }

    SpawnTable add(IEnumerable<GroupEntry> entries, Func<MonsterRowHandle, (int tier, int defense)> read)
    {
        if (!isOpen) return this;
        foreach (var entry in entries)
        {
            if (entry.monster is not { isValid: true } monster) continue;
            var (tier, defense) = read(monster);
            candidates.Add(new(tier, entry.row!.monsterId, defense > 0, entry.row.weight, monster.modelName!));
        }
        return this;
    }
}
