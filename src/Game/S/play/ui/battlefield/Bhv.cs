namespace Assets.S.play.ui.battlefield;

/// <summary>Catches the player's hand where nothing else lies. A drag moves the camera; a tap means nothing.</summary>
public sealed class Bhv : Component, IDrag
{
    internal Bhv()
    {
        var field = new Widget { Name = "Battlefield", Box = new(0, 0, 800, 480), Depth = -100 };
        field.add(new HitShape());
        field.add(this);
    }

    /// <summary>The way since the last call, in canvas units.</summary>
    public event Action<Vector2>? dragged;

    void IDrag.drag(Vector2 delta) => dragged?.Invoke(delta);
}
