namespace Assets.S.play.ui.common.act;

/// <summary>
/// Says what a thing does on a slate as high as its words, and shows it above on a stage that takes the rest of the
/// place. Long texts scroll.
/// </summary>
public sealed class Demonstration : Widget
{
    const float gap = 6, margin = 9, inset = 3;

    /// <summary>Height of a view in which the figures have their size on the stage, and the least that shows them well.</summary>
    const float fullView = 138, leastView = 70;

    /// <summary>Size and distance of the lines of usual and of long texts.</summary>
    static readonly (float Size, float Step) usual = (14, 22), small = (13, 18);

    readonly string place;
    readonly Image slate;
    Widget? view;
    object? shown;

    /// <param name="place">Where on the stage it is.</param>
    public Demonstration(Rect box, string place)
    {
        Box = box;
        this.place = place;
        addChild(slate = (Image)Style.slate(new(0, 0, box.Width, box.Height)));
        View = addChild(Style.list(new(0, 0, box.Width, box.Height), start: new(0, 0)));
        Text = View.addChild(Style.paragraph("", new(18, margin - inset, box.Width - 36, 0), color: Ink.Bone));
    }

    public ScrollView View { get; }

    public Label Text { get; }

    /// <summary>True when the scene must be played anew: another thing is spoken of, or the stage has another height.</summary>
    public bool write(string words, object subject)
    {
        if (subject == shown && words == Text.Text) return false;
        Text.Text = words;
        var most = Height - gap - leastView;
        var height = print(usual);
        if (height > most) height = MathF.Min(print(small), most);
        if (subject == shown && height == slate.Height) return false;
        shown = subject;
        slate.Box = new(0, Height - height, Width, height);
        View.Box = new(0, Height - height + inset, Width, height - 2 * inset);
        View.reset();
        return true;
    }

    /// <summary>The height of the slate with its words in this size.</summary>
    float print((float Size, float Step) lines) => Text.lines(lines.Size, lines.Step).PrintedHeight + 2 * margin;

    public void play(Act act)
    {
        var height = Height - slate.Height - gap;
        const float floor = 21;
        view?.destroy();
        var scale = height / fullView;
        act.Box = new(Width / 2, height - floor * scale, 0, 0);
        view = addChild(Style.view(place, new(0, 0, Width, height), scale, left: 200, lower: 401, light: new(Width / 2, 0), act));
    }
}
