using Assets.game.user;

namespace Assets.S.play.ui.common;

/// <summary>The anvil, which glows while the legendary forge is open.</summary>
public sealed class ForgeIconBhv : UiBhv
{
    bool? shown;

    public Image Spr => (Image)Node;

    public override void updateUI()
    {
        var isLegendary = UserDataHolder.current is { hero.bow.forge.isForgeBuffActive: true };
        if (shown == isLegendary) return;
        shown = isLegendary;
        Spr.Path = isLegendary ? "icons/forge_legend" : "icons/forge_normal";
    }

    // The buff may start, run out or be stopped: looking is cheaper than hearing of all three.
    protected override void onCreate() => this.updateUIOnUpdate(true);
}
