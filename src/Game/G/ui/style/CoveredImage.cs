namespace Assets.G.ui.style;

/// <summary>A picture that isn't seen while its cover is shown, although it is the larger one.</summary>
sealed class CoveredImage(Node cover) : Image
{
    protected override bool IsSeen => !cover.Active;
}
