namespace Engine;

/// <summary>
/// Plays named clips on the object and those below it. Each layer runs one clip; <see cref="play"/> finds the
/// layers that know the state.
/// </summary>
public sealed partial class Animator : Component
{
    public override Phase Phase => Phase.Widget;
}
