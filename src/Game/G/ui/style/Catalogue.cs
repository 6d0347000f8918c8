namespace Assets.G.ui.style;

/// <summary>Every piece of the style sheet in every state, to look at: <c>--show show/style</c>.</summary>
static class Catalogue
{
    [Template("show/style")]
    static Node layout()
    {
        Node[] parts =
        [
            Style.felt(new(0, 0, 800, 480)),
            Style.sheet(new(8, 8, 784, 464)),
            .. buttons(), .. prices(), .. rows(), .. marks(),
        ];
        return new Panel { Children = parts };
    }

    /// <summary>Every place of the stage as windows show it: <c>--show show/places</c>.</summary>
    [Template("show/places")]
    static Node places()
    {
        string[] names = ["dusk", "harvest", "hollow", "marsh", "mine", "pass", "pines", "ruin", "tower"];
        return new Panel
        {
            Children =
            [
                Style.felt(new(0, 0, 800, 480)),
                .. names.Select((name, i) => Style.view(name, new(16 + i % 3 * 260, 16 + i / 3 * 152, 248, 144), 0.72f, left: 200, lower: 420, light: new(150, 40),
                    Puppet.hero(50, 124), Puppet.townsman("torchbearer", 110, 124, "move"), Puppet.monster("lamp_moth", 200, 124, "move"),
                    Style.text(name, 10, 14, color: Ink.Bone))),
            ],
        };
    }

    static IEnumerable<Node> buttons()
    {
        var y = 24;
        foreach (var card in Enum.GetValues<Card>())
        {
            var caption = card == Card.step ? "x25" : "Accept";
            yield return Style.button(card, caption, new(24, y, 100, 34));
            yield return pressed(Style.button(card, "Pressed", new(130, y, 100, 34)));
            y += 44;
        }
        yield return off(Style.button(Card.moss, "Not yet", new(24, y, 100, 34)));
        yield return Style.button(Card.saffron, "Light", new(130, y, 100, 34), icon: "forge_legend");
    }

    static IEnumerable<Node> prices()
    {
        var y = 24;
        foreach (var cost in Enum.GetValues<Cost>())
        {
            yield return Style.price(cost, "", new(246, y, 116, 34), out var price);
            yield return pressed(Style.price(cost, "", new(370, y, 116, 34), out var other));
            price.Text = other.Text = cost == Cost.advert ? "Watch" : "12,840a";
            y += 44;
        }
        yield return Style.price(Cost.gold, "Level up", new(246, y, 116, 44), out var level, 17);
        level.Text = "241a";
        yield return off(Style.price(Cost.gold, "Level up", new(370, y, 116, 44), out var dear, 17));
        dear.Text = "241b";
    }

    static IEnumerable<Node> rows()
    {
        string[] pieces = ["row", "row_selected", "row_locked"];
        string[] icons = ["town", "tower", "lock"];
        for (var i = 0; i < pieces.Length; i++)
            yield return Style.piece(pieces[i], new(24, 340 + 44 * i, 300, 38),
                Style.plate(icons[i], new(5, 4, 30, 30), out _),
                Style.title("A row", 46, 12),
                Style.text("One line of description", 46, 27, 11, Ink.Soft));
        yield return Style.notice(new(340, 336, 200, 30), Style.text("Not enough gold", 14, 15));
        yield return Style.help(new(340, 380, 200, 72), Style.title("Root", 16, 16, color: Ink.Bone), Style.text("Holds every foe for four seconds.", 16, 35, 11, Color.hex("DADCF2")));
        yield return Style.tag(new(560, 336, 120, 28), Style.text("Dazed 2 s", 10, 14, 11, Ink.Bone));
        yield return Style.heading("Put all arrows back into their first order?", new(670, 380, 110, 72), 14);
        yield return Style.showcase(new(560, 380, 100, 72), Style.icon("bow", 50, 36, 60));
    }

    static IEnumerable<Node> marks()
    {
        Image ring;
        string[] colors = ["vermilion", "saffron", "moss", "teal", "soul"];
        for (var i = 0; i < colors.Length; i++)
        {
            yield return Style.gauge(colors[i], new(500, 24 + 19 * i, 168, 14), out var bar);
            bar.Fill = 0.2f + 0.18f * i;
        }
        yield return Style.badge(null, "!", 690, 24);
        yield return Style.badge(Cost.gold, "3", 707, 24);
        yield return Style.badge(Cost.gem, "1", 724, 24);
        yield return Style.badge(Cost.soul, "12", 741, 24);
        yield return Style.badge(Cost.advert, "3", 758, 24);
        yield return Style.close(690, 50);
        yield return pressed(Style.close(730, 50));
        yield return Style.check("On", 500, 130, isOn: true);
        yield return Style.check("Off", 570, 130);
        yield return Style.piece("mark_up", new(640, 130, 18, 19));
        yield return Style.piece("ring", new(690, 124, 36, 36), ring = Style.dial("ring_fill", new(0, 0, 36, 36)));
        ring.Fill = 0.64f;
        yield return Style.slate(new(500, 170, 276, 66));
        yield return Style.paragraph("Words that the program colours: [ffff00]12%[-][00ffff](+1%)[-], [00ff00]25%[-], [ff0000]not enough[-], [808080]not yet[-], [ffffff]2 left[-].",
            new(514, 180, 250, 0), 12, Ink.Bone);
        yield return Style.hollow(new(500, 246, 100, 80), Style.amount(Style.icon("gem", 0, 0, 24), Style.title("1,240", 0, 0, 14), 50, 40));
        yield return Style.view("harvest", new(608, 246, 168, 80), 0.55f, left: 250, lower: 410, light: new(120, 16),
            Puppet.hero(30, 70), Puppet.companion("wizard", 70, 70), Puppet.monster("wick_goblin", 132, 70));
    }

    static Button pressed(Button button)
    {
        button.get<CardLook>()!.press(true);
        return button;
    }

    static Button off(Button button)
    {
        ((Widget)button.Node).Enabled = false;
        return button;
    }
}
