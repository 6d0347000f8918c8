namespace Assets.G.ui.style;

/// <summary>
/// A note with a padlock and the reason, in place of the face of a button that isn't open to the player yet. He can still
/// press it, and is told the same.
/// </summary>
public sealed class ClosedDoor : Component
{
    readonly Node[] face;
    readonly Widget note, line;
    readonly FormatLabel reason;

    internal ClosedDoor(Widget button, float size)
    {
        face = [.. button.Children];
        var (width, height) = (button.Width, button.Height);
        var words = Style.title("", 0, 0, size, Ink.Soft);
        reason = words.format();
        line = Style.amount(Style.icon("lock", 0, 0, MathF.Min(32, height * 0.7f)), words, width / 2, height / 2);
        note = button.addChild(Style.hollow(new(0, 0, width, height), line));
        note.Active = false;
        button.add(this);
    }

    /// <param name="value">For a place "v" in the text.</param>
    public void close(string table, int textId, string? value = null)
    {
        reason.showTable(table, textId);
        if (value != null)
        {
            reason.assignFree("v", value);
            reason.updateUI();
        }
        show(true);
    }

    public void open() => show(false);

    /// <summary>The note covers so much beside the button as well, where a neighbour has gone.</summary>
    public void reachLeft(float by)
    {
        var width = ((Widget)Node).Width + by;
        note.Box = note.Box with { X = -by, Width = width };
        line.Box = line.Box with { X = width / 2 };
    }

    void show(bool isClosed)
    {
        if (note.Active == isClosed) return;
        note.Active = isClosed;
        foreach (var part in face) part.Active = !isClosed;
    }
}

public static partial class Style
{
    /// <summary>Lets a button be closed. Its parts must not be switched by anybody else.</summary>
    public static ClosedDoor closed(Button button, float size = 14) => new((Widget)button.Node, size);
}
