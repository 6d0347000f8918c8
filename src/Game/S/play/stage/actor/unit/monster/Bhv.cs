namespace Assets.S.play.stage.actor.unit.monster;

/// <summary>What is seen of a monster.</summary>
public class Bhv : UnitBhv
{
    /// <summary>Stage units up to which it is light on its feet.</summary>
    const float small = 85;

    public new MonsterObj Obj => (MonsterObj)base.Obj;

    /// <summary>At 1 its lights are golden, which tells champions from their kin.</summary>
    public float SwapColor { get; set; }

    /// <summary>Comes in as befits it, while the stage lets it slide to its place.</summary>
    public void beginEntrance()
    {
        act((Obj.isSpecial, isHanging) switch
        {
            (true, true) => "swoops",
            (true, false) => "thuds",
            (false, true) => "swings",
            _ => Size.Y < small ? "bounces" : "lands",
        });
        if (Obj.isSpecial) PlayBhv.StageBhv.lightUp(Obj);
    }

    /// <summary>It has come down.</summary>
    public void endEntrance()
    {
        if (isHanging) return;
        PlayBhv.StageBhv.raiseDust(Obj.position, Obj.isSpecial ? 1.5f * Size.X : Size.X);
        if (Obj.isSpecial) PlayBhv.StageBhv.vibrateDirectingCamera();
    }

    public void gatherForce() => act("gathers");

    public void throwBall() => act("throws");

    public void relax() => act("stands");

    public override void recycle()
    {
        base.recycle();
        SwapColor = 0;
    }

    protected override bool isAtEase => base.isAtEase && Obj.aniCtrl.current is MonsterAniStateKind.idle or MonsterAniStateKind.casting;

    protected override void onBuild()
    {
        base.onBuild();
        tData(Obj.aniCtrl.model);
    }

    protected override void onApplyPropertyBlock(ref SpriteValues block)
    {
        base.onApplyPropertyBlock(ref block);
        block.SwapColor = SwapColor;
    }
}
