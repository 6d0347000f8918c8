using Assets.S.play.ui.common;

namespace Assets.G.ui.style;

/// <summary>
/// The pattern for the game's windows: a layout in the shape of the screen, then the class that makes it live.
/// <c>--show show/model_window</c> opens it alone.
/// </summary>
sealed class ModelWindow : PopupWindowBhv
{
    readonly List<ModelRow> rows = [];

    public required Button Close { get; init; }

    public required TapBhv[] Tabs { get; init; }

    public required ScrollView View { get; init; }

    public required Image Icon { get; init; }

    public required FormatLabel Title { get; init; }

    public required Label GoldValue { get; init; }

    public required Button LevelUp { get; init; }

    [Template("show/model_window")]
    static Node layout()
    {
        TapBhv levelUp, enchant, legendary, firingOrder;
        ScrollView view;
        Label title;
        Button execute;
        var window = WindowFrame.large("Arrows", hasTabs: true, [],
            levelUp = TapBhv.tab("Level up", 0, Style.badge(Cost.gold, "2", 84, -2)),
            enchant = TapBhv.tab("Enchant", 1, Style.badge(Cost.soul, "!", 84, 1)),
            legendary = TapBhv.tab("Legendary", 2, Style.badge(Cost.soul, "2", 84, 1)),
            firingOrder = TapBhv.tab("Firing order", 3),

            Style.sheet(new(16, 88, 312, 376)),
            Style.hollow(new(24, 101, 282, 350)),
            view = Style.list(new(24, 102, 282, 348), start: new(141, 44)),
            Style.scrollbar(view, new(311, 101, 10, 350)),

            Style.sheet(new(336, 88, 448, 376)),
            Style.plate("", new(352, 101, 78, 78), out var icon, 0.92f),
            title = Style.title("{t} Lv {l}", 444, 112, 18, width: 320),
            Style.text("Damage per second", 444, 140, 12, Ink.Soft),
            Style.title("284a", 768, 140, align: TextAlign.Right),
            Style.rule(444, 152.5f, 324),
            Style.text("Fires every", 444, 165, 12, Ink.Soft),
            Style.title("4 attacks", 768, 165, align: TextAlign.Right),
            Style.slate(new(352, 194, 416, 178)),
            Style.paragraph("Hits for [ffff00]65600%[-][00ffff](+2000%)[-] of the bow's attack and bursts. Monsters around catch fire for [ffff00]2 seconds[-]: "
                + "they lose [ffff00]13120%[-][00ffff](+400%)[-] each second and take [ffff00]16%[-] more damage from everything.", new(372, 209, 376, 0), 15, Ink.Bone, step: 26),
            Style.button(Card.step, "x5", new(352, 390, 88, 56), 20),
            execute = Style.price(Cost.gold, "Level up", new(450, 390, 318, 56), out var gold, 20));

        window.add(new ModelWindow
        {
            Close = window.Close!, Tabs = [levelUp, enchant, legendary, firingOrder], View = view,
            Icon = icon, Title = title.format(), GoldValue = gold, LevelUp = execute,
        });
        return window;
    }

    protected override void onCreate()
    {
        (string Icon, string Name, int Level, string Gold)[] arrows =
        [
            ("steel", "Steel arrow", 212, "9,840a"), ("bomb", "Bomb arrow", 164, "11,205a"), ("big", "Big arrow", 131, "14,020a"), ("ice", "Ice arrow", 96, "13,730a"),
            ("poison", "Poison arrow", 55, "16,400a"), ("energy", "Energy arrow", 21, "18,112a"), ("sharp", "Sharp arrow", 4, "20,350a"),
        ];
        foreach (var (icon, name, level, gold) in arrows)
        {
            var row = View.addChild(ModelRow.layout()).get<ModelRow>()!;
            row.Node.LocalPosition = new(0, -85 * rows.Count, 0);
            row.Node.touches().Tapped += () => select(row);
            row.fill("icons/arrow_" + icon, name, level, gold);
            rows.Add(row);
        }
        foreach (var tab in Tabs) tab.onClick(() => focus(tab));
        Close.onClick(hide);
        focus(Tabs[0]);
        select(rows[1]);
    }

    void focus(TapBhv shown)
    {
        foreach (var tab in Tabs)
            if (tab == shown) tab.focus();
            else tab.unfocus();
    }

    void select(ModelRow chosen)
    {
        foreach (var row in rows) row.Inactive.Active = row != chosen;
        Icon.Path = chosen.Icon.Path;
        Title.assignFree("t", chosen.Title.Text);
        Title.assignFree("l", $"{chosen.level}");
        Title.updateUI();
        GoldValue.Text = chosen.GoldValue.Text;
    }
}

/// <summary>The pattern for a row. Its window builds one for each thing and puts it into the list.</summary>
sealed class ModelRow : UiBhv
{
    public int level;

    public required Node Inactive { get; init; }

    public required Image Icon { get; init; }

    public required Label Title { get; init; }

    public required Label Level { get; init; }

    public required Label GoldValue { get; init; }

    public static Node layout()
    {
        Label title, level, gold;
        var row = Style.row(new(0, 0, 270, 80), out var inactive,
            Style.plate("", new(10, 10, 60, 60), out var icon),
            title = Style.title("", 82, 17, width: 150),
            level = Style.text("", 82, 38, 12, Ink.Soft),
            Style.icon("gold", 91, 60, 21),
            gold = Style.title("", 105, 60),
            Style.markUp(Color.hex("FFCC59"), 243, 8));
        row.add(new ModelRow { Inactive = inactive, Icon = icon, Title = title, Level = level, GoldValue = gold });
        return row;
    }

    public void fill(string icon, string name, int arrowLevel, string gold)
    {
        level = arrowLevel;
        Icon.Path = icon;
        Title.Text = name;
        Level.Text = $"Lv {arrowLevel}";
        GoldValue.Text = gold;
    }
}
