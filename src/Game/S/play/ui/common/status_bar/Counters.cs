using Assets.G.gui;
using Assets.G.gui.sound;
using Assets.S.play.ui.common.status_bar.highlight_bg;
using Assets.S.play.ui.common.user.attr.label_value;
using Assets.S.play.ui.common.user.hero.label_value;
using PanelBhv = Assets.Framework.gui.popup.window.panel.Bhv;
using TouchSound = Assets.G.gui.sound.Bhv;

namespace Assets.S.play.ui.common.status_bar;

/// <summary>The counters that the play screen and its windows have in common. Each flashes and says how much when it grows.</summary>
static class Counters
{
    /// <summary>What comes in appears here, on the scallops.</summary>
    const float below = 33;

    /// <summary>Of the hero's numbers.</summary>
    const float width = 58;

    public static Widget gold(out GainResource gain) => purse("gold", new(506, 6, 88, 24), new Gold(), new GoldBhv(), GainResourceType.gold, out gain);

    public static Widget gems(out GainResource gain) => purse("gem", new(616, 6, 74, 24), new Gem(), new GemBhv(), GainResourceType.gem, out gain);

    public static Widget souls(out GainResource gain) => purse("soul", new(710, 6, 80, 24), new Soul(), new SoulBhv(), GainResourceType.soul, out gain);

    public static Widget attack(float x, out ApUp rise) => power(("ui.play", 601, "Attack"), x, new BowDamage(), new BowDamageBhv(), width - 4, out rise);

    public static Widget dps(float x, out ApUp rise) => power(("ui.play", 701, "Damage/s"), x, new Dps(), new DpsBhv(), 2 * width, out rise);

    static Widget purse(string icon, Rect box, Component number, BaseBhv flash, GainResourceType type, out GainResource gain)
    {
        var value = Style.title("", box.Width - 9, 12, 14, Ink.Bone, TextAlign.Right, box.Width - 27);
        value.add(number);
        value.add(new CurrencyLabel());
        gain = GainResource.rising(type, box.Width - 9, below);
        var picture = Style.icon(icon, 2, 12, 32);
        return touchable(Style.piece("chip", box, light(new(0, 0, box.Width, box.Height), flash), picture, value, overWindows(gain)), picture);
    }

    static Widget power(Caption caption, float x, Component number, BaseBhv flash, float roomForGain, out ApUp rise)
    {
        var value = Style.title("", 0, 18, 14, Ink.Bone, width: width);
        value.add(number);
        rise = ApUp.rising(0, below + 6, roomForGain);
        return new() { Box = new(x, 6, width, 28), Children = [light(new(-6, -4, width + 4, 31), flash), Style.text(caption, 0, 4.5f, 10, Ink.Muted, width: width), value, overWindows(rise)] };
    }

    /// <summary>What a purchase brings is read in full, also on the upper edge of the window in which it was made.</summary>
    static Panel overWindows(Component gain) => new() { Children = [gain.Node], Components = [new PanelBhv { Depth = 150 }] };

    /// <summary>A counter that leads somewhere answers the pointer.</summary>
    public static Widget touchable(Widget counter, Image picture)
    {
        counter.add(new HoverLight(picture));
        counter.add(new TouchSound { eID = UISoundID.Click_Standard_01 });
        return counter;
    }

    /// <summary>The shop opens alone on the page that sells what was tapped.</summary>
    public static void offerShop(Node gold, Node gems, Node souls)
    {
        gold.touches().Tapped += () => shop().pageGold(true);
        gems.touches().Tapped += () => shop().pageGem();
        souls.touches().Tapped += () => shop().pageSoul(true);

        static ShopWin shop() => PlayBhv.LiveUI.Popup.reset(true).popupShopWin();
    }

    static Image light(Rect box, BaseBhv flash)
    {
        var ground = Style.piece("chip", box);
        ground.Values.AddColor = Color.hex("8A5410");
        ground.add(new Animator(CounterMotion.dark, CounterMotion.highlight));
        ground.add(flash);
        return ground;
    }
}
