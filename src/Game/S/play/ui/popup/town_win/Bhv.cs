using Assets.game.user;
using Assets.Lib.text;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.town_win;

/// <summary>Taxes, defence and souls of the town, under its people and its influence.</summary>
public sealed class Bhv : TabbedWindow
{
    static readonly Clip collectTax = new Clip("collectTax", 0.4f)
        .at("TaxIncomePage/Cart").scale([(0, 1), (0.1f, 1.12f, Ease.Out), (0.4f, 1, Ease.InOut)]).y([(0, 0), (0.1f, 10, Ease.Out), (0.4f, 0, Ease.OutBack)]);

    const int defenceHelp = 20002, soulsHelp = 20003;

    Bhv()
    {
        WindowFrame.large(("ui.town", 1001, "Town"), hasTabs: true, [collectTax],
            TabTaxIncome = TapBhv.tab(("ui.town", 101, "Taxes"), 0, TabTaxIncomeNoticeIcon = NoticeIcon.badge(null, 84, 0)),
            TabTownDefense = TapBhv.tab(("ui.town", 102, "Defence"), 1),
            TabReincar = TapBhv.tab(("ui.town", 103, "Souls"), 2, TabReincarNoticeIcon = NoticeIcon.badge(Cost.soul, 84, 0)),
            Style.sheet(WindowFrame.Page),
            TaxIncomePage = new tax_income_page.Bhv(),
            TownDefensePage = new town_defense_page.Bhv(),
            ReincarPage = new reincar_page.Bhv(),
            note("people", 104, PopulationText = Style.title(("ui.town", 1101, "People {c} / {m}"), 44, 17, 14, Ink.Bone, width: 130).format()),
            note("town", 142, InfluenceText = Style.title(("ui.town", 1111, "Influence {v}"), 44, 17, 14, Ink.Bone, width: 130).format())).add(this);

        static Widget note(string icon, float y, Node words) => Style.slate(new(588, y, 180, 34), Style.icon(icon, 22, 17, 28), words);
    }

    public TapBhv TabTaxIncome { get; }
    public TapBhv TabTownDefense { get; }
    public TapBhv TabReincar { get; }

    public NoticeIcon TabTaxIncomeNoticeIcon { get; }
    public NoticeIcon TabReincarNoticeIcon { get; }

    public tax_income_page.Bhv TaxIncomePage { get; }
    public town_defense_page.Bhv TownDefensePage { get; }
    public reincar_page.Bhv ReincarPage { get; }

    public FormatLabel PopulationText { get; }
    public FormatLabel InfluenceText { get; }

    public bool isTaxIncomePage => currentPage == TaxIncomePage;

    public bool isTownDefensePage => currentPage == TownDefensePage;

    public bool isReincarPage => currentPage == ReincarPage;

    internal static TownSection town => UserDataHolder.user.town;

    protected override (TapBhv, UiBhv)[] pages =>
        [(TabTaxIncome, TaxIncomePage), (TabTownDefense, TownDefensePage), (TabReincar, ReincarPage)];

    BigIntShortValue population => field ??= PopulationText.amount("c");
    BigIntShortValue maxPopulation => field ??= PopulationText.amount("m");
    LongValue influence => field ??= InfluenceText.number("v");

    [Template("play/window/town_win")]
    static Node layout() => new Bhv();

    public Bhv pageTaxIncome() => showPage(this, TaxIncomePage);

    public Bhv pageTownDefense() => showPage(this, TownDefensePage);

    public Bhv pageReincar() => showPage(this, ReincarPage);

    public override void updateUI()
    {
        population.set(town.population);
        maxPopulation.set(town.maxPopulation);
        PopulationText.updateUI();
        influence.set(town.influence);
        InfluenceText.updateUI();
    }

    protected override void onCreate()
    {
        base.onCreate();
        this.updateUIOnUpdate(true);
        TabTownDefense.onClick(onTownDefenseClicked);
        TabReincar.onClick(onReincarClicked);
    }

    void onTownDefenseClicked()
    {
        pageTownDefense();
        if (!UserDataHolder.user.stage.townDefense.isLocked) PlayBhv.Inst?.HelpTriggerCtrl.trigger(defenceHelp);
    }

    void onReincarClicked()
    {
        pageReincar();
        PlayBhv.Inst?.HelpTriggerCtrl.trigger(soulsHelp);
    }
}
