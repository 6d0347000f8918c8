using HelpViewBhv = Assets.G.ui.system.common.help_view.Bhv;

namespace Assets.G.ui.system.help_confirm;

/// <summary>Explains one thing over everything else. Its sheet grows with what it says.</summary>
public sealed class Bhv : HelpViewBhv
{
    const float textWidth = 400, leastTitle = 400, side = 50, edge = 22, gap = 16, button = 44;

    /// <summary>Seconds in which a press was meant for what lay there before.</summary>
    const float surprise = 0.6f;

    Bhv() : base(Style.title("", 0, 0, 18, align: TextAlign.Center), Style.paragraph("", new(0, 0, textWidth, 0)))
    {
        Con = Style.piece("panel", new(150, 100, 500, 200), TitleText, Image, DescText,
            Confirm = Style.button(Card.moss, ("ui", 201, "OK"), new(0, 0, 146, button), 16));
        Confirm.SafeTime = surprise;
        Con.add(new HitShape());
        Con.add(new Animator(Motion.show));
        var blackout = Style.blackout();
        blackout.sealedBy(() => Confirm.Node);
        new Panel { Depth = SystemDepth.question, Children = [blackout, Con] }.add(this);
    }

    public Widget Con { get; }

    public Button Confirm { get; }

    [Template("g/ui_imp/system_help_confirm/Obj")]
    static Node layout() => new Bhv();

    protected override void onCreate() => Confirm.onClick(hide);

    protected override void arrange()
    {
        var width = Math.Max(leastTitle, TitleText.PrintedWidth) + 2 * side;
        var y = edge;
        place(TitleText, 0, TitleText.Height);
        if (Image.Active) place(Image, Image.Width, Image.Height);
        DescText.Box = new(0, 0, textWidth, 0);                          // or the last page's height would cut this one
        place(DescText, textWidth, DescText.PrintedHeight);
        DescText.Box = DescText.Box with { X = (width - DescText.PrintedWidth) / 2 };        // lines that break early leave room on the right
        place((Widget)Confirm.Node, 146, button);
        var height = y + edge - gap;
        Con.Box = new((Camera.CanvasSize.X - width) / 2, (Camera.CanvasSize.Y - height) / 2, width, height);

        void place(Widget part, float partWidth, float partHeight)
        {
            part.Box = new((width - partWidth) / 2, y, partWidth, partHeight);
            y += partHeight + gap;
        }
    }
}
