using Assets.S.play.stage.actor.unit;

namespace Assets.S.play.stage.fx;

/// <summary>While a boss fights, the theatre's lamp stands on him, and the scenery waits in half light.</summary>
public sealed class Limelight : ShownEntity
{
    /// <summary>Seconds. He first has to stand for so long, too: where bosses fall at once, the sky would flicker.</summary>
    const float rising = 0.9f;

    const float fading = 0.7f;

    /// <summary>In front of all scenery behind the actors.</summary>
    const int order = 5000;

    UnitObj? boss;
    float part;

    internal static Node build() => new StageSprite
    {
        Name = "limelight", Sprite = World.Current.Resources.sprite("props/limelight"), Layer = SortingLayer.Background, Order = order, Components = [new EntityBhv()],
    };

    public void follow(UnitObj boss)
    {
        this.boss = boss;
        part = -1;
        activate();
        update(0);
    }

    protected internal override void update(float dt)
    {
        if (boss is { isEnter: false, isRunning: false }) boss = null;
        if (boss != null) setPosition(boss.x, 0, boss.lane);
        part = MathF.Min(1, part + (boss != null ? dt / rising : -dt / fading));
        var strength = Ease.InOut.at(MathF.Max(0, part));
        ((StageSprite)@object!).Color = Color.White.withAlpha(strength);
        PlayBhv.StageBhv.BgCtrl?.Light.Dimmed = strength;
        if (boss == null && part <= 0) finish();
    }
}
