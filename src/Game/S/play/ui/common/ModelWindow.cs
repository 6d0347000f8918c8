using Assets.Lib.text;

namespace Assets.S.play.ui.common;

/// <summary>
/// The pattern for the game's windows: the constructor is the layout, in the shape of the screen, and keeps the parts
/// that change. <c>--show show/model_window</c> opens it alone.
/// </summary>
sealed class ModelWindow : PopupWindowBhv
{
    readonly List<ModelRow> rows = [];
    readonly Image icon;
    readonly LongValue level;
    readonly Label gold;

    ModelWindow()
    {
        View = Style.choices(out var list);
        var window = WindowFrame.large("Arrows", hasTabs: true, [],
        [
            .. Tabs =
            [
                TapBhv.tab("Level up", 0, Style.badge(Cost.gold, "2", 84, -2)),
                TapBhv.tab("Enchant", 1, Style.badge(Cost.soul, "!", 84, 1)),
                TapBhv.tab("Legendary", 2, Style.badge(Cost.soul, "2", 84, 1)),
                TapBhv.tab("Firing order", 3),
            ],
            list,
            Style.detail("Detail", "{t} Lv {l}", out icon, out var title,
                Style.text("Damage per second", 444, 140, 12, Ink.Soft),
                Style.title("284a", 768, 140, align: TextAlign.Right),
                Style.rule(444, 152.5f, 324),
                Style.text("Fires every", 444, 165, 12, Ink.Soft),
                Style.title("4 attacks", 768, 165, align: TextAlign.Right),
                Style.slate(new(352, 194, 416, 178)),
                Style.paragraph("Hits for [ffff00]65600%[-][00ffff](+2000%)[-] of the bow's attack and bursts. Monsters around catch fire for [ffff00]2 seconds[-]: "
                    + "they lose [ffff00]13120%[-][00ffff](+400%)[-] each second and take [ffff00]16%[-] more damage from everything.", new(372, 209, 376, 0), 15, Ink.Bone, step: 26),
                Style.button(Card.step, "x5", new(352, 390, 88, 56), 20),
                Style.price(Cost.gold, "Level up", new(450, 390, 318, 56), out gold, 20)),
        ]);
        Title = title.format();
        level = Title.number("l");
        Close = window.Close!;
        window.add(this);
    }

    public Button Close { get; }

    public TapBhv[] Tabs { get; }

    public ScrollView View { get; }

    public FormatLabel Title { get; }

    [Template("show/model_window")]
    static Node layout() => new ModelWindow();

    protected override void onCreate()
    {
        (string Icon, string Name, int Level, string Gold)[] arrows =
        [
            ("steel", "Steel arrow", 212, "9,840a"), ("bomb", "Bomb arrow", 164, "11,205a"), ("big", "Big arrow", 131, "14,020a"), ("ice", "Ice arrow", 96, "13,730a"),
            ("poison", "Poison arrow", 55, "16,400a"), ("energy", "Energy arrow", 21, "18,112a"), ("sharp", "Sharp arrow", 4, "20,350a"),
        ];
        foreach (var (picture, name, count, price) in arrows)
        {
            var row = new ModelRow("icons/arrow_" + picture, name, count, price);
            row.Node.LocalPosition = new(0, -85 * rows.Count, 0);
            row.Node.touches().Tapped += () => select(row);
            View.addChild(row.Node);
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
        icon.Path = chosen.Icon;
        gold.Text = chosen.Gold;
        Title.assignFree("t", chosen.Name);
        level.set(chosen.Level);
        Title.updateUI();
    }
}

/// <summary>The pattern for a row. Its window makes one for each thing and puts it into the list.</summary>
sealed class ModelRow : UiBhv
{
    public ModelRow(string icon, string name, int level, string gold)
    {
        (Icon, Name, Level, Gold) = (icon, name, level, gold);
        Style.row(new(0, 0, 270, 80), out var inactive,
            Style.plate("", new(10, 10, 60, 60), out var picture),
            Style.title(name, 82, 17, width: 150),
            Style.text($"Lv {level}", 82, 38, 12, Ink.Soft),
            Style.icon("gold", 91, 60, 21),
            Style.title(gold, 105, 60),
            Style.markUp(Color.hex("FFCC59"), 243, 8)).add(this);
        picture.Path = icon;
        Inactive = inactive;
    }

    public string Icon { get; }
    public string Name { get; }
    public int Level { get; }
    public string Gold { get; }

    /// <summary>Covers the mark of the chosen row.</summary>
    public Node Inactive { get; }
}
