using Assets.game.core;

namespace Assets.S.play;

/// <summary>Runs the play scene.</summary>
public sealed class Bhv : Framework.scene.Bhv<Bhv, GameGlobal>
{
    StageBhv? stage;

    /// <summary>The stage's root.</summary>
    public required Node Stage { get; init; }

    public static StageBhv StageBhv => Inst!.stage ??= Inst.Stage.get<StageBhv>()!;

    protected override void onCreate() { }

    protected override void onRelease() { }

    protected override void onFrame() { }
}
