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

    public required Widget Bg { get; init; }
    public required FormatLabel Day { get; init; }
    public required Node Complete { get; init; }

    public required Node Gold { get; init; }
    public required Label GoldValue { get; init; }
    public required Node Gem { get; init; }
    public required Label GemValue { get; init; }
    public required Node Soul { get; init; }
    public required Label SoulValue { get; init; }

    /// <summary>Souls that grow with the best stage; their place "v" says how many shares.</summary>
    public required Node SoulLevel { get; init; }

    public required FormatLabel SoulLevelValue { get; init; }
    public required Node HeroSkin { get; init; }
    public required UI2DSpriteBhv HeroSkinModel { get; init; }

    public Color BgIdleColor { get; init; } = Color.White;
    public Color BgHighlightColor { get; init; } = Color.hex("FFC457");

    BigIntShortValue gold => field ??= new(new LabelCore(GoldValue), "N0");
    BigIntShortValue gems => field ??= new(new LabelCore(GemValue), "N0");
    BigIntShortValue souls => field ??= new(new LabelCore(SoulValue), "N0");
    IntValue soulLevel => field ??= new(new FormatLabelCore(SoulLevelValue, "v"));

    AttendanceCheckWin ownerWinBhv => field ??= Node.findAbove<AttendanceCheckWin>()!;

    internal static Bhv layout(float x, float y)
    {
        Label day, goldValue, gemValue, soulValue, levelValue;
        Node gold, gems, souls, level, skin, tick;
        var model = Portrait.standing(new(6, 20, 54, 56));
        var cell = Style.row(new(x, y, 66, 80),
            day = Style.text(("ui.attendance_check", 10001, "Day {v}"), 33, 12, 10, Ink.Soft, TextAlign.Center, 60),
            gold = resource("gold", out goldValue), gems = resource("gem", out gemValue),
            souls = resource("soul", out soulValue), level = resource("soul", out levelValue),
            skin = new() { Children = [model.Node] },
            tick = Style.piece("tick", new(30, 24, 34, 31)));
        levelValue.Text = "x{v}";
        return cell.add(new Bhv
        {
            Bg = cell, Day = day.format(), Complete = tick, Gold = gold, GoldValue = goldValue, Gem = gems, GemValue = gemValue,
            Soul = souls, SoulValue = soulValue, SoulLevel = level, SoulLevelValue = levelValue.format(), HeroSkin = skin, HeroSkinModel = model,
        });

        static Node resource(string icon, out Label value) =>
            new() { Children = [Style.icon(icon, 33, 39, 36), value = Style.title("", 33, 67, 13, align: TextAlign.Center, width: 60)] };
    }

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
        if (HeroSkin.Active) HeroSkinModel.Asset = UserDataHolder.current!.hero.skins.findSkin(reward.skinId)?.row.icon;
        if (isShown) updateUI();
        return this;
    }

    /// <summary>From 0 on.</summary>
    public Bhv index(int index)
    {
        if (index == day) return this;
        day = index;
        Day.assignFree("v", (index + 1).ToString());
        Day.updateUI();
        return this;
    }

    public override void updateUI()
    {
        if (gift == null || ownerWinBhv.SelectedObj is not { } calendar) return;
        var claimed = calendar.getProgress();
        Complete.Active = day < claimed;
        Bg.Color = day == claimed ? BgHighlightColor : BgIdleColor;
    }

    protected override void onCreate() => this.updateUIOnUpdate(true);

    protected override void onReset() => gift = null;
}
