using Assets.G.dynamic_asset;
using Assets.game.user;
using Assets.game.user.attendance;
using Assets.Lib.text;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.attendance_check_win;

/// <summary>The next gift, shown off.</summary>
public sealed class RewardView : Component
{
    AttendanceReward? shown;

    public required Node Gold { get; init; }
    public required Label GoldValue { get; init; }
    public required Node Gem { get; init; }
    public required Label GemValue { get; init; }
    public required Node Soul { get; init; }
    public required Label SoulValue { get; init; }
    public required Node HeroSkin { get; init; }
    public required UI2DSpriteBhv HeroSkinModel { get; init; }

    /// <summary>Has a place "v" for the name.</summary>
    public required FormatLabel HeroSkinTitle { get; init; }

    BigIntShortValue gold => field ??= new(new LabelCore(GoldValue), "N0");
    BigIntShortValue gems => field ??= new(new LabelCore(GemValue), "N0");
    BigIntShortValue souls => field ??= new(new LabelCore(SoulValue), "N0");

    internal static RewardView layout(Rect box)
    {
        Label goldValue, gemValue, soulValue, skinTitle;
        Node gold, gems, souls, skin;
        var middle = box.Width / 2;
        var model = Portrait.standing(new(20, 30, box.Width - 40, 114));
        var root = Style.showcase(box,
            Style.text(("ui.attendance_check", 101, "Today's reward"), middle, 18, 12, Ink.Bone, TextAlign.Center, box.Width - 20),
            gold = resource("gold_purse", out goldValue),
            gems = resource("gems", out gemValue),
            souls = resource("soul_jar", out soulValue),
            skin = new() { Children = [model.Node, skinTitle = Style.title(("ui.attendance_check", 502, "Skin: {v}"), middle, 159, 14, Ink.Bone, TextAlign.Center, box.Width - 20)] });
        return root.add(new RewardView
        {
            Gold = gold, GoldValue = goldValue, Gem = gems, GemValue = gemValue, Soul = souls, SoulValue = soulValue,
            HeroSkin = skin, HeroSkinModel = model, HeroSkinTitle = skinTitle.format(),
        });

        Node resource(string icon, out Label value) => new()
        {
            Children = [Style.icon(icon, middle, 84, 96), value = Style.title("", middle, 153, 22, Ink.Bone, TextAlign.Center, box.Width - 20)],
        };
    }

    public void show(AttendanceReward reward)
    {
        gold.set(reward.amount);
        gems.set(reward.amount);
        souls.set(reward.amount);
        if (reward == shown) return;
        shown = reward;
        Gold.Active = reward.kind == AttendanceRewardKind.gold;
        Gem.Active = reward.kind == AttendanceRewardKind.gem;
        Soul.Active = reward.kind == AttendanceRewardKind.soul;
        HeroSkin.Active = reward.kind == AttendanceRewardKind.hero_skin;
        if (!HeroSkin.Active) return;
        var skin = UserDataHolder.current!.hero.skins.findSkin(reward.skinId);
        HeroSkinModel.Asset = skin?.row.icon;
        HeroSkinTitle.assignFree("v", skin?.row.textRow?.name ?? "");
        HeroSkinTitle.updateUI();
    }
}
