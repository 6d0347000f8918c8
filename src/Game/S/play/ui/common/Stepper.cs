namespace Assets.S.play.ui.common;

/// <summary>A number between a button that lowers it and one that raises it, and behind them the size of a step.</summary>
static class Stepper
{
    const float height = 44;

    public static Widget layout(Caption caption, float x, float y, out Label value, out Button prev, out Button next, out Button multiply)
    {
        prev = turn(new(0, 0, 40, height), isBack: true);
        next = turn(new(190, 0, 40, height), isBack: false);
        multiply = Style.button(Card.step, "x1", new(242, 0, 58, height), 17);
        return new()
        {
            Box = new(x, y, 300, height),
            Children =
            [
                prev.Node, Style.hollow(new(46, 0, 138, height), value = Style.title(caption, 69, 22, 18, align: TextAlign.Center, width: 128)),
                next.Node, multiply.Node,
            ],
        };
    }

    /// <summary>A button with the arrow that turns pages and steps numbers.</summary>
    public static Button turn(Rect box, bool isBack)
    {
        var arrow = Stepper.arrow(box.Width / 2, box.Height / 2);
        arrow.FlipX = isBack;
        return Style.button(Card.teal, box, arrow);
    }

    /// <summary>Points to the right.</summary>
    public static Image arrow(float x, float y) => Style.piece("next", new(x - 8, y - 8, 16, 16));
}
