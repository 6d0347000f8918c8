namespace Assets.Lib.tool.bhv;

/// <summary>The point of a sprite that sits on its object's origin.</summary>
public enum SpriteAlignment
{
    Center,
    TopLeft,
    TopCenter,
    TopRight,
    LeftCenter,
    RightCenter,
    BottomLeft,
    BottomCenter,
    BottomRight,
    /// <summary>The object's place stays as it is.</summary>
    Custom,
}
