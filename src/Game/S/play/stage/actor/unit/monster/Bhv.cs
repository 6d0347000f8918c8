namespace Assets.S.play.stage.actor.unit.monster;

/// <summary>What is seen of a monster.</summary>
public class Bhv : UnitBhv
{
    /// <summary>Stage units up to which it is light on its feet.</summary>
    const float small = 85;

    public new MonsterObj Obj => (MonsterObj)base.Obj;

    /// <summary>At 1 its lights are golden, which tells champions from their kin.</summary>
    public float SwapColor { get; set; }

    /// <summary>The last and strongest of his wave, whatever his grade.</summary>
    bool isBoss => !Obj.isNormalGrade;

    /// <summary>Comes in as befits it, while the stage lets it slide to its place.</summary>
    public void beginEntrance()
    {
        RootAniCtrl!.play(isBoss ? "thuds" : isHanging ? "swings" : Size.Y < small ? "hops" : "lands");
        if (isBoss) PlayBhv.StageBhv.lightUp(Obj);
    }

    /// <summary>It has come down.</summary>
    public void endEntrance()
    {
        if (isBoss) PlayBhv.StageBhv.vibrateDirectingCamera();
        if (isBoss || !isHanging) PlayBhv.StageBhv.raiseDust(Obj.position, isBoss ? 1.5f * Size.X : Size.X);
    }

    public override void recycle()
    {
        base.recycle();
        SwapColor = 0;
    }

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
