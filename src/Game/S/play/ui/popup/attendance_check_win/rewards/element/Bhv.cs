using Assets.G.dynamic_asset;
using Assets.game.user;
using Assets.game.user.attendance;
using Assets.Lib.text;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.attendance_check_win.rewards.element;

/// <summary>A day of the calendar: its gift, and whether it was taken.</summary>
public sealed class Bhv : UiBhv
{
    AttendanceReward? gift;
    int day = -1;

    /// <summary>Of the gift, and of the print that the stamp leaves on it.</summary>
    internal static readonly Vector2 Middle = new(33, 38);

    readonly Widget content;

    internal Bhv(Vector2 place)
    {
        var model = Portrait.standing(new(6, 20, 54, 56));
        var cell = Style.row(new(place.X, place.Y, 66, 80),
            Day = Style.text(("ui.attendance_check", 10001, "Day {v}"), 33, 12, 10, Ink.Soft, TextAlign.Center, 60).format(),
            content = new()
            {
                Box = new(0, 0, 66, 80),
                Children =
                [
                    Gold = resource("gold", out var goldValue), Gem = resource("gem", out var gemValue),
                    Soul = resource("soul", out var soulValue), SoulLevel = resource("soul", out var levelValue),
                    HeroSkin = new() { Children = [model.Node] },
                ],
            },
            Complete = new Image { Path = "kit/stamp", Box = new(Middle.X - 21, Middle.Y - 21, 42, 42) });
        levelValue.Text = "x{v}";
        (Bg, GoldValue, GemValue, SoulValue, SoulLevelValue, HeroSkinModel) = (cell, goldValue, gemValue, soulValue, levelValue.format(), model);
        cell.add(this);

        static Node resource(string icon, out Label value) =>
            new() { Children = [Style.icon(icon, 33, 39, 36), value = Style.title("", 33, 67, 13, align: TextAlign.Center, width: 60)] };
    }

    public Widget Bg { get; }
    public FormatLabel Day { get; }
    public Node Complete { get; }

    public Node Gold { get; }
    public Label GoldValue { get; }
    public Node Gem { get; }
    public Label GemValue { get; }
    public Node Soul { get; }
    public Label SoulValue { get; }

    /// <summary>Souls that grow with the best stage; their place "v" says how many shares.</summary>
    public Node SoulLevel { get; }

    public FormatLabel SoulLevelValue { get; }
    public Node HeroSkin { get; }
    public UI2DSpriteBhv HeroSkinModel { get; }

    public Color BgIdleColor { get; init; } = Color.White;
    public Color BgHighlightColor { get; init; } = Color.hex("FFC457");

    BigIntShortValue gold => field ??= GoldValue.amount();
    BigIntShortValue gems => field ??= GemValue.amount();
    BigIntShortValue souls => field ??= SoulValue.amount();
    LongValue soulLevel => field ??= SoulLevelValue.number("v");

    AttendanceCheckWin ownerWinBhv => field ??= Node.findAbove<AttendanceCheckWin>()!;

    public Bhv reward(AttendanceReward? reward)
    {
        gift = reward;
        if (reward == null) return this;
        var isSoul = reward.kind == AttendanceRewardKind.soul;
        Gold.Active = reward.kind == AttendanceRewardKind.gold;
        Gem.Active = reward.kind == AttendanceRewardKind.gem;
        Soul.Active = isSoul && reward.soulLevel < 1;
        SoulLevel.Active = isSoul && reward.soulLevel >= 1;
        HeroSkin.Active = reward.kind == AttendanceRewardKind.hero_skin;
        if (Gold.Active) gold.set(reward.amount);
        if (Gem.Active) gems.set(reward.amount);
        if (Soul.Active) souls.set(reward.amount);
        if (SoulLevel.Active)
        {
            soulLevel.set(reward.soulLevel);
            SoulLevelValue.updateUI();
        }
        if (HeroSkin.Active) HeroSkinModel.Asset = UserDataHolder.user.hero.skins.findSkin(reward.skinId)?.row.icon;
        if (isShown) updateUI();
        return this;
    }

    /// <summary>From 0 on.</summary>
    public Bhv index(int index)
    {
        if (index == day) return this;
        day = index;
        // No hand stamps straight.
        Complete.Angle = index * 37 % 41 - 20;
        Day.assignFree("v", (index + 1).ToString());
        Day.updateUI();
        return this;
    }

    public override void updateUI()
    {
        if (gift == null || ownerWinBhv.SelectedObj is not { } calendar) return;
        var claimed = calendar.getProgress();
        Complete.Active = day < claimed;
        content.Alpha = Complete.Active ? 0.5f : 1;
        Bg.Color = day == claimed ? BgHighlightColor : BgIdleColor;
    }

    protected override void onCreate() => this.updateUIOnUpdate(true);

    protected override void onReset() => gift = null;
}
