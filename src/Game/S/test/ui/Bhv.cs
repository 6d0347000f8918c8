namespace Assets.S.test.ui;

/// <summary>The log over the moving theatre.</summary>
public sealed class Bhv : Component
{
    internal Bhv() => new Canvas { Children = [Console = new()] }.add(this);

    public console.Bhv Console { get; }
}
