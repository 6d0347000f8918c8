using System.Numerics;

namespace Engine;

public enum Key { Escape, Return, Backspace, Delete, Left, Right, Home, End }

/// <summary>
/// What the player does. The program feeds it once a frame from the window; a test feeds it by hand. Places
/// are canvas units, origin in the middle, y up.
/// </summary>
public sealed class Input
{
    readonly HashSet<Key> pressed = [];

    /// <summary>The pointer's place; it goes on outside the window while the button is held.</summary>
    public Vector2 Pointer { get; set; }

    public bool PointerDown { get; set; }

    /// <summary>Wheel steps of this frame, positive away from the player.</summary>
    public float Wheel { get; set; }

    /// <summary>Characters typed in this frame.</summary>
    public string Typed { get; set; } = "";

    /// <summary>The key went down in this frame (or repeats while it is held; Escape doesn't).</summary>
    public bool isPressed(Key key) => pressed.Contains(key);

    public void press(Key key) => pressed.Add(key);

    /// <summary>Forgets what belongs to one frame only.</summary>
    internal void endFrame()
    {
        pressed.Clear();
        Wheel = 0;
        Typed = "";
    }
}
