using Assets.data.table;
using Assets.G.textmp;
using Assets.game.local;

namespace Assets.S.play.stage.text;

/// <summary>
/// A text that rises from the stage, cut from paper on a sheet of ink that is readable on any ground. It is over when it
/// has moved once. Each kind has its own look and motion.
/// </summary>
public abstract class Bhv : EntityBhv
{
    const int overBars = 10;

    protected const string words = "in_game";

    protected static readonly Color saffron = Color.hex("F0A830"), moss = Color.hex("A9D465"), teal = Color.hex("7FDDDC");

    /// <summary>Pops, rises and fades.</summary>
    protected static readonly Clip rise = rising(0);

    protected Bhv(Color color, float size, Clip show)
    {
        Text = new() { Size = size, Style = FontStyle.Heavy, Color = color, Outline = new(Color.hex("2B2230")), Order = overBars, Markup = false };
        ani = Text.add(new Animator(show));
        Text.add(this);
    }

    public StageText Text { get; }

    public Animator ani { get; }

    public bool isOver => ani.NormalizedTime > 1;

    /// <summary>A row of the stage's words. In Korean and Japanese they have few, but dense letters.</summary>
    protected TableText word(int textId)
    {
        var text = Text.add(new TableText { TableName = words, TextID = textId });
        Text.add(new LocalizedText { Language = Language.kr, Font = FontKind.BMH, TextSet = TextSetKind.in_game25, FontSize = 18 });
        Text.add(new LocalizedText { Language = Language.jp, Font = FontKind.JKG_M_3, TextSet = TextSetKind.in_game25, FontSize = 18 });
        Text.add(new LocalizedTextHeader { UseFontSize = true });
        return text;
    }

    /// <summary>Who is healed behind a shield shows both, one beside the other.</summary>
    protected static Clip rising(float aside) => new Clip("show", 0.9f)
        .during(0, 0.12f, Ease.OutBack).scale(0.4f, 1)
        .during(0, 0.3f, Ease.Out).x(aside * 0.6f, aside)
        .y([(0, 0), (0.15f, 18, Ease.Out), (0.9f, 64)])
        .during(0.6f, 0.9f).alpha(1, 0);
}
