using Assets.game.user;
using Assets.game.user.companion;
using Assets.G.dynamic_asset;
using Assets.G.ui.system;
using Assets.Lib.sound;
using Assets.Lib.text;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.companion_view_win.equip_page.element;

/// <summary>Something that the companion can wear, as high as its description.</summary>
public sealed class Bhv : UiBhv
{
    const int hireFirst = 100003;
    const float width = 470, leastHeight = 130, lowerMargin = 15;

    internal Bhv(CompanionEquipment piece)
    {
        Label lockDesc;
        // The hourglass has its progress under the mark.
        var (side, middle, markY) = (392f, 65f, piece is CompanionEquipment501 ? 24f : 65f);
        var model = Style.plate("", new(12, 14, 84, 84), out var icon);
        var row = Style.row(new(0, 0, width, leastHeight),
            model,
            Style.title(piece.info.textRow?.name ?? "", 110, 20, 15, width: 210),
            DescBg = Style.slate(new(106, 36, 210, 84)),
            Desc = Style.paragraph("", new(116, 44, 192, 0), 12, Ink.Bone),
            Equipped = Style.amount(Style.piece("tick", new(-14, -13, 28, 26)), Style.title(("ui.companion", 1040001, "Equipped"), 0, 0, 14, Ink.Good), side, markY),
            BuyButton = Style.price(Cost.gem, ("ui.companion", 1040002, "Buy"), new(side - 66, middle - 22, 132, 44), out var gems, 16),
            Lock = new() { Children = [Style.icon("lock", side, middle - 16, 28), lockDesc = Style.text("", side, middle + 12, 12, Ink.Soft, TextAlign.Center, 136)] });
        row.Pivot = new(0.5f, 1);
        icon.add(new UI2DSpriteBhv { Asset = piece.info.icon });
        StageLockCaption.fill(lockDesc.format(), piece.getCompanion().unlockCondition, "ui.companion", 10001);
        if (piece is CompanionEquipment501 hourglass) _ = new auto_levelup.Bhv(row, hourglass, side);
        EquipObj = piece;
        ModelAni = model.add(new Animator(new Clip("idle", 1), Motion.pop("levelUp", 0.85f)));
        BuyGemValue = gems;
        row.add(this);
    }

    public CompanionEquipment EquipObj { get; }

    public Label Desc { get; }
    public Widget DescBg { get; }
    public Animator ModelAni { get; }

    // One of these stands on the right.
    public Node Equipped { get; }
    public Node Lock { get; }
    public Button BuyButton { get; }

    public Label BuyGemValue { get; }

    Widget guiWidget => (Widget)Node;

    LongValue gems => field ??= BuyGemValue.number("N0");

    public override void updateUI()
    {
        var (isLocked, isBought) = (EquipObj.getCompanion().isLocked, EquipObj.isBought);
        Lock.Active = isLocked;
        BuyButton.Node.Active = !isLocked && !isBought;
        Equipped.Active = !isLocked && isBought;
        if (BuyButton.Node.Active) gems.set(EquipObj.getPrice());
        Desc.Text = EquipObj.getDescription();
        guiWidget.Height = Math.Max(leastHeight, Desc.Height - Desc.Y + lowerMargin);
        DescBg.Height = guiWidget.Height - 46;
    }

    protected override void onCreate()
    {
        this.updateUIOnUpdate(true);
        BuyButton.onClick(onBuyClicked);
    }

    void onBuyClicked()
    {
        var code = EquipObj.checkBuy();
        if (code == ResultCode.Success) SystemUIMgr.Inst.useGemConfirm.gem(EquipObj.getPrice()).onYes(onBuyConfirmed).hideOnYes(true).show();
        else if (code == RefusalCode.NotHired) PlayBhv.Notices?.showMsg(hireFirst);
        else PlayBhv.Notices?.showResult(code);
    }

    void onBuyConfirmed() => EquipObj.buy(onBuyResult);

    void onBuyResult(QueryResult result)
    {
        if (result.code != ResultCode.Success)
        {
            PlayBhv.Notices?.showResultOf(result);
            return;
        }
        Node.findAbove<CompanionViewWin>()?.playLevelUpAni();
        ModelAni.play("levelUp");
        SoundManager.Inst.playFx(SoundId.Select);
        updateUI();
    }
}
