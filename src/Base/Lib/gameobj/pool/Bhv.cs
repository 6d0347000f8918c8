namespace Assets.Lib.gameobj.pool;

/// <summary>Carries a pool in a scene, set up by the layout.</summary>
public sealed class Bhv : Component
{
    public Node? ParentGO { get; init; }

    /// <summary>The template's layout function.</summary>
    public Func<Node>? PrefabGO { get; init; }

    public int ReserveCount { get; init; }

    public bool Extendable { get; init; }

    /// <summary>Made on first use.</summary>
    public GameObjectPool Obj => field ??= new(ParentGO, PrefabGO, ReserveCount, Extendable);
}
