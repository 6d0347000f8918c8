namespace Assets.S.play.ui.center.target_monster;

// The card and, below it, what the monster casts or suffers.
public sealed partial class Bhv
{
    const float top = 66, width = 228;

    internal static Bhv layout()
    {
        Image boss, soul, damaged, healed, gauge;
        Label title, hpValue, shieldValue, cast;
        Widget heading, hp, shield, casting, spellBar, statusBar;
        var card = Style.tag(new(0, 0, width, 46),
            heading = new()
            {
                Box = new(9, 16, 0, 0),
                Children = [boss = Style.icon("boss", 0, 0, 21), soul = Style.icon("soul", 0, 0, 21), title = Style.title(("ui.play", 1001, "Lv {l} {n}"), 0, 0, 13, Ink.Bone)],
            },
            hp = new()
            {
                Box = new(8, 27, 164, 14),
                Children =
                [
                    Style.piece("gauge_slot", new(0, 0, 164, 14)),
                    damaged = bar("saffron"), healed = bar("moss"), gauge = bar("vermilion"),
                    hpValue = Style.title("{c} / {m}", 82, 7, 11, Ink.Bone, TextAlign.Center, 156),
                ],
            },
            shield = new() { Box = new(175, 25, 50, 18), Children = [Style.icon("shield", 9, 9, 18), shieldValue = Style.text("", 21, 9, 12, Ink.Bone, width: 28)] },
            Hanging.thread(20, top), Hanging.thread(width - 20, top));
        casting = Style.tag(new(20, 54, width - 40, 24),
            cast = Style.text(("ui.play", 2101, "{t} {s}"), 10, 12, 11, Ink.Bone, width: 112),
            spellBar = Style.gauge("soul", new(126, 6, 52, 12), out var spellGauge),
            statusBar = Style.gauge("teal", new(126, 6, 52, 12), out var statusGauge));
        hpValue.Outline = new(Color.hex("2B2230"));
        heading.add(new ArrangeIconListLabel { Icons = [boss, soul], Label = title, Align = ArrangeAlign.left, Space = 3 });
        return new Widget { Name = "TargetMonster", Box = new(564, top, width, 78), Children = [card, casting] }.add(new Bhv(hpValue.format(), shieldValue, cast.format())
        {
            HP = hp, Shield = shield, Casting = casting, TitleText = title.format(), TitleBossIcon = boss, TitleSoulIcon = soul,
            HPGauge = gauge, HPDamaged = damaged, HPHealed = healed,
            CastingSpellBar = spellBar, CastingSpellGauge = spellGauge, CastingStatusBar = statusBar, CastingStatusGauge = statusGauge,
        });
    }

    static Image bar(string color) => Style.piece("gauge_" + color, new(2, 2, 160, 10));
}
