using Assets.Lib.text;

namespace Assets.S.play.ui.bottom.monster_level;

/// <summary>The level of the monsters on the field, where the stage's number doesn't say it.</summary>
public sealed class Bhv : UiBhv
{
    readonly LongValue level;

    internal Bhv()
    {
        var tag = Style.tag(new(700, -33, 92, 28), TextValue = Style.title("Lv {v}", 46, 14, 13, Ink.Bone, TextAlign.Center, 80).format());
        tag.Active = false;
        level = TextValue.number("v");
        tag.add(this);
    }

    public FormatLabel TextValue { get; }

    public long ValueLevel
    {
        set
        {
            level.set(value);
            TextValue.updateUI();
        }
    }
}
