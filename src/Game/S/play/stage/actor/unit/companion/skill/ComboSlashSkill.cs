/*
 * Runs a combo of three cuts on two clocks. While the skill fires, a timer starts the animations
 * one after another, but damage falls only when an animation reports its "hit" event, which leads
 * through onAnimationEvent to slash. There strikeAhead deals the damage and calls back for each
 * monster struck. The count towards the shield outlives the single combo.
 */
using Assets.Framework.res;
using Assets.S.play.stage.actor.unit.monster;
using Assets.S.play.stage.fx;
using Assets.game.core;
using Assets.game.user.companion;

namespace Assets.S.play.stage.actor.unit.companion.skill;

/// <summary>Three cuts, each through all monsters in reach. The last one throws them back; enough good cuts mend the shield.</summary>
public sealed class ComboSlashSkill : CompanionSkill
{
    const string hitEffect = "hit/boomerang", cutEffect = "hit/Slash";
    /// <summary>
    /// Cuts begin at about 0, 0.267 and 0.534 seconds, which leaves the last one some 0.3 of the
    /// 0.85 seconds of firing.
    /// </summary>
    const float cutSeconds = 0.267f;

    /// <summary>The first two cuts are seen from the side.</summary>
    const float tilt = 0.7f;

    static readonly string[] cuts = ["attack1", "attack2", "attack3"];

    readonly CompanionSkill101001 data;
    readonly SkillDamageBuilder damage;
    readonly Action<MonsterObj> cutMonster, cutLast;
    /// <summary>
    /// step is the index of the next cut, so it is already 1 while the first is seen. shieldHits
    /// counts cuts that struck somebody, not monsters.
    /// </summary>
    int step, shieldHits;
    float stepTime;

    public ComboSlashSkill(CompanionSkillList list) : this(list, list.saved<CompanionSkill101001>()) { }

    ComboSlashSkill(CompanionSkillList list, CompanionSkill101001 data) : base(list, data, SkillHolds.stand)
    {
        this.data = data;
        damage = new(data.attackStats);
        cutMonster = showHit;
        cutLast = monster =>
        {
            monster.knockbackByPower(data.attackStats.effectTime.secondary, 4);
            showHit(monster);
        };
    }

    public override int range => data.range.secondary;

    protected override float fireDuration => 0.85f;

    /// <summary>
    /// Hits are kept from combo to combo, but not beyond a stop.
    /// </summary>
    protected override void onStop() => shieldHits = 0;

    protected override void onFireBegin()
    {
        poses.beginSkillPose();
        figure.Happened += onAnimationEvent;
        step = 0;
        nextCut();
    }

    protected override void onUpdateFiring(float dt)
    {
        stepTime += dt;
        if (stepTime >= cutSeconds && step < cuts.Length) nextCut();
    }

    protected override void onFireEnd()
    {
        // Without this, each further combo would add one more listener and every cut would strike
        // several times.
        figure.Happened -= onAnimationEvent;
        poses.endSkillPose();
    }

    protected override void onRelease()
    {
        NamedResCache<FxSprDefine>.remove(hitEffect);
        PlayBhv.StageBhv.ParticleFx.unload(cutEffect);
    }

    static void showHit(MonsterObj monster)
    {
        if (GameOptions.Inst.hitFx)
            PlayBhv.StageBhv.SprFx.play(hitEffect).placeAt(monster.CenterPos).setRotation(World.Current.Random.next(-30, 30)).show();
    }

    void nextCut()
    {
        stepTime = 0;
        figure.Loop = false;
        figure.AnimationName = cuts[step++];
    }

    void onAnimationEvent(string animation, string name)
    {
        // The cut is told by the animation's name, since step has already moved on. Events of
        // other animations are ignored.
        if (name == "hit" && Array.IndexOf(cuts, animation) is >= 0 and var cut) slash(cut);
    }

    void slash(int cut)
    {
        var isLast = cut == cuts.Length - 1;
        var hits = strikeAhead(damage.build(), isLast ? cutLast : cutMonster);
        var place = companion.CenterPos + new Vector3(range / 2 * facing, 0, 0);
        // The height of the picture tells the cuts apart: at a range of 100 it is -70, then 70,
        // then 100. A negative one turns it upside down.
        PlayBhv.StageBhv.ParticleFx.play(cutEffect)?.placeAt(place)
            .setScale(range * facing, cut == 0 ? -range * tilt : isLast ? range : range * tilt).show();
        if (hits > 0)
        {
            shieldHits = RateMath.addCapped(shieldHits, 1);
            playFx(SoundId.SlashHit);
        }
        // Stands outside the check for hits: while the shield is full the count is kept, and the
        // first cut after it has lost something fills it, even one that strikes nobody. With 5
        // hits needed and each cut striking, the second cut of the second combo pays out.
        if (shieldHits >= data.hitsForShield.secondary && !companion.shieldGauge.isFull)
        {
            shieldHits = 0;
            companion.shieldGauge.add(data.shieldGain.secondary);
        }
        playFx(SoundId.Slash);
    }
}
