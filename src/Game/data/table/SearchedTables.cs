namespace Assets.data.table;

public sealed class BowLevelTable(string resPath) : NamedTable<BowLevelRow>(resPath)
{
    /// <summary>0 for an empty table.</summary>
    public int highestLevel => rows.Length == 0 ? 0 : rows.Max(row => row.level);

    public BowLevelRow? findByLevel(int level) => rows.FirstOrDefault(row => row.level == level);
}

public sealed class LeaderboardTable(string resPath) : NamedTable<LeaderboardRow>(resPath)
{
    public LeaderboardRow? findByPlatformId(string platformId) => rows.FirstOrDefault(row => row.platformId == platformId);
}

public sealed class ProductCodeTable(string resPath) : NamedTable<ProductCodeRow>(resPath)
{
    public ProductCodeRow? findByCode(string code) => rows.FirstOrDefault(row => row.code == code);
}
