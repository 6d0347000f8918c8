using Assets.S.play.stage.actor;
using Assets.S.play.stage.actor.unit;
using Assets.S.play.stage.fx;

namespace Assets.S.play.stage;

// What the stage shows of the fight.
public sealed partial class Bhv
{
    public Shadow attachShadow(ActorObj actor) => new();

    public void pushDefend(UnitObj unit) { }

    public void pushDefensePenetrated(Vector3 position) { }

    public void pushTextCXP(Vector3 position, long value) { }

    public void pushTextDamagedNormal(Vector3 position, BigInt value) { }

    public void pushTextDamagedCritical(Vector3 position, BigInt value) { }

    public void pushTextDamagedNormalNegativeAttached(UnitObj unit, BigInt value) { }

    public void pushTextDamagedCriticalNegativeAttached(UnitObj unit, BigInt value) { }

    public void pushTextDamagedHeal(UnitObj unit, BigInt value) { }

    public void pushDropGoldCoin(Vector3 position, Vector3 velocity) { }

    public void pushDropSoulCoin(Vector3 position, Vector3 velocity) { }
}
