using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.skill_win;

/// <summary>One of the window's lists.</summary>
public abstract class SkillList<TElement> : ElementList<TElement> where TElement : ElementBhv
{
    protected override Vector2 first => new(0, 100);

    protected override Vector2 pitch => new(0, -130);

    /// <summary>The list and its scroll bar, from here to the sheet's right edge.</summary>
    protected static Node frame(string name, float left, out ScrollView view)
    {
        const float right = 758;
        var width = right - left;
        view = Style.list(new(left, 97, width, 358), start: new(width / 2, 166));
        return new(name) { Children = [Style.hollow(new(left, 96, width, 360)), view, Style.scrollbar(view, new(right + 4, 96, 10, 360))] };
    }
}
