using Assets.game.local;

namespace Assets.G.ui.system.settings.menu_page;

/// <summary>The first page: a grid of switches and of ways to the other pages.</summary>
public sealed class Bhv : SystemBhv
{
    public required menu.Bhv Menu { get; init; }

    public required Node TermsOfServiceKO { get; init; }

    public static Bhv layout()
    {
        menu.Bhv grid;
        terms_of_service_ko.Bhv terms;
        var page = new Node
        {
            Active = false,
            Children = [grid = menu.Bhv.layout(400, 147), Style.rule(180, 306, 440), terms = terms_of_service_ko.Bhv.layout(new(262, 373, 120, 21))],
        };
        return page.add(new Bhv { Menu = grid, TermsOfServiceKO = terms });
    }

    protected override void onCreate() => TermsOfServiceKO.Active = LanguageMgr.Inst.language == Language.kr;
}
