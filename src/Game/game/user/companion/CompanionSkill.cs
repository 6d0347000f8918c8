using Assets.data.user;
using Assets.game.tables;
using Assets.Lib.observable;

namespace Assets.game.user.companion;

/// <summary>
/// How a skill runs. Without a casting time it acts at once, without charges its uses aren't counted. In milliseconds.
/// </summary>
public sealed record SkillTiming(long Casting = 0, int Charges = 1, long Cool = 0, bool IsEndless = false);

/// <summary>An ability of a companion, with the numbers by which it runs in battle. They follow the companion's level.</summary>
public abstract class CompanionSkill : GameSection
{
    readonly SkillTiming timing;
    readonly LevelText texts;

    protected CompanionSkill(int id, SkillTiming timing)
    {
        this.timing = timing;
        this.id = id;
        info = new(id);
        texts = new(info.textRow?.desc, fillText);
        stats = new(this);
    }

    public int id { get; }

    public CompanionSkillRowHandle info { get; }

    /// <summary>It never ends by itself.</summary>
    public bool isEndless => timing.IsEndless;

    public ReactValue<long> castingTime { get; private set; } = null!;

    /// <summary>From the cast to the end; 0 when it ends as soon as it has acted.</summary>
    public ReactValue<long> activeTime { get; private set; } = null!;

    public ReactValue<int> maxCharges { get; private set; } = null!;

    /// <summary>From one charge to the next.</summary>
    public ReactValue<long> coolTime { get; private set; } = null!;

    public string getDescription() => texts.current;

    /// <summary>With what the companion's next level adds.</summary>
    public string getPreviewDescription() => texts.next;

    public Companion getCompanion() => ((CompanionSkillList)parent!).getCompanion();

    protected StatCtrl<CompanionSkill> stats { get; }

    public void refreshDescription() => texts.refresh(false, getCompanion().isMaxLevel);

    public void notifySkillChanged() => stats.refresh();

    internal void onCompanionLevelChanged()
    {
        stats.refresh();
        refreshDescription();
    }

    /// <summary>Makes the skill's own numbers.</summary>
    protected abstract void buildStats();

    protected abstract void fillText(LevelText text);

    protected override void onBuild()
    {
        base.onBuild();
        castingTime = stats.addLong(() => timing.Casting);
        activeTime = stats.addLong(() => 0);
        maxCharges = stats.addInt(() => timing.Charges);
        coolTime = stats.addLong(() => timing.Cool);
        buildStats();
        stats.eventNodeChanged += _ => refreshDescription();
    }

    protected override void onStart()
    {
        base.onStart();
        refreshDescription();
    }

    protected override void onLoadedChildren()
    {
        base.onLoadedChildren();
        refreshDescription();
    }
}

/// <summary>The skills of one companion.</summary>
public sealed class CompanionSkillList : GameSection
{
    readonly List<CompanionSkill> skills = [];

    public Companion getCompanion() => (Companion)parent!;

    public IReadOnlyList<CompanionSkill> getSkills() => skills;

    /// <summary>As <see cref="CompanionTraitList.register"/>.</summary>
    public CompanionSkillList registerSkill(CompanionSkill skill)
    {
        if (!isNew || hasChild(skill.id)) return this;
        if (skill.info.row == null) addLegacyKey(skill.id);
        else skills.Add(own(skill.id, skill));
        return this;
    }

    public T? findSkill<T>() where T : CompanionSkill => skills.Find(static skill => skill is T) as T;

    public CompanionSkill? findSkillById(int id) => skills.find(id, static (skill, id) => skill.id == id);

    public void refreshSkills()
    {
        foreach (var skill in skills) skill.notifySkillChanged();
    }

    public void onCompanionLevelChanged()
    {
        foreach (var skill in skills) skill.onCompanionLevelChanged();
    }
}
