using Assets.game.user;
using Assets.Lib.text;
using Assets.S.play.ctrl;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.town_win;

/// <summary>Taxes, defence and souls of the town, under its people and its influence.</summary>
public sealed class Bhv : TabbedWindow
{
    static readonly Clip collectTax = new Clip("collectTax", 0.4f)
        .at("TaxIncomePage/Showcase/Icon").scale([(0, 1), (0.1f, 1.12f, Ease.Out), (0.4f, 1, Ease.InOut)]).y([(0, 0), (0.1f, 10, Ease.Out), (0.4f, 0, Ease.OutBack)]);

    public required TapBhv TabTaxIncome { get; init; }
    public required TapBhv TabTownDefense { get; init; }
    public required TapBhv TabReincar { get; init; }

    public required NoticeIcon TabTaxIncomeNoticeIcon { get; init; }
    public required NoticeIcon TabReincarNoticeIcon { get; init; }

    public required tax_income_page.Bhv TaxIncomePage { get; init; }
    public required town_defense_page.Bhv TownDefensePage { get; init; }
    public required reincar_page.Bhv ReincarPage { get; init; }

    public required FormatLabel PopulationText { get; init; }
    public required FormatLabel InfluenceText { get; init; }

    public bool isTaxIncomePage => currentPage == TaxIncomePage;

    public bool isTownDefensePage => currentPage == TownDefensePage;

    public bool isReincarPage => currentPage == ReincarPage;

    internal static TownSection town => UserDataHolder.current!.town;

    /// <summary>None while the window is shown alone.</summary>
    internal static NoticeCtrl? notices => PlayBhv.Inst?.NoticeCtrl;

    protected override (TapBhv, UiBhv)[] pages =>
        [(TabTaxIncome, TaxIncomePage), (TabTownDefense, TownDefensePage), (TabReincar, ReincarPage)];

    BigIntShortValue population => field ??= new(new FormatLabelCore(PopulationText, "c"));
    BigIntShortValue maxPopulation => field ??= new(new FormatLabelCore(PopulationText, "m"));
    LongValue influence => field ??= new(new FormatLabelCore(InfluenceText, "v"));

    [Template("play/window/town_win")]
    static Node layout()
    {
        TapBhv taxes, defense, souls;
        NoticeIcon canCollect, canReincarnate;
        Label people, influence;
        tax_income_page.Bhv taxPage;
        town_defense_page.Bhv defensePage;
        reincar_page.Bhv soulPage;
        var window = WindowFrame.large(("ui.town", 1001, "Town"), hasTabs: true, [collectTax],
            taxes = TapBhv.tab(("ui.town", 101, "Taxes"), 0, canCollect = NoticeIcon.badge(null, 84, 0)),
            defense = TapBhv.tab(("ui.town", 102, "Defence"), 1),
            souls = TapBhv.tab(("ui.town", 103, "Souls"), 2, canReincarnate = NoticeIcon.badge(null, 84, 0)),
            Style.sheet(new(16, 88, 768, 376)),
            Style.hollow(new(32, 104, 364, 44), Style.icon("people", 28, 22, 34), people = Style.title(("ui.town", 1101, "People {c} / {m}"), 54, 22, 16, width: 300)),
            Style.hollow(new(404, 104, 364, 44), Style.icon("town", 28, 22, 34), influence = Style.title(("ui.town", 1111, "Influence {v}"), 54, 22, 16, width: 300)),
            taxPage = tax_income_page.Bhv.layout(),
            defensePage = town_defense_page.Bhv.layout(),
            soulPage = reincar_page.Bhv.layout());
        window.add(new Bhv
        {
            TabTaxIncome = taxes, TabTownDefense = defense, TabReincar = souls,
            TabTaxIncomeNoticeIcon = canCollect, TabReincarNoticeIcon = canReincarnate,
            TaxIncomePage = taxPage, TownDefensePage = defensePage, ReincarPage = soulPage,
            PopulationText = people.format(), InfluenceText = influence.format(),
        });
        return window;
    }

    /// <summary>A page: its picture on the left, beside it what it is about.</summary>
    internal static Node page(string name, string icon, Caption about, params Node[] parts)
    {
        var picture = Style.icon(icon, 128, 142, 184);
        var showcase = Style.showcase(new(32, 164, 256, 284), picture);
        (showcase.Name, picture.Name) = ("Showcase", "Icon");
        return new(name) { Children = [showcase, Style.paragraph(about, new(308, 200, 460, 0), 14, Ink.Soft, step: 22), .. parts] };
    }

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
        if (!UserDataHolder.current!.stage.townDefense.isLocked) PlayBhv.Inst?.HelpTriggerCtrl.trigger(20002);
    }

    void onReincarClicked()
    {
        pageReincar();
        PlayBhv.Inst?.HelpTriggerCtrl.trigger(20003);
    }
}
