using Raylib_cs;

namespace Ashbow;

/// <summary>Hands what the player does in the window to the game, once a frame.</summary>
sealed class WindowInput(Input input) : IDisposable
{
    /// <summary>Where the pointer is when it has left the window: on nothing.</summary>
    static readonly Vector2 nowhere = new(-1e6f, -1e6f);

    static readonly (KeyboardKey From, Key To)[] keys =
    [
        (KeyboardKey.Escape, Key.Escape), (KeyboardKey.Enter, Key.Return), (KeyboardKey.KpEnter, Key.Return),
        (KeyboardKey.Backspace, Key.Backspace), (KeyboardKey.Delete, Key.Delete),
        (KeyboardKey.Left, Key.Left), (KeyboardKey.Right, Key.Right), (KeyboardKey.Home, Key.Home), (KeyboardKey.End, Key.End),
    ];

    readonly QuickClicks clicks = new();

    public void read()
    {
        var (wasPressed, wasDown) = (clicks.wasPressed(), input.PointerDown);
        var isOver = isPointerOver();
        input.PointerDown = Raylib.IsMouseButtonDown(MouseButton.Left) || wasPressed && isOver;
        // A drag goes on outside, and ends there: the system reports the pointer as long as the button is held.
        input.Pointer = wasDown || input.PointerDown || isOver
            ? Letterbox.fit(Raylib.GetScreenWidth(), Raylib.GetScreenHeight()).toCanvas(Raylib.GetMousePosition())
            : nowhere;
        input.Wheel = Raylib.GetMouseWheelMove();
        readKeys();
        for (var character = Raylib.GetCharPressed(); character != 0; character = Raylib.GetCharPressed())
            input.Typed += char.ConvertFromUtf32(character);
    }

    /// <summary>Presses in other windows while this one wasn't there: they would count as one at the place to which the pointer has come.</summary>
    public void forgetPresses() => clicks.wasPressed();

    public void Dispose() => clicks.Dispose();

    /// <summary>
    /// A Mac tells when the pointer enters the window, but not that it was there before the window. It reports the
    /// pointer's place also outside, as long as the window is in front.
    /// </summary>
    static bool isPointerOver()
    {
        if (!OperatingSystem.IsMacOS()) return Raylib.IsCursorOnScreen();
        var place = Raylib.GetMousePosition();
        return Raylib.IsWindowFocused() && place.X >= 0 && place.Y >= 0 && place.X < Raylib.GetScreenWidth() && place.Y < Raylib.GetScreenHeight();
    }

    void readKeys()
    {
        // The queue also holds keys that were released again since the last frame.
        for (var key = Raylib.GetKeyPressed(); key != 0; key = Raylib.GetKeyPressed())
            foreach (var (from, to) in keys)
                if ((int)from == (int)key) input.press(to);
        foreach (var (from, to) in keys)
            if (to != Key.Escape && Raylib.IsKeyPressedRepeat(from)) input.press(to);
    }
}
