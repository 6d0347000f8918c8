using System.Numerics;

namespace Engine;

// What the components of a touched object hear. An object is touched when it has a hit shape.

/// <summary>Pressed and released in the same place.</summary>
public interface ITap { void tap(); }

/// <summary>The button went down on the object (true), or was released wherever (false).</summary>
public interface IPress { void press(bool down); }

/// <summary>The pointer came over the object or left it.</summary>
public interface IHover { void hover(bool over); }

/// <summary>The object that was pressed last is the selected one: it gets what is typed.</summary>
public interface ISelect { void select(bool selected); }

/// <summary>
/// The pressed object is moved. When it doesn't care, the nearest object above that does hears of it, so a list
/// scrolls wherever it is pressed. A drag never ends in a tap.
/// </summary>
public interface IDrag
{
    void dragStart() { }

    /// <summary>The way since the last call, in canvas units.</summary>
    void drag(Vector2 delta);

    void dragEnd() { }
}

/// <summary>The wheel was turned over the object or something below it; positive away from the player.</summary>
public interface IWheel { void wheel(float steps); }
