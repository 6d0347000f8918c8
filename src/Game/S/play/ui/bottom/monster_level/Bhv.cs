using Assets.Lib.text;

namespace Assets.S.play.ui.bottom.monster_level;

/// <summary>The level of the monsters on the field, where the stage's number doesn't say it.</summary>
public sealed class Bhv : UiBhv
{
    readonly LongValue level;

    public Bhv(FormatLabel text)
    {
        TextValue = text;
        level = new(new FormatLabelCore(text, "v"));
    }

    public FormatLabel TextValue { get; }

    internal static Bhv layout()
    {
        var text = Style.title("Lv {v}", 46, 14, 13, Ink.Bone, TextAlign.Center, 80);
        var tag = Style.tag(new(700, -33, 92, 28), text);
        tag.Active = false;
        return tag.add(new Bhv(text.format()));
    }

    public long ValueLevel
    {
        set
        {
            level.set(value);
            TextValue.updateUI();
        }
    }
}
