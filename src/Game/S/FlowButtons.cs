namespace Assets.S;

/// <summary>Pieces that the screens around play share.</summary>
static class FlowButtons
{
    /// <summary>A sheet, with a ribbon if it has a title, hidden until it is needed.</summary>
    public static Widget page(Rect box, Caption? title, params Node[] contents)
    {
        var page = Style.felt(box);
        page.addChild(Style.sheet(new(10, 16, box.Width - 20, box.Height - 26)));
        if (title is { } caption) page.addChild(Style.ribbon(caption, box.Width / 2, -14));
        foreach (var part in contents) page.addChild(part);
        page.add(new Animator(Motion.show));
        page.Active = false;
        return page;
    }

    /// <summary>A few words in the middle of a page.</summary>
    public static Label message(Caption caption, Rect box, float size, Color? color = null)
    {
        var message = Style.paragraph(caption, box, size, color);
        message.Align = TextAlign.Center;
        return message;
    }

    /// <summary>A button that code puts to its place on a page.</summary>
    public static Button choice(Card card, Caption caption, params Node[] more)
    {
        var button = Style.button(card, new(0, 0, 280, 52), [Style.onCard(Style.title(caption, 140, more.Length > 0 ? 18 : 26, 16, align: TextAlign.Center), card), .. more]);
        button.Node.Active = false;
        return button;
    }

    /// <summary>When a copy was written.</summary>
    public static Label date() => Style.text("{yy}-{mm}-{dd} {hour}:{min}:{sec}", 140, 38, 11, Ink.Dark, TextAlign.Center, 260);

    /// <summary>A button that waits until something needs it.</summary>
    public static Button hidden(Card card, Caption caption, Rect box)
    {
        var button = Style.button(card, caption, box);
        button.Node.Active = false;
        return button;
    }

    public static void showDate(this FormatLabel label, DateTime date)
    {
        label.assignFree("yy", date.Year.ToString());
        label.assignFree("mm", date.Month.ToString("00"));
        label.assignFree("dd", date.Day.ToString("00"));
        label.assignFree("hour", date.Hour.ToString("00"));
        label.assignFree("min", date.Minute.ToString("00"));
        label.assignFree("sec", date.Second.ToString("00"));
        label.updateUI();
    }

    public static void place(this Button button, float x, float y, Action action)
    {
        button.Node.Active = true;
        button.Node.LocalPosition = new(x, y, 0);
        button.onClick(action);
    }

    public static void dismiss(this Button button)
    {
        button.Node.Active = false;
        button.onClick(null);
    }
}
