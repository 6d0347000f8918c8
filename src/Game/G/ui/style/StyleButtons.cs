using Assets.G.gui;
using Assets.G.gui.sound;
using TouchSound = Assets.G.gui.sound.Bhv;

namespace Assets.G.ui.style;

/// <summary>Coloured card: what a button means.</summary>
public enum Card
{
    /// <summary>Yes.</summary>
    moss,
    /// <summary>No, or danger.</summary>
    vermilion,
    /// <summary>Neither.</summary>
    teal,
    /// <summary>Reward.</summary>
    saffron,
    /// <summary>Reincarnation.</summary>
    plum,
    /// <summary>One button that goes through its choices.</summary>
    step,
}

/// <summary>What a price is paid in. <see cref="auto"/>: it is being paid again and again.</summary>
public enum Cost { gold, gem, soul, advert, auto }

// What the player presses.
public static partial class Style
{
    /// <summary>A button with its caption in the middle, and an icon before it.</summary>
    public static Button button(Card card, Caption caption, Rect box, float size = 14, string icon = "")
    {
        var label = onCard(title(caption, 0, 0, size, align: TextAlign.Center), card);
        var (x, y) = (box.Width / 2, box.Height / 2);
        return button(card, box, icon == "" ? new Widget { Box = new(x, y, 0, 0), Children = [label] } : amount(Style.icon(icon, 0, 0, 28), label, x, y, space: 4));
    }

    /// <summary>A button with anything on it; boxes count from its corner.</summary>
    public static Button button(Card card, Rect box, params Node[] contents) =>
        press(card == Card.step ? "step" : "button_" + card, "button_disabled", box, contents);

    /// <summary>
    /// A ticket: the resource on its stub, what it buys, and the price. It is paler while the player has less than the
    /// value that is bound to the price.
    /// </summary>
    public static Button price(Cost cost, Caption what, Rect box, out Label price, float size = 15) => ticket(cost, what, what != "", box, out _, out price, size);

    /// <summary>A ticket whose first line changes too.</summary>
    public static Button price(Cost cost, Caption what, Rect box, out Label caption, out Label price, float size = 15) => ticket(cost, what, true, box, out caption, out price, size);

    static Button ticket(Cost cost, Caption what, bool hasTitle, Rect box, out Label caption, out Label price, float size)
    {
        var color = cost is Cost.advert or Cost.auto ? Ink.Bone : Ink.Dark;
        var (middle, height) = (36 + (box.Width - 36) / 2, box.Height);
        price = title("", middle, height * (hasTitle ? 0.66f : 0.5f), size, color, TextAlign.Center, box.Width - 44);
        var coin = icon(cost == Cost.auto ? "gold" : cost.ToString(), 18, height / 2, height < 40 ? 26 : 30);
        caption = text(what, middle, height * 0.3f, height < 50 ? 11 : 13, color, TextAlign.Center, box.Width - 44);
        return press(UISoundID.Click_Standard_01, "price_" + cost, "price_disabled", box, price.paidIn(cost), hasTitle ? [coin, price, caption] : [coin, price]);
    }

    /// <summary>Writes a price in the numerals of money, and in red while the player has less than the value that is bound to it later.</summary>
    internal static PriceInk? paidIn(this Label price, Cost cost)
    {
        if (cost == Cost.advert) return null;
        price.add(new CurrencyLabel());
        return cost == Cost.auto ? null : price.add(new PriceInk(cost, price.Color));
    }

    /// <summary>The red seal that closes a window; the window's code looks for its name.</summary>
    public static Button close(float x, float y)
    {
        var button = press(UISoundID.but_004, "close", "close", new(x, y, 36, 36), null);
        button.Node.Name = "Close";
        return button;
    }

    /// <summary>A box with a tick and its caption behind it.</summary>
    public static CheckBox check(Caption caption, float x, float y, bool isOn = false)
    {
        Image on, off;
        var words = text(caption, 30, 11, 12);
        var box = new Widget { Box = new(x, y, 100, 26), Children = [off = piece("check_off", new(0, 0, 28, 26)), on = piece("check_on", new(0, 0, 28, 26)), words] };
        words.touches().Tapped += () => World.Current.Touch.tap(box);
        foreach (var part in new Node[] { box, words }) part.add(new HoverLight(off, on));
        box.add(new TouchSound { eID = UISoundID.but_005_fins });
        return box.add(new CheckBox { On = on, Off = off, DefaultCheck = isOn });
    }

    /// <summary>Gives a text the colour and the shade that stand out on a card.</summary>
    public static Label onCard(Label label, Card card)
    {
        label.Color = card == Card.saffron ? Ink.Dark : Ink.Bone;
        label.Shadow = new(Color.hex(card switch
        {
            Card.moss => "3E5427", Card.vermilion => "84241A", Card.teal => "17464B", Card.saffron => "FFD488", Card.plum => "3E1F34", _ => "24264C",
        }));
        return label;
    }

    /// <summary>Any piece that has a second picture for when it is down.</summary>
    public static Button press(string name, string disabled, Rect box, params Node[] contents) =>
        press(UISoundID.Click_Standard_01, name, disabled, box, null, contents);

    static Button press(UISoundID sound, string name, string disabled, Rect box, PriceInk? price, params Node[] contents)
    {
        Image face;
        Widget on;
        var size = new Rect(0, 0, box.Width, box.Height);
        var root = new Widget { Box = box, Children = [face = piece(name, size), on = new() { Box = size, Children = contents }] };
        root.add(new CardLook(face, on, "kit/" + disabled, price));
        root.add(new TouchSound { eID = sound });
        return root.add(new Button());
    }
}
