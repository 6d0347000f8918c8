using Assets.game.user.companion;
using Assets.Lib.text;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.party_win.companion_page.element;

/// <summary>A companion's card. A tap opens his own window.</summary>
public sealed class Bhv : UiBhv
{
    internal Bhv(Companion companion)
    {
        Label level;
        Label lockDesc;
        const float width = 160, middle = width / 2;
        var portrait = Portrait.standing(new(8, 10, 120, 184));
        portrait.Asset = companion.info.icon;
        var card = (Image)Style.row(new(0, 0, width, 344),
            Style.showcase(new(12, 12, 136, 212), portrait.Node),
            Style.title(companion.info.textRow?.name ?? "", middle, 246, 16, align: TextAlign.Center, width: 140),
            LvXp = new()
            {
                Children =
                [
                    level = Style.title(("ui.party", 10011, "Level {v}"), middle, 279, 14, Ink.Soft, TextAlign.Center, 140),
                    Style.gauge("teal", new(14, 296, 132, 18), out var bar),
                ],
            },
            Gem = Style.piece("price_gem", new(14, 278, 132, 40), Style.icon("gem", 18, 20, 28), GemValue = Style.title("", 84, 20, 17, align: TextAlign.Center, width: 88)),
            Lock = new()
            {
                Children = [Style.fill(Color.hex("2B223099"), new(14, 14, 132, 207)), Style.icon("lock", middle, 118, 54), lockDesc = Style.heading("", new(10, 272, 140, 52), 13, Ink.Soft)],
            },
            MaxLevel = Style.amount(Style.piece("tick", new(-14, -13, 28, 26)), Style.title(("ui.companion", 1030203, "Highest level"), 0, 0, 14, Ink.Good), middle, 298),
            SoulNotice = NoticeIcon.badge(Cost.soul, 121, -5),
            GemNotice = NoticeIcon.badge(Cost.gem, 143, -5));
        card.add(new HoverLight(card));
        StageLockCaption.fill(lockDesc.format(), companion.unlockCondition, "ui.companion", 10001);
        CompanionObj = companion;
        LvXpLevel = level.format();
        LvXpBar = bar;
        card.add(this);
    }

    public Companion CompanionObj { get; }

    public NoticeIcon SoulNotice { get; }
    public NoticeIcon GemNotice { get; }

    // One of these stands below the name.
    public Node LvXp { get; }
    public Node Gem { get; }
    public Node Lock { get; }
    public Node MaxLevel { get; }

    public FormatLabel LvXpLevel { get; }
    public Image LvXpBar { get; }
    public Label GemValue { get; }

    LongValue level => field ??= LvXpLevel.number("v");
    LongValue gems => field ??= GemValue.number("N0");

    public override void updateUI()
    {
        var (isLocked, isHired, isMax) = (CompanionObj.isLocked, CompanionObj.isHired, CompanionObj.isMaxLevel);
        Lock.Active = isLocked;
        MaxLevel.Active = !isLocked && isHired && isMax;
        LvXp.Active = !isLocked && isHired && !isMax;
        Gem.Active = !isLocked && !isHired;
        if (LvXp.Active)
        {
            level.set(CompanionObj.getLevel());
            LvXpLevel.updateUI();
            LvXpBar.Fill = CompanionObj.getExpRatio();
        }
        else gems.set(CompanionObj.getHireCost());
        updateNoticeIcon();
    }

    public void updateNoticeIcon()
    {
        SoulNotice.showCount(CompanionObj.traits.countUpgradable());
        GemNotice.showCount((CompanionObj.canHire ? 1 : 0) + CompanionObj.equipment.countBuyable());
    }

    protected override void onCreate()
    {
        this.updateUIOnUpdate(true);
        Node.touches().Tapped += open;
    }

    void open() => Node.findAbove<PlayPopup>()?.popupCompanionViewWin().companionObj(CompanionObj);
}
