using Assets.game.tables;
using Assets.S.play.stage.actor.projectile;
using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.stage.actor.unit.mercen;

/// <summary>
/// Somebody who helps for a while: a guard who throws monsters back, townsfolk on their way. Pooled; each use is of one
/// kind, which decides what he does.
/// </summary>
public sealed class MercenLogic : UnitObj
{
    const int cantSetup = 222518165;

    public MercenLogic()
    {
        animator = new(this);
        build(PlayBhv.StageBhv.MercenPf);
    }

    public override ActorKind Kind => ActorKind.mercen;

    public override bool IsRecyclable => true;

    public MercenAnimator animator { get; }

    /// <summary>How the next one appears.</summary>
    public MercenAppearance appearance { get; set; }

    /// <summary>None while he is parked.</summary>
    public MercenKind? kind { get; private set; }

    /// <summary>Makes a parked mercenary one of this kind. Then he waits; without such a kind he stays parked.</summary>
    /// <param name="mercenId">The row that names his drawing.</param>
    /// <param name="face">For kinds with several drawings, from 1 on.</param>
    public bool setup(int mercenId, int face = 1)
    {
        if (kind != null || new MercenaryRowHandle(mercenId).row is not { } row) return false;
        if (createKind(mercenId) is not { } made) return fail(0, mercenId);
        if (!animator.bindAniData(face == 1 ? row.name : $"{row.name}_{face}")) return fail(1, row.name);
        kind = made;
        kind.setOwner(this);
        kind.onBuild();
        liveBhv.build();
        liveObject.Name = row.name;
        return toWait();
    }

    public override void refreshStats()
    {
        base.refreshStats();
        shieldGauge.setMax(kind!.guardPoints);
    }

    public override bool recycle()
    {
        if (!base.recycle()) return false;
        appearance = MercenAppearance.none;
        animator.reset();
        kind = null;
        return true;
    }

    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        animator.update(dt);
    }

    protected override void onCollisionWithMonster(ContactRecord contact, MonsterObj other)
    {
        base.onCollisionWithMonster(contact, other);
        kind?.onContactMonster(other);
    }

    protected override void onCollisionWithPjtMonsterSpell(ContactRecord contact, MonsterSpellPjtLogic other)
    {
        base.onCollisionWithPjtMonsterSpell(contact, other);
        kind?.onContactMonsterSpell(other);
    }

    /// <summary>He has no hit points to lose, so every hit is one on his guard.</summary>
    protected override void onShieldHit()
    {
        base.onShieldHit();
        animator.onDamaged();
    }

    protected override void onDie()
    {
        base.onDie();
        animator.refresh();
    }

    protected override ActorState newEnterState() => new MercenEnterState();
    protected override ActorState newRunState() => new MercenRunState();
    protected override ActorState newFinishState() => new MercenFinishState();

    static MercenKind? createKind(int mercenId) => mercenId switch
    {
        1 => new MercenBlockerKind(),
        10001 => new ChargerMercenKind(),
        10101 or 10102 => new MercenWalkerKind(),
        _ => null,
    };

    static bool fail(int code, object value)
    {
        Log.error(cantSetup, false, code, value);
        return false;
    }
}
