using Assets.Lib.text;
using Assets.S.play.stage.modes;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.center.haul;

/// <summary>What the hero brings home from a dungeon that the player has left. It hangs before the curtain and a little longer.</summary>
public sealed class Bhv : TimedBanner
{
    const float top = 92, first = 56, pitch = 92;

    readonly Image place;
    readonly Widget all;
    readonly Node gold, souls, experience;
    readonly BigIntShortValue goldValue, soulValue, experienceValue;

    internal Bhv() : base(Banner.con())
    {
        Con.addChild(all = Style.tag(new(0, top, 0, 48),
            place = Style.icon("", 29, 24, 36),
            new Widget
            {
                Box = new(first, 24, 0, 0),
                Children = [gold = won("gold", out var goldText), souls = won("soul", out var soulText), experience = won("party", out var experienceText)],
            }));
        (goldValue, soulValue, experienceValue) = (goldText.amount(), soulText.amount(), experienceText.amount());
        new Node("Haul") { Children = [Con] }.add(this);
    }

    protected override float stay => 3;

    /// <param name="icon">Of the dungeon.</param>
    public void show(string icon, in Winnings prize)
    {
        place.Path = "icons/" + icon;
        (bool Gold, bool Souls, bool Experience) has = (BigInt.isPositive(prize.gold), BigInt.isPositive(prize.souls), prize.experience > 0);
        var count = (has.Gold ? 1 : 0) + (has.Souls ? 1 : 0) + (has.Experience ? 1 : 0);
        if (count == 0) return;
        IconLine.arrange(pitch, (gold, has.Gold), (souls, has.Souls), (experience, has.Experience));
        goldValue.set(prize.gold);
        soulValue.set(prize.souls);
        experienceValue.set(prize.experience);
        var width = first + count * pitch + 4;
        all.Box = new(400 - width / 2, top, width, 48);
        showWithAni();
    }

    static Widget won(string icon, out Label amount) =>
        Style.amount(Style.icon(icon, 0, 0, 26), amount = Style.title("", 0, 0, 15, Color.hex("FFD979")), 0, 0, ArrangeAlign.left, space: 3);
}
