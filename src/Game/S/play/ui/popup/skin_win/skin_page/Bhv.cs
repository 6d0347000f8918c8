using Assets.game.hero;

namespace Assets.S.play.ui.popup.skin_win.skin_page;

/// <summary>The skin that the player looks at.</summary>
public sealed class Bhv : UiBhv
{
    public SkinSection? FocusedObj { get; private set; }

    public Bhv focusSkinObj(SkinSection? skin)
    {
        FocusedObj = skin ?? FocusedObj;
        return this;
    }
}
