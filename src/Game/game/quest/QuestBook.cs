using Assets.data.table;
using Assets.game.user;

namespace Assets.game.quest;

public sealed class QuestBookRecord : Data
{
    public QuestBookRecord() => claimCount = declareInt(101);

    /// <summary>Rewards that the player has had.</summary>
    public Saved<int> claimCount { get; }
}

/// <summary>All quests, one for each row of their table.</summary>
public sealed class QuestBook : GameSection
{
    readonly QuestBookRecord record;
    readonly List<Quest> list = [];

    public QuestBook()
    {
        record = createData<QuestBookRecord>();
        foreach (var row in GameTableRegistry.Inst.d130.rows)
        {
            if (create(row.id) is { } quest) list.Add(own(row.id, quest));
            else Log.error(956221075, false, 0, row.id);
        }
        energyWaveQuest = findByKind<EnergyBallHitQuest>();
        monsterKillQuest = findByKind<MonsterKillQuest>();
        bossKillQuest = findByKind<BossKillQuest>();
        specialMonsterQuest = findByKind<SpecialMonsterQuest>();
    }

    /// <summary>The last reward of a quest was claimed.</summary>
    public event Action<Quest>? eventQuestCompleted;

    public IReadOnlyList<Quest> quests => list;

    public int claimCount => record.claimCount.value;

    // Quests that the battle reports to.
    public EnergyBallHitQuest? energyWaveQuest { get; }
    public MonsterKillQuest? monsterKillQuest { get; }
    public BossKillQuest? bossKillQuest { get; }
    public SpecialMonsterQuest? specialMonsterQuest { get; }

    public TQuest? findByKind<TQuest>() where TQuest : Quest =>
        list.Find(static quest => quest.GetType() == typeof(TQuest)) as TQuest;

    internal void onQuestClaimed(Quest quest)
    {
        record.claimCount.value = RateMath.addCapped(record.claimCount.value, 1);
        if (quest.isComplete) eventQuestCompleted?.Invoke(quest);
    }

    static Quest? create(int id) => id switch
    {
        1 => new AdRewardQuest(id),
        2 => new DailyRewardQuest(id),
        3 => new ArcheryLevelQuest(id),
        10 => new EnergyBallHitQuest(id),
        101 => new MonsterKillQuest(id),
        102 => new BossKillQuest(id),
        201 => new StageProgressQuest(id),
        301 => new GoldEarnedQuest(id),
        303 => new SoulGainQuest(id),
        401 => new PopulationQuest(id),
        402 => new TownInfluenceQuest(id),
        501 => new ReincarnationCountQuest(id),
        10001 => new BowImproveQuest(id),
        10002 => new BowEvolveQuest(id),
        11001 => new ArrowLevelUpQuest(id),
        11002 => new ArrowEnchantQuest(id),
        11003 => new ArrowLegendaryQuest(id),
        20101 => new CompanionReincarnationQuest(id, 101),
        20102 => new CompanionReincarnationQuest(id, 201),
        20103 => new CompanionReincarnationQuest(id, 301),
        20104 => new CompanionReincarnationQuest(id, 401),
        900001 => new SpecialMonsterQuest(id),
        900002 => new RouletteDungeonQuest(id),
        _ => null,
    };
}
