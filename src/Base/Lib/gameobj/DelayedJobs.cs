using Assets.Lib.gameobj.bhv;

namespace Assets.Lib.gameobj;

/// <summary>Actions that run later, each on an object of its own that ends with the scene.</summary>
public static class DelayedJobs
{
    public static void runLater(string name, float seconds, Action action)
    {
        var node = new Node(name);
        node.add(new LateJob()).timeSecond(seconds).toDo(action).run();
        node.setParent(World.Current.Scenes.Root ?? World.Current.Scenes.Lasting);
    }
}
