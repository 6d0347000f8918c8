using Assets.game.user;
using BuffItem = Assets.S.play.ui.common.buff_item.Bhv;

namespace Assets.S.play.ui.popup.spell_win.buff_page;

/// <summary>The buffs in two columns.</summary>
public sealed class Bhv : UiBhv
{
    List<BuffItem>? elements;

    internal Bhv()
    {
        View = Style.list(new(22, 97, 744, 358), start: new(372, 165));
        new Node("BuffPage") { Children = [Style.sheet(WindowFrame.Page), Style.hollow(new(22, 96, 744, 360)), View, Style.scrollbar(View, new(768, 96, 10, 360))] }.add(this);
    }

    public ScrollView View { get; }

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
        elements = [.. UserDataHolder.user.buffs.getBuffs()
            .Where(buff => buff.content.extraRow != null)
            .OrderBy(buff => buff.content.extraRow!.sortOrder)
            .Select(buff => new BuffItem().buffObj(buff))];
        for (var i = 0; i < elements.Count; i++)
        {
            View.addChild(elements[i].Node);
            elements[i].Node.LocalPosition = new(i % 2 == 0 ? -190 : 190, 100 - 130 * (i / 2), 0);
        }
        return elements;
    }
}
