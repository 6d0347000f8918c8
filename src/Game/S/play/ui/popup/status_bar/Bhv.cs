using Assets.S.play.ui.common.status_bar;

namespace Assets.S.play.ui.popup.status_bar;

/// <summary>The counters over an open window, so that the player sees what it costs.</summary>
public sealed class Bhv : PlayWindow
{
    public required Node Bow { get; init; }

    public required Node Dps { get; init; }

    public required Node Soul { get; init; }

    public required Node Gem { get; init; }

    public required Node Gold { get; init; }

    public required ApUp BowApUp { get; init; }

    public required ApUp DpsUp { get; init; }

    public required GainResource GainGold { get; init; }

    public required GainResource GainGem { get; init; }

    public required GainResource GainSoul { get; init; }

    internal static Bhv layout()
    {
        Widget bow, dps, gold, gems, souls;
        var bar = Style.topBar(
            Style.icon("bow", 23, 18.5f, 32),
            bow = Counters.attack(48, out var bowUp), dps = Counters.dps(110, out var dpsUp),
            gold = Counters.gold(out var gainGold), gems = Counters.gems(out var gainGems), souls = Counters.souls(out var gainSouls));
        bar.add(new HitShape());
        var panel = new Panel { Name = "StatusBar", FadeTime = Motion.CloseTime, Children = [bar] };
        return panel.add(new Bhv
        {
            Bow = bow, Dps = dps, Gold = gold, Gem = gems, Soul = souls,
            BowApUp = bowUp, DpsUp = dpsUp, GainGold = gainGold, GainGem = gainGems, GainSoul = gainSouls,
        });
    }

    /// <summary>The shop opens alone on the page that sells what was tapped.</summary>
    internal static void offerShop(Node gold, Node gems, Node souls)
    {
        gold.touches().Tapped += () => shop().pageGold(true);
        gems.touches().Tapped += () => shop().pageGem();
        souls.touches().Tapped += () => shop().pageSoul(true);

        static ShopWin shop() => PlayBhv.UIBhv!.Popup.reset(true).popupShopWin();
    }

    protected override void onCreate()
    {
        base.onCreate();
        hideGains();
        offerShop(Gold, Gem, Soul);
    }

    protected override void onReset() => hideGains();

    void hideGains() => BowApUp.Node.Active = DpsUp.Node.Active = GainGold.Node.Active = GainGem.Node.Active = GainSoul.Node.Active = false;
}
