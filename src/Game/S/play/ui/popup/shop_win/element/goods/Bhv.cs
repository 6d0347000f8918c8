using Assets.game.user;
using Assets.game.user.shop;
using Assets.G.dynamic_asset;
using Assets.Lib.text;

namespace Assets.S.play.ui.popup.shop_win.element.goods;

/// <summary>Gold, gems or souls. A ribbon says how much comes on top.</summary>
public sealed class Bhv : element.Bhv
{
    readonly ShopPage kind;
    readonly BigIntShortValue reward;
    readonly BigIntShortValue? bonus;

    public Bhv(ResourcePack item, ShopPage kind, float width) : base(item, width)
    {
        this.kind = kind;
        var (icon, picture, bonusPerMille) = kind switch
        {
            ShopPage.gold => ("gold", item.rowHandle.artwork1, item.goldBonusPerMille),
            ShopPage.gem => ("gem", item.rowHandle.artwork2, item.gemBonusPerMille),
            _ => ("soul", item.rowHandle.artwork3, item.soulBonusPerMille),
        };
        var middle = width / 2;
        var image = Style.icon("", middle - 12, 70, 104);
        Img = image.add(new UI2DSpriteBhv { Asset = picture });
        RewardValue = Style.title("", 0, 0, 20);
        reward = RewardValue.amount();
        Node.addChild(Style.showcase(new(12, 36, width - 24, 140), image));
        Node.addChild(Style.amount(Style.icon(icon, 0, 0, 28), RewardValue, middle, bonusPerMille > 0 ? 218 : 232));
        if (bonusPerMille < 1) return;

        var ribbon = Style.piece("ribbon", new(middle - 50, 164, 100, 24), Style.title("+" + PercentFormat.perMille(bonusPerMille), 50, 11.5f, 13, Ink.Bone, TextAlign.Center, 92));
        BonusRewardValue = Style.title(("ui.shop", 30101, "+{v}"), middle, 246, 16, Ink.Good, TextAlign.Center, width - 24).format();
        bonus = BonusRewardValue.amount("v", "N0");
        Node.addChild(ribbon);
        Node.addChild(BonusRewardValue.Label);
    }

    public UI2DSpriteBhv Img { get; }

    public Label RewardValue { get; }

    /// <summary>None without a bonus.</summary>
    public FormatLabel? BonusRewardValue { get; }

    /// <summary>Gold and souls grow with the player.</summary>
    public override void updateUI()
    {
        base.updateUI();
        var (amount, more) = kind switch
        {
            ShopPage.gold => (ItemObj.goldBase, ItemObj.goldBonus),
            ShopPage.gem => (ItemObj.gems, ItemObj.gemBonus),
            _ => (ItemObj.soulsBase, ItemObj.soulsBonus),
        };
        reward.set(amount);
        if (bonus == null) return;
        bonus.set(more);
        BonusRewardValue!.updateUI();
    }
}
