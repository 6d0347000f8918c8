namespace Assets.Lib.gameobj;

/// <summary>Small operations on scene objects; the setters answer the object.</summary>
public static class SceneObjects
{
    public static T setLocalX<T>(this T obj, float x) where T : Node
    {
        obj.X = x;
        return obj;
    }

    public static T setLocalY<T>(this T obj, float y) where T : Node
    {
        obj.Y = y;
        return obj;
    }

    public static T setLocalScaleX<T>(this T obj, float x) where T : Node
    {
        obj.LocalScale = obj.LocalScale with { X = x };
        return obj;
    }

    /// <summary>A child by name, or a deeper one by a path such as "Body/Icon"; none when missing.</summary>
    public static Node? findChild(this Node obj, string name) => obj.child(name);

    /// <summary>Every component or object of a class in all loaded scenes, inactive ones included.</summary>
    public static List<T> findAllInLoadedScenes<T>() where T : class => World.Current.Scenes.findAll<T>(includeInactive: true);
}
