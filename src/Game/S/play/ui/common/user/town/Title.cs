using Assets.game.user;
using Assets.Lib.text;

namespace Assets.S.play.ui.common.user.town;

/// <summary>What the town calls itself, which depends on how many live there.</summary>
public sealed class Title : Component, IEnable, IFrame
{
    int shown;

    public override Phase Phase => Phase.Widget;

    public void updateTitle()
    {
        var people = UserDataHolder.user.town.population;
        var row = people <= 100 ? 1 : people < 250 ? 2 : people < 500 ? 3 : people < 1000 ? 4 : 5;
        if (row == shown) return;
        shown = row;
        ((Label)Node).Text = TextTableHook.Inst.lookup("ui.town", row) ?? "";
    }

    void IEnable.enable() => updateTitle();

    void IFrame.frame(float dt) => updateTitle();
}
