using Assets.game.user;
using BuffItem = Assets.S.play.ui.common.buff_item.Bhv;

namespace Assets.S.play.ui.popup.spell_win.buff_page;

/// <summary>The buffs in two columns.</summary>
public sealed class Bhv : UiBhv
{
    List<BuffItem>? elements;

    public required ScrollView View { get; init; }

    internal static Bhv layout()
    {
        var view = Style.list(new(22, 97, 744, 358), start: new(372, 165));
        var root = new Node("BuffPage") { Children = [Style.sheet(new(16, 88, 768, 376)), Style.hollow(new(22, 96, 744, 360)), view, Style.scrollbar(view, new(768, 96, 10, 360))] };
        return root.add(new Bhv { View = view });
    }

    /// <summary>The object of a buff's element, or none.</summary>
    public Node? findElementByID(int id) => buildElements().Find(element => element.BuffObj!.getId() == id)?.Node;

    public void updateAllElementUIs()
    {
        foreach (var element in buildElements()) element.updateUI();
    }

    protected override void onCreate() => buildElements();

    List<BuffItem> buildElements()
    {
        if (elements != null) return elements;
        elements = [.. UserDataHolder.current!.buffs.getBuffs()
            .Where(buff => buff.content.extraRow != null)
            .OrderBy(buff => buff.content.extraRow!.sortOrder)
            .Select(buff => BuffItem.layout().buffObj(buff))];
        for (var i = 0; i < elements.Count; i++)
        {
            View.addChild(elements[i].Node);
            elements[i].Node.LocalPosition = new(i % 2 == 0 ? -190 : 190, 100 - 130 * (i / 2), 0);
        }
        return elements;
    }
}
