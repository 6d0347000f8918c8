using Assets.Lib.text;
using Assets.S.play.stage.actor.unit;

namespace Assets.S.play.stage.text;

/// <summary>A number or word that pops up and fades.</summary>
public abstract class FloatingText : ShownEntity
{
    Bhv? found;

    public Bhv view => found ??= liveObject.get<Bhv>()!;

    /// <summary>How much of its time on the stage has passed, 0 to 1.</summary>
    public float shownPart => view.ani.NormalizedTime;

    /// <summary>Shows it and starts the animation from its beginning.</summary>
    public void play(string state)
    {
        activate();
        view.ani.Speed = PlayBhv.passingSpeed;
        view.ani.play(state);
    }

    protected internal override void update(float dt)
    {
        if (view.isOver) liveObject.Active = false;
    }
}

/// <summary>A text that may hang on a unit. It stays linked after it has faded, so that the next hit finds it again.</summary>
public abstract class UnitText : FloatingText
{
    public UnitObj? unit { get; private set; }

    public void attach(UnitObj unit)
    {
        this.unit = unit;
        follow();
    }

    public override void finish()
    {
        unit = null;
        base.finish();
    }

    protected internal override void update(float dt)
    {
        base.update(dt);
        follow();
    }

    /// <summary>Over the middle of the unit.</summary>
    protected virtual float height => 0;

    protected abstract bool stays(UnitObj unit);

    internal void follow()
    {
        if (unit == null) return;
        if (stays(unit)) setPosition(unit.CenterPos + new Vector3(unit.aside, height, 0));
        else finish();
    }
}

/// <summary>Lost hit points.</summary>
public class DamageText : UnitText
{
    /// <summary>The numbers of the last blow make room for the result of the fight.</summary>
    const float farewellSpeed = 3;

    /// <summary>Thousandths of hit points.</summary>
    public BigInt value { get; private set; }

    public void setValue(BigInt value, string prefix = "", string suffix = "")
    {
        this.value = value;
        view.Text.Text = string.Concat(prefix, format(value), suffix);
    }

    protected internal override void update(float dt)
    {
        base.update(dt);
        if (PlayBhv.Director is { isInBattleState: false }) view.ani.Speed = PlayBhv.passingSpeed * farewellSpeed;
    }

    protected override bool stays(UnitObj unit) => unit.isRunning || unit.isFinish;

    static string format(BigInt value)
    {
        if (value >= 1000) return ShortNumberFormat.formatShort(value / 1000);
        var points = value.clampToInt64() * 0.001f;
        return points.ToString(value < 10 ? "F3" : value < 100 ? "F2" : "F1");
    }
}

/// <summary>Gained hit points.</summary>
public sealed class HealText : DamageText;

/// <summary>A hit bounced off.</summary>
public sealed class DefendText : UnitText
{
    protected override bool stays(UnitObj unit) => unit.isRunning;
}

/// <summary>A companion has risen.</summary>
public sealed class LevelUpText : UnitText
{
    protected override float height => 10;

    protected override bool stays(UnitObj unit) => unit.isRunning;
}

/// <summary>A word of the table "in_game".</summary>
public sealed class StateAttackText : FloatingText
{
    public void setText(int id) => ((state_attack.Bhv)view).TableText.changeTable("in_game", id);
}

/// <summary>Experience of the companions.</summary>
public sealed class CxpText : FloatingText
{
    public long value { get; private set; }

    public void setValue(long count)
    {
        value = count;
        var text = ((cxp.Bhv)view).FMText;
        text.assignFree("v", count.ToString("N0"));
        text.updateUI();
    }
}
