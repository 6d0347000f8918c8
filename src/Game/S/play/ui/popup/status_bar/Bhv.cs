using Assets.S.play.ui.common.status_bar;

namespace Assets.S.play.ui.popup.status_bar;

/// <summary>The counters over an open window, so that the player sees what it costs.</summary>
public sealed class Bhv : PlayWindow
{
    internal Bhv()
    {
        var bar = Style.topBar(
            Style.icon("bow", 23, 18.5f, 32),
            Bow = Counters.attack(48, out var bowUp), Dps = Counters.dps(110, out var dpsUp),
            Gold = Counters.gold(out var gainGold), Gem = Counters.gems(out var gainGems), Soul = Counters.souls(out var gainSouls));
        bar.add(new HitShape());
        new Panel { Name = "StatusBar", FadeTime = Motion.CloseTime, Children = [bar] }.add(this);
        (BowApUp, DpsUp, GainGold, GainGem, GainSoul) = (bowUp, dpsUp, gainGold, gainGems, gainSouls);
    }

    public Node Bow { get; }

    public Node Dps { get; }

    public Node Soul { get; }

    public Node Gem { get; }

    public Node Gold { get; }

    public ApUp BowApUp { get; }

    public ApUp DpsUp { get; }

    public GainResource GainGold { get; }

    public GainResource GainGem { get; }

    public GainResource GainSoul { get; }

    protected override void onCreate()
    {
        base.onCreate();
        Counters.offerShop(Gold, Gem, Soul);
    }

    protected override void onReset() => BowApUp.Node.Active = DpsUp.Node.Active = GainGold.Node.Active = GainGem.Node.Active = GainSoul.Node.Active = false;
}
