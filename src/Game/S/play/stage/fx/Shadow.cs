namespace Assets.S.play.stage.fx;

/// <summary>An actor's shadow on the ground.</summary>
public sealed class Shadow : Entity
{
    public void finish() { }
}
