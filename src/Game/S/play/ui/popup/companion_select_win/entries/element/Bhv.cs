using Assets.game.user.companion;
using Assets.G.dynamic_asset;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.companion_select_win.entries.element;

/// <summary>One place for a companion.</summary>
public sealed class Bhv : UiBhv
{
    const float side = 80;

    static readonly Color closed = new(0.5f, 0.5f, 0.5f);

    public required Image Bg { get; init; }
    public required UI2DSpriteBhv ModelImg { get; init; }
    public required Label Index { get; init; }
    public required Node Locked { get; init; }

    internal static Bhv layout(float x, float y, int number)
    {
        Label index;
        Node locked;
        var portrait = Portrait.standing(new(8, 8, side - 16, side - 16));
        var place = Style.piece("plate", new(x, y, side, side),
            portrait.Node,
            index = Style.title(number.ToString(), 9, 14, 14, Ink.Bone),
            locked = Style.icon("lock", side / 2, side / 2, 32));
        index.Outline = new(Ink.Edge);
        return place.add(new Bhv { Bg = place, ModelImg = portrait, Index = index, Locked = locked });
    }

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
