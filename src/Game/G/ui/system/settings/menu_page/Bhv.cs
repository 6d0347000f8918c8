using Assets.data.table;
using Assets.game.local;

namespace Assets.G.ui.system.settings.menu_page;

/// <summary>The first page: a grid of switches and of ways to the other pages.</summary>
public sealed class Bhv : SystemBhv
{
    internal Bhv()
    {
        new Node
        {
            Active = false,
            Children = [Menu = new menu.Bhv(400, 147), Style.rule(180, 306, 440), TermsOfServiceKO = new terms_of_service_ko.Bhv(new(270, 373, 120, 21))],
        }.add(this);
    }

    public menu.Bhv Menu { get; }

    public Node TermsOfServiceKO { get; }

    protected override void onCreate() => TermsOfServiceKO.Active = LanguageMgr.Inst.language == Language.kr;
}
