using Assets.game.user.companion;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.companion_select_win.entries.element;

/// <summary>One place for a companion.</summary>
public sealed class Bhv : UiBhv
{
    const float side = 112;

    static readonly Color closed = new(0.5f, 0.5f, 0.5f);

    readonly Node home = new();
    Companion? shown;

    internal Bhv(float x, float y, int number)
    {
        var place = Style.piece("plate", new(x, y, side, side),
            home,
            Index = Style.title(number.ToString(), 9, 14, 14, Ink.Bone),
            Locked = Style.icon("lock", side / 2, side / 2, 32));
        Index.Outline = new(Ink.Edge);
        Bg = place;
        place.add(this);
    }

    public Image Bg { get; }
    public Label Index { get; }
    public Node Locked { get; }

    /// <summary>The place can be filled, by this companion or none yet.</summary>
    public void activeMode(Companion? companion)
    {
        show(companion);
        Index.Active = true;
        Bg.Color = Color.White;
        Locked.Active = false;
    }

    public void inactiveMode()
    {
        show(null);
        Index.Active = false;
        Bg.Color = closed;
        Locked.Active = true;
    }

    void show(Companion? companion)
    {
        if (companion == shown) return;
        shown = companion;
        foreach (var old in home.Children) old.destroy();
        if (companion != null) home.addChild(CompanionHome.view(companion, new(4, 4, side - 8, side - 8), 0.74f));
    }
}
