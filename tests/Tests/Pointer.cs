namespace Tests;

/// <summary>The player's pointer: what tests click and drag real widgets with.</summary>
public static class Pointer
{
    /// <summary>Presses and releases in the middle of an object.</summary>
    public static void tap(this TestWorld world, Node node) => world.tapAt(middle(node));

    public static void tapAt(this TestWorld world, Vector2 place)
    {
        world.press(place);
        world.release();
    }

    /// <summary>Waits so long that the next tap isn't the second half of a double click.</summary>
    public static void pauseBetweenTaps(this TestWorld world) => world.step(24);

    public static void press(this TestWorld world, Node node) => world.press(middle(node));

    public static void press(this TestWorld world, Vector2 place)
    {
        world.World.Input.Pointer = place;
        world.World.Input.PointerDown = true;
        world.step();
    }

    public static void moveBy(this TestWorld world, float x, float y)
    {
        world.World.Input.Pointer += new Vector2(x, y);
        world.step();
    }

    public static void release(this TestWorld world)
    {
        world.World.Input.PointerDown = false;
        world.step();
    }

    static Vector2 middle(Node node) =>
        Vector2.Transform((node as Widget)?.Area.Center ?? Vector2.Zero, node.WorldMatrix);
}
