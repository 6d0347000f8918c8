namespace Assets.S.play.ui.common.notice;

/// <summary>The card that notices are written on.</summary>
static class NoticeCard
{
    public const float Height = 30;

    const float width = 312;

    /// <summary>One line with a cross behind it.</summary>
    public static Widget line(Caption words, out Label title)
    {
        title = Style.text(words, 14, Height / 2, 12);
        Widget cross;
        var card = Style.notice(new(0, 0, width, Height), title, cross = close(Height / 2));
        return fit(card, [title], 32, [cross]);
    }

    /// <summary>One line, a button that helps, and a cross.</summary>
    public static Widget line(Caption words, Caption help, out Label title, out Button button)
    {
        title = Style.text(words, 14, Height / 2, 12);
        Widget cross;
        button = Style.button(Card.teal, help, new(width - 134, 3, 102, 22), 12);
        var card = Style.notice(new(0, 0, width, Height), title, button, cross = close(Height / 2));
        return fit(card, [title], 142, [(Widget)button.Node, cross]);
    }

    /// <summary>A picture of 60 units, and a title with a line below it.</summary>
    public static Widget picture(out Image icon, out Label title, out Label desc)
    {
        icon = Style.icon("", PictureFold.Height / 2, PictureFold.Height / 2, 60);
        (title, desc) = (Style.title("", 0, 0, 14), Style.text("", 0, 0, 12, Ink.Soft));
        var stub = new Widget { Children = [Style.piece("stub", new(1, 1, PictureFold.Height, PictureFold.Height - 2)), icon] };
        var cross = close(0);
        var card = Style.notice(new(0, 0, width, PictureFold.Height), stub, title, desc, cross);
        card.add(new PictureFold(stub, title, desc, cross));
        return fit(card, [title, desc], 34, [cross]);
    }

    public static Widget close(float y, float cardWidth = width)
    {
        var cross = Style.piece("cross", new(cardWidth - 25, y - 8, 16, 16));
        cross.Name = "Close";
        cross.add(new HitShape());
        return cross;
    }

    static Widget fit(Widget card, Label[] words, float besides, Widget[] atEnd)
    {
        card.add(new HitShape());
        card.add(new NoticeFit(words, besides, atEnd));
        return card;
    }
}
