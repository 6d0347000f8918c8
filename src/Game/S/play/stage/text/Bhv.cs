namespace Assets.S.play.stage.text;

/// <summary>A text that rises from the stage. Its template says how it looks and moves; it is over when it has moved once.</summary>
public sealed class Bhv : EntityBhv
{
    StageText? text;
    Animator? animator;

    public StageText Text => text ??= get<StageText>()!;

    public Animator? ani => animator ??= get<Animator>();

    public bool isOver => ani is { NormalizedTime: > 1 };
}
