using Assets.S.play.ui.common;

namespace Assets.G.ui.style;

/// <summary>
/// The pattern for the game's windows: a layout in the shape of the screen, then the class that makes it live.
/// Opened alone with <c>--show show/model_window</c>.
/// </summary>
sealed class ModelWindow : PopupWindowBhv
{
    static readonly string[] arrows = ["steel", "bomb", "big", "ice", "poison", "energy", "sharp", "seed", "lightning"];

    readonly List<ModelRow> rows = [];

    public required ScrollView View { get; init; }

    public required Label Title { get; init; }

    public required Image Icon { get; init; }

    public required Label GoldValue { get; init; }

    public required Button LevelUp { get; init; }

    public required TapBhv[] Tabs { get; init; }

    [Template("show/model_window")]
    static Node layout()
    {
        TapBhv levelUp, enchant, legendary, firingOrder;
        ScrollView view;
        Image icon;
        Label title, gold;
        Button execute;
        var window = WindowFrame.large("Arrows", hasTabs: true, [Motion.pop("levelUp")],
            levelUp = TapBhv.tab("Level up", 0, Style.badge(Cost.gold, "2", 84, -2)),
            enchant = TapBhv.tab("Enchant", 1, Style.badge(Cost.soul, "!", 84, 1)),
            legendary = TapBhv.tab("Legendary", 2, Style.badge(Cost.soul, "2", 84, 1)),
            firingOrder = TapBhv.tab("Firing order", 3),

            Style.sheet(new(16, 88, 312, 376)),
            Style.hollow(new(24, 101, 282, 350)),
            view = Style.list(new(24, 102, 282, 348), start: new(141, 44)),
            Style.scrollbar(view, new(311, 101, 10, 350)),

            Style.sheet(new(336, 88, 448, 376)),
            Style.plate("arrow_steel", new(352, 101, 78, 78), out icon),
            title = Style.title("", 444, 112, 18, width: 320),
            Style.text("Damage per second", 444, 140, 12, Ink.Soft),
            Style.title("284a", 768, 140, 14, align: TextAlign.Right),
            Style.rule(444, 152.5f, 324),
            Style.text("Fires every", 444, 165, 12, Ink.Soft),
            Style.title("4 attacks", 768, 165, 14, align: TextAlign.Right),
            Style.slate(new(352, 194, 416, 178)),
            Style.paragraph("Hits for [ffff00]65600%[-][00ffff](+2000%)[-] of the bow's attack and bursts. Monsters around catch fire for [ffff00]2 seconds[-]: they lose [ffff00]13120%[-][00ffff](+400%)[-] each second and take [ffff00]16%[-] more damage from everything.",
                new(372, 205, 376, 0), 15, Ink.Bone),
            Style.button(Card.step, "x5", new(352, 390, 88, 56), 20),
            execute = Style.price(Cost.gold, "Level up", new(450, 390, 318, 56), out gold, 20));

        window.add(new ModelWindow { View = view, Icon = icon, Title = title, GoldValue = gold, LevelUp = execute, Tabs = [levelUp, enchant, legendary, firingOrder] });
        return window;
    }

    protected override void onCreate()
    {
        for (var i = 0; i < arrows.Length; i++)
        {
            var row = ModelRow.layout(arrows[i], i).get<ModelRow>()!;
            View.addChild(row.Node);
            row.Node.LocalPosition = new(0, -85 * i, 0);
            row.Node.touches().Tapped += () => select(row);
            rows.Add(row);
        }
        foreach (var tab in Tabs) tab.onClick(() => focus(tab));
        focus(Tabs[0]);
        select(rows[1]);
    }

    void focus(TapBhv shown)
    {
        foreach (var tab in Tabs) _ = tab == shown ? tab.focus() : tab.unfocus();
    }

    void select(ModelRow chosen)
    {
        foreach (var row in rows) row.Inactive.Active = row != chosen;
        Icon.Path = chosen.Icon.Path;
        Title.Text = chosen.Title.Text + "  Lv 164";
        GoldValue.Text = chosen.GoldValue.Text;
    }
}

/// <summary>The pattern for the rows of a list, each built by its own layout.</summary>
sealed class ModelRow : UiBhv
{
    public required Node Inactive { get; init; }

    public required Image Icon { get; init; }

    public required Label Title { get; init; }

    public required Label GoldValue { get; init; }

    public static Node layout(string arrow, int place)
    {
        Image icon;
        Label title, gold;
        var row = Style.row(new(0, 0, 270, 80), out var inactive,
            Style.plate("arrow_" + arrow, new(10, 10, 60, 60), out icon),
            title = Style.title($"{char.ToUpperInvariant(arrow[0])}{arrow[1..]} arrow", 82, 17, 14, width: 150),
            Style.text($"Lv {212 - 24 * place}", 82, 38, 12, Ink.Soft),
            Style.icon("gold", 91, 60, 21),
            gold = Style.title($"{9840 + 1365 * place:N0}a", 105, 60, 14));
        row.add(new ModelRow { Inactive = inactive, Icon = icon, Title = title, GoldValue = gold });
        return row;
    }
}
