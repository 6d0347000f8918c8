using Assets.data.table;
using Assets.game.hero;
using Assets.game.user;

namespace Assets.game.archery;

/// <summary>What the hero can learn about shooting, one skill for each row of their table.</summary>
public sealed class ArcherySkillList : GameSection
{
    readonly List<ArcherySkill> list = [];

    public ArcherySkillList()
    {
        foreach (var row in GameTableRegistry.Inst.d070.rows)
        {
            if (create(row.id) is { } skill) list.Add(own(row.id, skill));
            else Log.error(655242093, false, 0, row.id);
        }
    }

    /// <summary>The player bought levels: with their number.</summary>
    public event Action<ArcherySkill, long>? skillLevelGained;

    /// <summary>In the order in which they are shown: the cheapest first.</summary>
    public IReadOnlyList<ArcherySkill> skills => list;

    public HeroSection? heroSection => parent as HeroSection;

    public ArcherySkill? findById(int id) => list.find(id, static (skill, id) => skill.skillId == id);

    public void refreshAll()
    {
        foreach (var skill in list) skill.refreshStats();
    }

    internal void raiseLevelGained(ArcherySkill skill, long gained) => skillLevelGained?.Invoke(skill, gained);

    protected override void onStart()
    {
        base.onStart();
        list.sortBy(skill => skill.info.boundRow.learnCost);
    }

    static ArcherySkill? create(int id) => id switch
    {
        1 => new CritChanceSkill(id),
        2 => new BypassChanceSkill(id),
        3 => new IntervalSkipSkill(id),
        4 => new AttackSpeedSkill(id),
        5 => new GoldGainSkill(id),
        _ => null,
    };
}
