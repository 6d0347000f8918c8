namespace Assets.Lib.shader.sprite_clipping;

/// <summary>Shows only a part of the stage sprite that carries it, from the left.</summary>
public sealed class bhv : Component, ILateFrame
{
    /// <summary>0 to 1.</summary>
    public float Fill = 1;

    public void lateFrame(float dt)
    {
        if (get<StageSprite>() is { } sprite) sprite.Values.Fill = Fill;
    }
}
