namespace Assets.G.ui.style;

/// <summary>Lights up pieces of card under the pointer.</summary>
sealed class HoverLight(params Image[] faces) : Component, IHover, IDisable
{
    public static readonly Color Light = Ink.Bone.withAlpha(0.12f);

    public void hover(bool over)
    {
        foreach (var face in faces) face.Values.AddColor = over ? Light : Color.Clear;
    }

    public void disable() => hover(false);
}
