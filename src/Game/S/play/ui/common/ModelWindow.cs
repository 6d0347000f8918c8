using Assets.game.arrow;
using Assets.game.user;
using Assets.G.dynamic_asset;
using Assets.Lib.text;

namespace Assets.S.play.ui.common;

/// <summary>
/// The pattern for the game's windows: the constructor is the layout, in the shape of the screen, and keeps the parts
/// that change. <c>--show show/model_window</c> opens it alone. A copy takes the path <c>play/window/NAME</c>, by which
/// the play screen finds it, and rows of its own text table.
/// </summary>
sealed class ModelWindow : PlayWindow
{
    readonly List<ModelRow> rows = [];
    readonly UI2DSpriteBhv icon;

    ModelWindow()
    {
        View = Style.choices(out var list);
        WindowFrame.large(("ui.arrow", 1011, "Arrows"), hasTabs: false, [],
            list,
            Style.detail("Detail", "{t}  Lv {l}", out var picture, out var title,
                Style.text(("ui.arrow", 1013, "Interval in shots"), 444, 140, 12, Ink.Soft),
                Interval = Style.title("", 768, 140, align: TextAlign.Right),
                Style.slate(new(352, 194, 416, 178)),
                Description = Style.paragraph("", new(372, 209, 376, 0), 15, Ink.Bone, step: 26),
                LevelUp = Style.price(Cost.gold, ("ui.arrow", 1111, "Level up"), new(352, 390, 416, 56), out var price, 20))).add(this);
        (Title, Price) = (title.format(), price);
        icon = picture.add(new UI2DSpriteBhv());
    }

    public ScrollView View { get; }
    public FormatLabel Title { get; }
    public Label Interval { get; }
    public Label Description { get; }
    public Button LevelUp { get; }
    public Label Price { get; }

    public ArrowSection Chosen { get; private set; } = null!;

    // Each writes into its label when the number changes.
    LongValue level => field ??= Title.number("l");
    LongValue interval => field ??= Interval.number();
    BigIntShortValue price => field ??= Price.amount();

    [Template("show/model_window")]
    static Node layout() => new ModelWindow();

    public void choose(ArrowSection arrow)
    {
        Chosen = arrow;
        icon.Asset = arrow.info.icon;
        Title.assignFree("t", arrow.info.textRow?.name);
        updateUI();
    }

    /// <summary>Each frame while the window is open: what it shows also changes behind its back.</summary>
    public override void updateUI()
    {
        foreach (var row in rows) row.show(isChosen: row.Arrow == Chosen);
        level.set(Chosen.level);
        Title.updateUI();
        interval.set(Chosen.stats.minInterval.secondary);
        Description.Text = Chosen.nextLevelDescription;
        price.set(Chosen.levelUpPlan.levelUpCost);
    }

    protected override void onCreate()
    {
        base.onCreate();
        foreach (var arrow in UserDataHolder.user.hero.arrows.arrows)
        {
            var row = new ModelRow(arrow);
            row.Node.LocalPosition = new(0, -85 * rows.Count, 0);
            row.Node.touches().Tapped += () => choose(arrow);
            View.addChild(row.Node);
            rows.Add(row);
        }
        choose(rows[0].Arrow);
        LevelUp.onClick(() => Chosen.levelUp(onLevelUpResult));
        this.updateUIOnUpdate(true);
    }

    /// <summary>A window that lies over another one goes back with <c>stepBack</c>.</summary>
    protected override void onClosing() => closeAll();

    void onLevelUpResult(QueryResult result)
    {
        if (result.code == ResultCode.Success) updateUI();
        else notices?.showResultOf(result);
    }
}

/// <summary>The pattern for a row. Its window makes one for each thing and puts it into the list.</summary>
sealed class ModelRow : UiBhv
{
    readonly Node inactive;
    readonly LongValue level;

    public ModelRow(ArrowSection arrow)
    {
        Arrow = arrow;
        Style.row(new(0, 0, 270, 80), out inactive,
            Style.piece("plate", new(10, 10, 60, 60), Style.icon("", 30, 30, 54).add(new UI2DSpriteBhv { Asset = arrow.info.icon }).Node),
            Style.title(arrow.info.textRow?.name ?? "", 82, 17, width: 150),
            Level = Style.text("Lv {v}", 82, 38, 12, Ink.Soft).format()).add(this);
        level = Level.number("v");
    }

    public ArrowSection Arrow { get; }

    public FormatLabel Level { get; }

    public void show(bool isChosen)
    {
        inactive.Active = !isChosen;
        level.set(Arrow.level);
        Level.updateUI();
    }
}
