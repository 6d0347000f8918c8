using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.skill_win;

/// <summary>One of the window's lists.</summary>
public abstract class SkillList<TElement> : ElementList<TElement> where TElement : ElementBhv
{
    const float right = 758;

    /// <summary>The list and its scroll bar, from here to the sheet's right edge.</summary>
    protected SkillList(string name, float left) : base(Style.list(new(left, 97, right - left, 358), start: new((right - left) / 2, 166))) =>
        new Node(name) { Children = [Style.hollow(new(left, 96, right - left, 360)), View, Style.scrollbar(View, new(right + 4, 96, 10, 360))] }.add(this);

    protected override Vector2 first => new(0, 100);

    protected override Vector2 pitch => new(0, -130);
}
