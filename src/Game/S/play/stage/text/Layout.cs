using Assets.data.table;
using Assets.G.textmp;
using Assets.game.local;
using Assets.Lib.textmp;

namespace Assets.S.play.stage.text;

/// <summary>Numbers cut from paper, on a sheet of ink that is readable on any ground.</summary>
static class Layout
{
    /// <summary>Of ordinary numbers and of critical ones.</summary>
    public const float plainSize = 17, criticalSize = 30;

    const string table = "in_game";
    const int overBars = 10;
    const int defendText = 1001, penetratedText = 1002, experienceText = 10001, levelUpText = 100011;

    static readonly Color ink = Color.hex("2B2230"), bone = Color.hex("FFF6E3"), saffron = Color.hex("F0A830"),
        vermilion = Color.hex("E8503A"), moss = Color.hex("A9D465"), teal = Color.hex("7FDDDC");

    /// <summary>Pops, rises and fades.</summary>
    static readonly Clip rise = rising(0);

    /// <summary>Jumps out further, over the usual ones.</summary>
    static readonly Clip burst = new Clip("show", 1.1f)
        .during(0, 0.18f, Ease.OutBack).scale(0.3f, 1)
        .y([(0, 10), (0.18f, 48, Ease.Out), (1.1f, 108)])
        .during(0.8f, 1.1f).alpha(1, 0);

    /// <summary>Flies up over the bar of the unit's life and stays there for a while.</summary>
    static readonly Clip triumph = new Clip("show", 1.6f)
        .during(0, 0.2f, Ease.OutBack).scale(0.4f, 1)
        .during(0, 0.35f, Ease.OutBack).y(20, 100)
        .during(1.3f, 1.6f).alpha(1, 0);

    // Who is healed behind a shield shows both, one beside the other.
    static readonly Clip healing = rising(44), blocking = rising(-44);

    public static Node damaged() => build(bone, plainSize, rise);

    public static Node critical() => build(saffron, criticalSize, burst);

    public static Node lost() => build(vermilion, 18, rise);

    public static Node healed() => build(moss, 18, healing);

    public static Node defend() => word(defendText);

    public static Node stateAttack() => word(penetratedText);

    public static Node levelUp()
    {
        var text = build(saffron, 20, triumph);
        text.add(new TableText { TableName = "ui.play", TextID = levelUpText });
        return text;
    }

    public static Node experience()
    {
        var text = build(moss, 14, rise);
        text.add(new FormatText { UseTable = true, TableName = table, TextID = experienceText });
        return text;
    }

    static Clip rising(float aside) => new Clip("show", 0.9f)
        .during(0, 0.12f, Ease.OutBack).scale(0.4f, 1)
        .during(0, 0.3f, Ease.Out).x(aside * 0.6f, aside)
        .y([(0, 0), (0.15f, 18, Ease.Out), (0.9f, 64)])
        .during(0.6f, 0.9f).alpha(1, 0);

    static Node word(int textId)
    {
        var text = build(teal, 15, blocking);
        text.add(new TableText { TableName = table, TextID = textId });
        // Few, but dense letters.
        text.add(new LocalizedText { Language = Language.kr, Font = FontKind.BMH, TextSet = TextSetKind.in_game25, FontSize = 18 });
        text.add(new LocalizedText { Language = Language.jp, Font = FontKind.JKG_M_3, TextSet = TextSetKind.in_game25, FontSize = 18 });
        text.add(new LocalizedTextHeader { UseFontSize = true });
        return text;
    }

    static StageText build(Color color, float size, Clip show) =>
        new()
        {
            Size = size,
            Style = FontStyle.Heavy,
            Color = color,
            Outline = new(ink),
            Order = overBars,
            Markup = false,
            Components = [new Bhv(), new Animator(show)],
        };
}
