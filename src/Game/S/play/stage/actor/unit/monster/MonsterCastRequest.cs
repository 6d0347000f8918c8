using Assets.Framework.res;

namespace Assets.S.play.stage.actor.unit.monster;

/// <summary>How spells ask for the motions of a cast.</summary>
public sealed class MonsterCastRequest(MonsterStateDriver owner) : OwnedObj<MonsterStateDriver>(owner)
{
    CastRequestState state;

    enum CastRequestState { none, cast, casting }

    /// <summary>The monster throws.</summary>
    public bool isCast => state == CastRequestState.cast;

    /// <summary>The monster prepares a spell.</summary>
    public bool isCasting => state == CastRequestState.casting;

    /// <summary>False for a model that can't throw; then it goes on as before.</summary>
    public bool requestCast()
    {
        if (isCast || liveOwner.model?.has(UnitAniKind.cast) != true) return false;
        change(CastRequestState.cast);
        return true;
    }

    public void beginCasting() => change(CastRequestState.casting);

    public void clear() => change(CastRequestState.none);

    void change(CastRequestState next)
    {
        if (state == next) return;
        state = next;
        liveOwner.decide();
    }
}
