using Assets.Lib.jobs;
using Assets.S.play.manager;
using Assets.S.play.ui.common;
using Assets.S.play.ui.common.status_bar;
using Assets.S.play.ui.common.user.hero.prog_bar;

namespace Assets.S.play.ui.top.status_bar;

/// <summary>Bow, forge, town and purse along the upper edge of the play screen.</summary>
public sealed class Bhv : UiBhv
{
    static readonly Clip rest = new("rest", 1);

    /// <summary>The forge has improved the bow.</summary>
    static readonly Clip flash = new Clip("flash", 0.4f)
        .scale([(0, 1), (0.1f, 1.35f, Ease.Out), (0.4f, 1, Ease.InOut)])
        .field<Image>((icon, light) => icon.Values.AddColor = Ink.Bone.withAlpha(light), [(0, 0), (0.06f, 0.9f), (0.4f, 0, Ease.Out)]);

    static readonly Clip fail = new Clip("fail", 0.3f).angle([(0, 0), (0.05f, 14), (0.12f, -12), (0.2f, 7), (0.3f, 0)]);

    internal Bhv()
    {
        Image icon;
        Widget attack;
        var bar = Style.topBar(
            attack = new()
            {
                Box = new(2, 0, 166, 36),
                Children =
                [
                    new bow.casting_roulette.Bhv(new(3, 0.5f, 36, 36)),
                    icon = Style.icon("bow", 21, 18.5f, 25),
                    Counters.attack(46, out var bowUp), Counters.dps(108, out var dpsUp),
                ],
            },
            forge(out var forgeAtWork),
            town(),
            Gold = Counters.gold(out var gainGold), Gem = Counters.gems(out var gainGems), Soul = Counters.souls(out var gainSouls));
        bar.add(new HitShape());
        Counters.touchable(attack, icon);
        Bow = attack;
        (BowApUp, DpsUp, GainGold, GainGem, GainSoul) = (bowUp, dpsUp, gainGold, gainGems, gainSouls);
        BowIconAni = icon.add(new Animator(rest, flash, fail));
        BowForge = forgeAtWork;
        bar.add(this);
    }

    /// <summary>Bow and attack power: opens the status window.</summary>
    public Node Bow { get; }

    public Node Soul { get; }

    public Node Gem { get; }

    public Node Gold { get; }

    public ApUp BowApUp { get; }

    public ApUp DpsUp { get; }

    public GainResource GainGold { get; }

    public GainResource GainGem { get; }

    public GainResource GainSoul { get; }

    public Animator BowIconAni { get; }

    /// <summary>Shown while the forge works by itself.</summary>
    public Node BowForge { get; }

    public override void updateUI() => BowForge.Active = SingleJob<BowWorkCtrl>.instance is { isWorking: true };

    protected override void onCreate()
    {
        Bow.touches().Tapped += () => PlayBhv.LiveUI.Popup.reset(true).popupStatusWin().pageStatus();
        Counters.offerShop(Gold, Gem, Soul);
        this.updateUIOnUpdate(true);
    }

    static Widget forge(out Widget atWork)
    {
        var slot = Style.gauge("saffron", new(30, 12, 34, 12), out var bar);
        bar.add(new BowForgeCooltime());
        var anvil = Style.icon("forge_normal", 14, 18, 28);
        anvil.add(new ForgeIconBhv());
        return atWork = new() { Box = new(172, 0, 68, 36), Children = [anvil, slot] };
    }

    static Widget town()
    {
        var title = Style.title("", 0, 24, 13, Ink.Bone, width: 60);
        title.add(new common.user.town.Title());
        return new() { Box = new(246, 0, 62, 36), Children = [Style.text(("ui.town", 1001, "Town"), 0, 10.5f, 10, Ink.Muted, width: 60), title] };
    }
}
