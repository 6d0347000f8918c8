using Assets.Framework.res;
using Assets.game.user.shop;
using Assets.G.dynamic_asset;
using Assets.Lib.text;

namespace Assets.S.play.ui.popup.shop_win.element;

/// <summary>Gold, gems or souls. A ribbon says how much comes on top.</summary>
public abstract class GoodsBhv : Bhv
{
    readonly BigIntShortValue rewardText;
    readonly BigIntShortValue? bonusText;

    protected GoodsBhv(ResourcePack item, float width, string icon, SpriteAssetHandle? picture, int bonusPerMille = 0) : base(item, width)
    {
        var middle = width / 2;
        var image = Style.icon("", middle - 12, 70, 104);
        Img = image.add(new UI2DSpriteBhv { Asset = picture });
        RewardValue = Style.title("", 0, 0, 20);
        rewardText = RewardValue.amount();
        Node.addChild(Style.showcase(new(12, 36, width - 24, 140), image));
        Node.addChild(Style.amount(Style.icon(icon, 0, 0, 28), RewardValue, middle, bonusPerMille > 0 ? 218 : 232));
        if (bonusPerMille < 1) return;

        var ribbon = Style.piece("ribbon", new(middle - 50, 164, 100, 24), Style.title("+" + PercentFormat.perMille(bonusPerMille), 50, 11.5f, 13, Ink.Bone, TextAlign.Center, 92));
        BonusRewardValue = Style.title(("ui.shop", 30101, "+{v}"), middle, 246, 16, Ink.Good, TextAlign.Center, width - 24).format();
        bonusText = BonusRewardValue.amount("v", "N0");
        Node.addChild(ribbon);
        Node.addChild(BonusRewardValue.Label);
    }

    public UI2DSpriteBhv Img { get; }

    public Label RewardValue { get; }

    /// <summary>None without a bonus.</summary>
    public FormatLabel? BonusRewardValue { get; }

    protected abstract BigInt reward { get; }

    protected virtual BigInt bonus => 0;

    /// <summary>Gold and souls grow with the player.</summary>
    public override void updateUI()
    {
        base.updateUI();
        rewardText.set(reward);
        if (bonusText == null) return;
        bonusText.set(bonus);
        BonusRewardValue!.updateUI();
    }
}
