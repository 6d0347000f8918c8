using Assets.game.user.companion;
using Assets.Lib.text;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.party_win.companion_page.element;

/// <summary>A companion's card. A tap opens his own window.</summary>
public sealed class Bhv : UiBhv
{
    internal Bhv(Companion companion)
    {
        const float width = 160, middle = width / 2;
        Label level, reason;
        var card = (Image)Style.row(new(0, 0, width, 344),
            CompanionHome.view(companion, new(10, 10, 140, 222), 1.2f),
            Style.title(companion.info.textRow?.name ?? "", middle, 252, 16, align: TextAlign.Center, width: 144),
            LvXp = new()
            {
                Children =
                [
                    level = Style.text(("ui.party", 10011, "Lv {v}"), middle, 279, 13, Ink.Soft, TextAlign.Center, 140),
                    Style.gauge("teal", new(12, 304, 136, 18), out var bar),
                ],
            },
            Gem = Style.amount(Style.icon("gem", 0, 0, 30), GemValue = Style.title("", 0, 0, 20), middle, 302),
            Lock = new()
            {
                Children = [Style.fill(Color.hex("1A132099"), new(13, 13, 134, 216)), Style.icon("lock", middle, 118, 54), reason = Style.heading("", new(10, 272, 140, 52), 13, Ink.Soft)],
            },
            MaxLevel = Style.amount(Style.piece("tick", new(-14, -13, 28, 26)), Style.title(("ui.companion", 1030203, "Highest level"), 0, 0, 14, Ink.Good), middle, 302),
            SoulNotice = NoticeIcon.badge(Cost.soul, 121, -5),
            GemNotice = NoticeIcon.badge(Cost.gem, 143, -5));
        GemValue.paidIn(Cost.gem);
        card.add(new HoverLight(card));
        StageLockCaption.fill(reason.format(), companion.unlockCondition, "ui.companion", 10001);
        (CompanionObj, LvXpLevel, LvXpBar) = (companion, level.format(), bar);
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
        MaxLevel.Active = isHired && isMax;
        LvXp.Active = isHired && !isMax;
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
        Node.touches().Tapped += () => Node.findAbove<PlayPopup>()?.popupCompanionViewWin().companionObj(CompanionObj);
    }
}
