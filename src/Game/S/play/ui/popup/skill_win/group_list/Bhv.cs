namespace Assets.S.play.ui.popup.skill_win.group_list;

/// <summary>Numbered buttons with a picture, one for each group of skills. A single group needs none.</summary>
public sealed class Bhv : UiBhv
{
    int groupCountValue;
    int currentGroupIndex;

    /// <summary>Hears of the group that was picked, from 0 on.</summary>
    public event Action<int>? eventUpdateCurrentGroup;

    internal Bhv(IEnumerable<string> icons)
    {
        Elements = [.. icons.Select((icon, place) => new element.Bhv(place, icon))];
        new Node("GroupList") { Children = [.. Elements] }.add(this);
    }

    public element.Bhv[] Elements { get; }

    public Bhv groupCount(int count)
    {
        if (count < 0 || count == groupCountValue) return this;
        groupCountValue = count;
        currentGroupIndex = Math.Max(0, Math.Min(currentGroupIndex, count - 1));
        if (isShown) updateUI();
        return this;
    }

    public Bhv currentGroup(int index)
    {
        if (index == currentGroupIndex || index < 0 || index >= groupCountValue) return this;
        currentGroupIndex = index;
        eventUpdateCurrentGroup?.Invoke(index);
        if (isShown) updateUI();
        return this;
    }

    public override void updateUI()
    {
        for (var i = 0; i < Elements.Length; i++)
        {
            var element = Elements[i];
            element.visible(groupCountValue > 1 && i < groupCountValue);
            if (i == currentGroupIndex) element.focused();
            else element.idle();
        }
    }

    protected override void onCreate()
    {
        for (var i = 0; i < Elements.Length; i++) Elements[i].index(i).onClick(picked => currentGroup(picked));
    }
}
