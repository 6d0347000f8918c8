namespace Assets.Lib.statemch;

/// <summary>Triggers were added outside of building, or a state began while it was being built.</summary>
public sealed class BuildTrigger(int code) : Exception($"statemch.BuildTrigger: {code}");

/// <summary>A current state was to be rebuilt.</summary>
public sealed class ImpossibleContext(int code) : Exception($"statemch.ImpossibleContext: {code}");
