namespace Assets.Lib.dev;

/// <summary>Marks an object for developers; does nothing.</summary>
public sealed class Bhv : Component;
