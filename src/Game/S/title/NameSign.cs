using Assets.G.gui;

namespace Assets.S.title;

/// <summary>The game's name in letters of card that hang from the flies, each on its own thread.</summary>
static class NameSign
{
    const float size = 108, middle = 112, space = 4;

    static readonly Color saffron = Color.hex("F0A830"), vermilion = Color.hex("E0503A"), teal = Color.hex("4FB0A0");

    /// <summary>Where the thread holds a letter: from its middle in parts of its width, and how far down.</summary>
    static readonly (string Letter, Color Card, float Hook, float Top)[] letters =
        [("A", saffron, 0, 80), ("s", Ink.Bone, 0, 96), ("h", vermilion, -0.36f, 80), ("b", Ink.Bone, -0.36f, 80), ("o", saffron, 0, 96), ("w", teal, 0, 108)];

    public static Node build()
    {
        var sign = new Node("name");
        var x = (Camera.CanvasSize.X - letters.Sum(l => widthOf(l.Letter) + space) + space) / 2;
        for (var i = 0; i < letters.Length; i++)
        {
            var width = widthOf(letters[i].Letter);
            sign.addChild(hang(i, x + width / 2, width));
            x += width + space;
        }
        return sign;
    }

    /// <summary>A letter turns about the upper end of its thread.</summary>
    static Node hang(int place, float x, float width)
    {
        var (letter, card, hook, top) = letters[place];
        var face = write(letter, card, -hook * width);
        face.Shadow = new(Ink.Dark.withAlpha(0.9f), new(0, -5));
        var shade = write(letter, Ink.Edge.withAlpha(0.35f), -hook * width);
        shade.LocalPosition += new Vector3(5, -10, 0);

        // No two letters swing alike.
        var seconds = 4.2f + 0.5f * place;
        var angle = place % 2 == 0 ? 1.3f : -1.1f;
        return new Widget
        {
            Box = new(x + hook * width, 0, 0, 0),
            Children = [Style.fill(Ink.Bone.withAlpha(0.55f), new(-0.5f, 0, 1, top)), shade, face],
            Components = [new Animator(new Clip("sway", seconds) { Loop = true }.angle([(0, -angle), (seconds / 2, angle, Ease.InOut), (seconds, -angle, Ease.InOut)]))],
        };
    }

    static float widthOf(string letter) => write(letter, Ink.Bone, 0).PrintedWidth;

    static Label write(string letter, Color color, float x)
    {
        var label = Style.title(letter, x, middle, size, color, TextAlign.Center);
        label.add(new EnglishLabel()).updateFont();        // it is measured before it is seen
        return label;
    }
}
