using Assets.Framework.res;
using Assets.game.core;
using Assets.game.user.companion;
using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.stage.actor.unit.companion.skill;

/// <summary>Hits all monsters in reach at once. A drop of blood flies from each to the vampire, and heals him.</summary>
public sealed class TransfusionExplosionSkill : CompanionSkill
{
    const string healEffect = "companion_skill/Transfusion_Explosion", bats = "companion_skill/vampire_bats", animation = "cast";
    const int reserved = 2;

    readonly CompanionSkill401001 data;
    readonly SkillDamageBuilder damage;
    readonly Action<MonsterObj> drain;
    int drops;
    int animSpeedKey;

    public TransfusionExplosionSkill(CompanionSkillList list) : this(list, list.saved<CompanionSkill401001>()) { }

    TransfusionExplosionSkill(CompanionSkillList list, CompanionSkill401001 data) : base(list, data, SkillHolds.attack)
    {
        this.data = data;
        damage = new(data.attackStats);
        drain = monster => { if (launch(monster.CenterPos, Vector3.Zero) != null) drops++; };
        reserveProjectiles(reserved);
    }

    public override int range => data.range.secondary;

    public override int projectileStrength => 0;

    /// <summary>He makes sure that nobody steps out of reach meanwhile.</summary>
    public bool inExplosionReach(UnitObj unit) =>
        RateMath.mulPerMille(range, 850) is var reach && (reach < 1 || companion.distance(unit) <= reach);

    protected override float fireDuration => cooldownSeconds;

    protected override void onFireBegin()
    {
        drops = 0;
        strikeAhead(damage.build(), drain);
        if (drops == 0)
        {
            cancel();
            return;
        }
        playFx(SoundId.VampireBurst);
        SkillFx.hang(bats, companion, companion.liveBhv.Size.Y * 0.55f, 1);
        // One movement of his arm lasts as long as the drops fly.
        if (fireTime > 0) animSpeedKey = companion.aniSpeed.boneFactors.add(figure.length(animation) / fireTime);
    }

    protected override void onFireEnd()
    {
        companion.aniSpeed.boneFactors.remove(ref animSpeedKey);
        if (drops == 0) return;
        companion.healAmount(data.healing.secondary, continuous: false);
        if (GameOptions.Inst.hitFx) SkillFx.showOn(companion, healEffect);
        playFx(SoundId.Transfusion);
    }

    protected override void onRelease()
    {
        PlayBhv.StageBhv.ParticleFx.unload(healEffect);
        NamedResCache<FxSprDefine>.remove(bats);
    }
}
