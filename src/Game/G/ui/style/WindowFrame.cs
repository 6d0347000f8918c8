namespace Assets.G.ui.style;

/// <summary>
/// A window of the game: felt, ribbon, close button, and what it shows. <see cref="Con"/> holds all of it and
/// carries the window's motions.
/// </summary>
public sealed class WindowFrame : Panel
{
    /// <summary>The sheets of a large window: one for the whole page, or one to choose from and one for what is chosen.</summary>
    public static readonly Rect Page = new(16, 88, 768, 376), List = new(16, 88, 312, 376), Detail = new(336, 88, 448, 376);

    WindowFrame(IEnumerable<Clip> motions, Button? close, params Node[] parts)
    {
        Close = close;
        FadeTime = Motion.CloseTime;
        Con = addChild(new Node("Con") { Children = parts, Components = [new Animator([Motion.show, .. motions])] });
    }

    public Node Con { get; }

    public Button? Close { get; }

    /// <summary>The words on the ribbon, for windows that show one of several things.</summary>
    public Label Title => Con.find<RibbonFit>(includeInactive: true)!.Title;

    /// <summary>A window that fills the canvas below the counters. With tabs, its ribbon stands on the right.</summary>
    public static WindowFrame large(Caption title, bool hasTabs, IEnumerable<Clip> motions, params Node[] contents)
    {
        var close = Style.close(750, 50);
        var window = new WindowFrame(motions, close, [Style.felt(new(8, 48, 784, 432)), Style.ribbon(title, hasTabs ? 728 : 400, 53, hasTabs), close, .. contents]);
        window.addChild(new Night());
        return window;
    }

    /// <summary>A smaller window with one sheet and its ribbon on the upper edge.</summary>
    public static WindowFrame small(Caption title, Rect felt, IEnumerable<Clip> motions, params Node[] contents)
    {
        var close = Style.close(felt.Right - 26, felt.Y - 12);
        return new(motions, close, [.. smallParts(title, felt), close, .. contents]);
    }

    /// <summary>The same without a seal: the player has to answer.</summary>
    public static WindowFrame answered(Caption title, Rect felt, params Node[] contents) => new([], null, [.. smallParts(title, felt), .. contents]);

    static Node[] smallParts(Caption title, Rect felt) =>
    [
        Style.felt(felt),
        Style.sheet(new(felt.X + 12, felt.Y + 28, felt.Width - 24, felt.Height - 48)),
        Style.ribbon(title, felt.X + felt.Width / 2, felt.Y - 14, isLarge: true),
    ];

    /// <summary>A question over everything else. Boxes count from the corner of its felt.</summary>
    public static WindowFrame question(params Node[] contents)
    {
        var window = new WindowFrame([], null, Style.felt(new(224, 136, 352, 208)), Style.sheet(new(232, 152, 336, 184)), new Widget { Box = new(224, 136, 352, 208), Children = contents });
        window.addChild(Style.blackout());
        window.Depth = SystemDepth.question;
        return window;
    }
}
