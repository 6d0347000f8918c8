namespace Assets.Framework.res;

/// <summary>The motions of units. Definition files and skeletons call them by the same names.</summary>
public enum UnitAniKind
{
    none,
    idle,
    dead,
    move,
    cast,
    casting,
    damaged,
    stun,
    walk,
    run,
    defend,
    max,
}

public static class UnitAniKindNames
{
    static readonly string?[] names = [null, "idle", "dead", "move", "cast", "casting", "damaged", "stun", "walk", "run", "defend"];

    extension(UnitAniKind)
    {
        /// <summary>None for what is no motion.</summary>
        public static string? name(UnitAniKind kind) => (uint)kind < (uint)names.Length ? names[(int)kind] : null;

        public static UnitAniKind kind(string? name) => name == null ? UnitAniKind.none : (UnitAniKind)Math.Max(0, Array.IndexOf(names, name));
    }
}
