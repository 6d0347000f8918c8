using Assets.game.user.companion;
using Assets.G.dynamic_asset;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.companion_select_win.entries.element;

/// <summary>One place for a companion.</summary>
public sealed class Bhv : UiBhv
{
    const float side = 112;

    static readonly Color closed = new(0.5f, 0.5f, 0.5f);

    internal Bhv(float x, float y, int number)
    {
        var portrait = Portrait.standing(new(8, 8, side - 16, side - 16));
        var place = Style.piece("plate", new(x, y, side, side),
            portrait.Node,
            Index = Style.title(number.ToString(), 9, 14, 14, Ink.Bone),
            Locked = Style.icon("lock", side / 2, side / 2, 32));
        Index.Outline = new(Ink.Edge);
        (Bg, ModelImg) = (place, portrait);
        place.add(this);
    }

    public Image Bg { get; }
    public UI2DSpriteBhv ModelImg { get; }
    public Label Index { get; }
    public Node Locked { get; }

    /// <summary>The place can be filled, by this companion or none yet.</summary>
    public void activeMode(Companion? companion)
    {
        ModelImg.Asset = companion?.info.icon;
        Index.Active = true;
        Bg.Color = Color.White;
        Locked.Active = false;
    }

    public void inactiveMode()
    {
        ModelImg.Asset = null;
        Index.Active = false;
        Bg.Color = closed;
        Locked.Active = true;
    }
}
