using Assets.game.hero;

namespace Assets.S.play.ui.popup.skill_win.skill_page;

/// <summary>The skills in their groups, one group at a time.</summary>
public sealed class Bhv : UiBhv
{
    /// <summary>Of the groups in the table: the hero and the bow, gold and souls, monsters, the town.</summary>
    internal static readonly string[] Icons = ["bow", "gold", "boss", "town"];

    internal Bhv()
    {
        Groups = [.. Enumerable.Range(0, Icons.Length).Select(index => new group.Bhv(index))];
        new Node("SkillPage") { Children = [.. Groups] }.add(this);
    }

    public group.Bhv[] Groups { get; }

    public int GroupCount => Groups.Length;

    /// <summary>-1 until the groups are built.</summary>
    public int CurrentGroupIdx { get; private set; } = -1;

    public group.Bhv? CurrentGroup => CurrentGroupIdx < 0 ? null : Groups[CurrentGroupIdx];

    public void updateCurrentGroup(int index)
    {
        if (index < 0 || index >= GroupCount) return;
        CurrentGroupIdx = index;
        updateUI();
    }

    /// <summary>Shows the skill's group, and in it the skill.</summary>
    public void scrollToElement(Skill? skill)
    {
        if (skill == null) return;
        buildGroups();
        if (Array.FindIndex(Groups, group => group.containElement(skill)) is not (>= 0 and var index)) return;
        updateCurrentGroup(index);
        Node.findAbove<SkillWin>()?.updateGroupList();
        Groups[index].scrollToElement(skill);
    }

    public void updateAllElementUIs()
    {
        buildGroups();
        foreach (var group in Groups) group.updateAllElementUIs();
    }

    public void resetScrollPos()
    {
        buildGroups();
        foreach (var group in Groups) group.resetScrollPos();
    }

    public override void updateUI()
    {
        for (var i = 0; i < Groups.Length; i++)
        {
            if (i == CurrentGroupIdx) Groups[i].show();
            else Groups[i].hide();
        }
    }

    protected override void onCreate() => buildGroups();

    void buildGroups()
    {
        if (CurrentGroupIdx >= 0) return;
        foreach (var group in Groups) group.buildElements();
        updateCurrentGroup(0);
    }
}
