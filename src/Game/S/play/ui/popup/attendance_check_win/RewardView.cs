using Assets.G.dynamic_asset;
using Assets.G.ui.tool.bhv;
using Assets.game.user;
using Assets.game.user.attendance;
using Assets.Lib.text;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.attendance_check_win;

/// <summary>The next gift, shown off.</summary>
public sealed class RewardView : Component
{
    AttendanceReward? shown;

    internal RewardView(Rect box)
    {
        var middle = box.Width / 2;
        HeroSkinModel = Portrait.standing(new(20, 30, box.Width - 40, 114));
        Style.showcase(box,
            Style.text(("ui.attendance_check", 101, "Next reward"), middle, 18, 12, Ink.Bone, TextAlign.Center, box.Width - 20),
            ShowHelpConfirm.letters(box.Width - 20, 20),
            Gold = resource("gold_purse", out var goldValue),
            Gem = resource("gems", out var gemValue),
            Soul = resource("soul_jar", out var soulValue),
            HeroSkin = new()
            {
                Children = [HeroSkinModel.Node, HeroSkinTitle = Style.title(("ui.attendance_check", 502, "Costume: {v}"), middle, 159, 14, Ink.Bone, TextAlign.Center, box.Width - 20).format()],
            }).add(this);
        (GoldValue, GemValue, SoulValue) = (goldValue, gemValue, soulValue);

        Node resource(string icon, out Label value) => new()
        {
            Children = [Style.icon(icon, middle, 84, 96), value = Style.title("", middle, 153, 22, Ink.Bone, TextAlign.Center, box.Width - 20)],
        };
    }

    public Node Gold { get; }
    public Label GoldValue { get; }
    public Node Gem { get; }
    public Label GemValue { get; }
    public Node Soul { get; }
    public Label SoulValue { get; }
    public Node HeroSkin { get; }
    public UI2DSpriteBhv HeroSkinModel { get; }

    /// <summary>Has a place "v" for the name.</summary>
    public FormatLabel HeroSkinTitle { get; }

    BigIntShortValue gold => field ??= GoldValue.amount();
    BigIntShortValue gems => field ??= GemValue.amount();
    BigIntShortValue souls => field ??= SoulValue.amount();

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
        var skin = UserDataHolder.user.hero.skins.findSkin(reward.skinId);
        HeroSkinModel.Asset = skin?.row.icon;
        HeroSkinTitle.assignFree("v", skin?.row.textRow?.name ?? "");
        HeroSkinTitle.updateUI();
    }
}
