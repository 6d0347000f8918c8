using Assets.S.play.stage.actor.unit;

namespace Assets.S.play.stage.fx;

/// <summary>A bar that floats at a unit while the unit runs, and then frees itself.</summary>
public abstract class UnitBar : ShownEntity
{
    public UnitObj? unit { get; private set; }

    /// <summary>Over the top of the unit's body; the casting bar counts from its foot.</summary>
    protected abstract float heightOffset { get; }

    protected virtual bool isOverBody => true;

    /// <summary>Begins anew on this unit.</summary>
    public void attach(UnitObj unit)
    {
        this.unit = unit;
        onAttach(unit);
        activate();
        update(0);
    }

    public override void finish()
    {
        unit = null;
        base.finish();
    }

    protected internal override void update(float dt)
    {
        if (unit == null) return;
        if (!unit.isRunning)
        {
            finish();
            return;
        }
        setPosition(unit.x + unit.aside, unit.y + heightOffset + (isOverBody ? unit.liveBhv.Size.Y : 0), unit.lane);
        onFollow(unit, dt);
    }

    protected abstract void onAttach(UnitObj unit);

    protected virtual void onFollow(UnitObj unit, float dt) { }
}
