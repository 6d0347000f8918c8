namespace Assets.Framework.scene;

/// <summary>Makes the global object when the first scene, or anybody else, asks for it.</summary>
public sealed class GlobalObjHolder<T> : Singleton<GlobalObjHolder<T>> where T : GlobalObjBase, new()
{
    public GlobalObjHolder()
    {
        obj = new T();
        obj.create();       // the services it makes may ask for it already
    }

    public T obj { get; }

    public void sceneCreated() => obj.sceneCreated();

    public void sceneReleased() => obj.sceneReleased();
}
