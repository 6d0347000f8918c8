using Assets.Lib.text;

namespace Assets.S.play.ui.center.target_monster;

// The card and, below it, what the monster casts or suffers.
public sealed partial class Bhv
{
    const float top = 66, width = 228;

    /// <summary>The hit points take the card's width, or leave room for a shield.</summary>
    const float wholeBar = 212, barBesideShield = 164;

    internal Bhv()
    {
        Image boss, soul;
        Label title, points, cast;
        Widget heading;
        var card = Style.tag(new(0, 0, width, 46),
            heading = new()
            {
                Box = new(9, 16, 0, 0),
                Children = [boss = Style.icon("boss", 0, 0, 21), soul = Style.icon("soul", 0, 0, 21), title = Style.title(("ui.play", 1001, "Lv {l} {n}"), 0, 0, 13, Ink.Bone)],
            },
            HP = new Widget
            {
                Box = new(8, 27, wholeBar, 14),
                Children =
                [
                    HPSlot = Style.piece("gauge_slot", new(0, 0, wholeBar, 14)),
                    HPDamaged = bar("saffron"), HPHealed = bar("moss"), HPGauge = bar("vermilion"),
                    points = Style.title("{c} / {m}", wholeBar / 2, 7, 11, Ink.Bone, TextAlign.Center, 156),
                ],
            },
            Shield = new Widget { Box = new(175, 25, 50, 18), Children = [Style.icon("shield", 9, 9, 18), ShieldValue = Style.text("", 21, 9, 12, Ink.Bone, width: 28)] },
            Hanging.thread(20, top), Hanging.thread(width - 20, top));
        Casting = Style.tag(new(20, 54, width - 40, 24),
            cast = Style.text(("ui.play", 2101, "{t} {s}s"), 10, 12, 11, Ink.Bone, width: 112),
            CastingSpellBar = Style.gauge("soul", new(126, 6, 52, 12), out var spellGauge),
            CastingStatusBar = Style.gauge("teal", new(126, 6, 52, 12), out var statusGauge));
        points.Outline = new(Color.hex("2B2230"));
        cast.Pivot = new(0, 0.5f);
        heading.add(new ArrangeIconListLabel { Icons = [boss, soul], Label = title, Align = ArrangeAlign.left, Space = 3 });
        (TitleText, TitleBossIcon, TitleSoulIcon) = (title.format(), boss, soul);
        (HPValue, CastingLabel, CastingSpellGauge, CastingStatusGauge) = (points.format(), cast.format(), spellGauge, statusGauge);
        hpMax = new(new FormatLabelCore(HPValue, "m"));
        hp = new(new FormatLabelCore(HPValue, "c"));
        shield = ShieldValue.number();
        seconds = CastingLabel.thousandths("s", 1);
        new Widget { Name = "TargetMonster", Box = new(564, top, width, 78), Children = [card, Casting] }.add(this);
    }

    static Image bar(string color) => Style.piece("gauge_" + color, new(2, 2, wholeBar - 4, 10));

    void fitBar(float barWidth)
    {
        if (HPSlot.Box.Width == barWidth) return;
        HPSlot.Box = HPSlot.Box with { Width = barWidth };
        foreach (var bar in (ReadOnlySpan<Image>)[HPGauge, HPDamaged, HPHealed]) bar.Box = bar.Box with { Width = barWidth - 4 };
        var text = HPValue.Label;
        text.Box = text.Box with { X = (barWidth - text.Box.Width) / 2 };
    }
}
