namespace Assets.S.play.ui.common;

public enum TapState { none, focused, unfocused }

/// <summary>
/// The tab of a window's page. The page that is shown has its tab in front of the sheet; the others lie behind it
/// under a cover.
/// </summary>
public sealed class TapBhv : Button
{
    const TapState invalid = (TapState)7;

    TapState state;

    /// <summary>The face, in drawing order.</summary>
    public required Widget[] Widgets { get; init; }

    public required Widget Unfocused { get; init; }

    public int BaseDepth { get; init; }

    /// <summary>One of a window's tabs, counted from the left.</summary>
    public static TapBhv tab(Caption caption, int place, params Node[] badges)
    {
        Widget on, off;
        Label title;
        // Long words make room for the badges at the right corner.
        var (middle, width) = badges.Length > 0 ? (45, 78) : (49, 90);
        var root = new Widget
        {
            Box = new(28 + 102 * place, 55, 98, 34),
            Children =
            [
                on = Style.piece("tab_on", new(0, 0, 98, 34)),
                title = Style.title(caption, middle, 18, 14, align: TextAlign.Center, width: width),
                off = Style.piece("tab_off", new(0, 5, 98, 28), Style.text(caption, middle, 15, 12, Color.hex("4E3A30"), TextAlign.Center, width)),
                .. badges,
            ],
        };
        root.add(new HoverLight((Image)off));
        root.add(new G.gui.sound.Bhv { eID = G.gui.sound.UISoundID.Menu_Select_00 });
        return root.add(new TapBhv { Widgets = [on, title], Unfocused = off });
    }

    public override void awake()
    {
        base.awake();
        if (state == TapState.none) unfocus();
    }

    /// <summary>Brings the tab to the front; false when it is there.</summary>
    public bool focus() => apply(TapState.focused);

    public bool unfocus() => apply(TapState.unfocused);

    /// <summary>Forgets the state, so that the next one is applied whatever it is.</summary>
    public bool clearState() => remember(TapState.none);

    public bool invalidateState() => remember(invalid);

    bool apply(TapState wanted)
    {
        if (!remember(wanted)) return false;
        var isFocused = wanted == TapState.focused;
        var first = isFocused ? BaseDepth + 1 : BaseDepth - Widgets.Length - 1;
        for (var i = 0; i < Widgets.Length; i++)
        {
            Widgets[i].Depth = first + i;
            // Behind the cover it would shine through while the window fades in.
            Widgets[i].Alpha = isFocused ? 1 : 0;
        }
        if (!isFocused) Unfocused.Depth = BaseDepth - 1;
        Unfocused.Active = !isFocused;
        return true;
    }

    bool remember(TapState wanted)
    {
        if (state == wanted) return false;
        state = wanted;
        return true;
    }
}
