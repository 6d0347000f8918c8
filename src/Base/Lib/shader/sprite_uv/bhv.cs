namespace Assets.Lib.shader.sprite_uv;

/// <summary>Scrolls and scales the picture of the stage sprite that carries it, for backgrounds and bars.</summary>
public sealed class bhv : Component, ILateFrame
{
    /// <summary>Scale x, y and offset x, y, in parts of the picture.</summary>
    public Vector4 TexST = new(1, 1, 0, 0);

    public float TexScaleX { get => TexST.X; set => TexST.X = value; }

    public float TexScaleY { get => TexST.Y; set => TexST.Y = value; }

    public float TexPosX { get => TexST.Z; set => TexST.Z = value; }

    public float TexPosY { get => TexST.W; set => TexST.W = value; }

    public void lateFrame(float dt) => updateTexST();

    public void updateTexST()
    {
        if (get<StageSprite>() is { } sprite) sprite.Values.MainTexSt = TexST;
    }
}
