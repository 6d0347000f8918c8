namespace Assets.S.simulation.context;

/// <summary>Marks the object under which hangs what is tried out.</summary>
public sealed class Bhv : Component;
