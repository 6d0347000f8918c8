using Assets.data.table;
using Assets.game.user;

namespace Assets.game.hero;

/// <summary>The hero's skills, one for each row of their table.</summary>
public sealed class SkillBook : GameSection
{
    readonly List<Skill> list = [];

    public SkillBook()
    {
        foreach (var row in GameTableRegistry.Inst.d030.rows)
        {
            if (create(row.id) is { } skill) list.Add(own(row.id, skill));
            else Log.error(737367659, false, 0, row.id);
        }
    }

    /// <summary>In the order in which they are shown.</summary>
    public IReadOnlyList<Skill> skills => list;

    public HeroSection? heroSection => parent as HeroSection;

    public Skill? find(int id) => list.find(id, static (skill, id) => skill.id == id);

    public TSkill? findKind<TSkill>() where TSkill : Skill => list.Find(skill => skill.GetType() == typeof(TSkill)) as TSkill;

    public void refreshAll()
    {
        foreach (var skill in list) skill.refresh();
    }

    protected override void onStart()
    {
        base.onStart();
        list.sortBy(skill => skill.row.boundRow.sortOrder);
    }

    static Skill? create(int id) => id switch
    {
        101 => new BowAttackSkill(id),
        201 => new GoldGainSkill(id),
        401 => new TownSkill(id),
        501 => new PenetrationSkill(id),
        601 => new SkillKind601(id),
        701 => new MonsterHealthSkill(id),
        801 => new MonsterAttackSkill(id),
        901 => new StatusEffectTimeSkill(id),
        911 => new SkillKind911(id),
        912 => new MonsterCastTimeSkill(id),
        913 => new SkillKind913(id),
        914 => new CastInterruptGoldSkill(id),
        1001 => new SpecialMonsterSkill(id),
        1101 => new RewardMultiplySkill(id),
        1201 => new SkillKind1201(id),
        1301 => new SkillKind1301(id),
        1501 => new ImproveChanceSkill(id),
        1502 => new SkillKind1502(id),
        1601 => new TaxIntervalSkill(id),
        1602 => new SkillKind1602(id),
        1701 => new SkillKind1701(id),
        2001 => new SkillKind2001(id),
        2011 => new BowEvolutionSkill(id),
        2021 => new StepValueSkill(id),
        3001 => new SkillKind3001(id),
        _ => null,
    };
}
