namespace Assets.S.play.ui.common.notice;

/// <summary>The card that notices are written on.</summary>
static class NoticeCard
{
    const float width = 312, height = 30, iconHeight = 66;

    /// <summary>One line with a cross behind it.</summary>
    public static Widget line(Caption words, out Label title)
    {
        title = Style.text(words, 14, height / 2, 12);
        Widget cross;
        var card = Style.notice(new(0, 0, width, height), title, cross = close(height / 2));
        return fit(card, [title], 46, [cross]);
    }

    /// <summary>One line, a button that helps, and a cross.</summary>
    public static Widget line(Caption words, Caption help, out Label title, out Button button)
    {
        title = Style.text(words, 14, height / 2, 12);
        Widget cross;
        button = Style.button(Card.teal, help, new(width - 134, 3, 102, 22), 12);
        var card = Style.notice(new(0, 0, width, height), title, button, cross = close(height / 2));
        return fit(card, [title], 156, [(Widget)button.Node, cross]);
    }

    /// <summary>A picture of 60 units, and a title with a line below it.</summary>
    public static Widget picture(out Image icon, out Label title, out Label desc) =>
        picture(out icon, title = Style.title("", 80, 23, 14), desc = Style.text("", 80, 43, 12, Ink.Soft));

    public static Widget picture(out Image icon, params Label[] words)
    {
        icon = Style.icon("", iconHeight / 2, iconHeight / 2, 60);
        Widget cross;
        var card = Style.notice(new(0, 0, width, iconHeight), [Style.piece("stub", new(1, 1, iconHeight, iconHeight - 2)), icon, .. words, cross = close(iconHeight / 2)]);
        return fit(card, words, 114, [cross]);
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
