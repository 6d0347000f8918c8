namespace Assets.S.play.stage.actor.unit;

// Pushes along x. How hard they are follows from the two masses.
public partial class UnitObj
{
    const float SecondsPerUnit = 0.003f;

    /// <summary>Pushes the unit by so many units of the stage, less its resistance.</summary>
    public bool knockback(int force, float easePower)
    {
        if (force == 0 || !canBeKnockedBack) return false;
        if (knockbackResist > 0) force -= RateMath.mulPerMille(force, knockbackResist);
        moves.addSideMover<PushMover>().setDistance(force).setDuration(MathF.Abs(force * SecondsPerUnit)).setEaseOut(easePower).startMoving();
        return true;
    }

    /// <summary>A unit of no mass isn't pushed.</summary>
    public bool knockbackByPower(int power, float easePower) => mass >= 1 && knockback(divide(power, mass), easePower);

    /// <summary>Pushes the other unit away from this one.</summary>
    public bool pushAway(UnitObj? other, float easePower)
    {
        if (other is not { canBeKnockedBack: true, mass: >= 1 }) return false;
        // Of two at the same place the other one, a unit, gives way to the left.
        var direction = other.x > x ? 1 : -1;
        return other.knockback(direction * divide(mass, other.mass), easePower);
    }

    /// <summary>In hundredths; power and mass may be large.</summary>
    static int divide(int power, int mass) => (int)Math.Clamp(power * 100L / mass, int.MinValue, int.MaxValue);
}

public static class KnockbackHelper
{
    /// <summary>Both push each other.</summary>
    public static void pushApart(UnitObj a, UnitObj b, float easePower)
    {
        b.pushAway(a, easePower);
        a.pushAway(b, easePower);
    }
}
