using Assets.Framework.res;
using Assets.game.arrow;
using Assets.game.hero;
using Assets.game.tables;
using Assets.game.user;
using Assets.Lib.observable;
using Assets.Lib.sound;
using Assets.S.play.stage.actor.unit.monster;
using Assets.S.play.stage.fx;

namespace Assets.S.play.stage.actor.unit.hero;

/// <summary>
/// The archer on the stage. He lives as long as the saved hero does, who dies of any hit, and shoots while his
/// behaviour is battle. His parts do the work; he moves them in a fixed order and tells the saved data what happens.
/// </summary>
public sealed class HeroLogic : UnitObj, ISpellCaster
{
    const float walkSpeed = 500;

    // For a player whose own can't be worn any more.
    readonly SkinRowHandle plainSkin = new(SkinCollectionSection.FirstSkin);

    public HeroLogic()
    {
        if (section.skins.selected == null) plainSkin.loadSkinDefinition();
        build(PlayBhv.StageBhv.HeroPf);
        animator = new(this);
        behaviour = new(this);
        bow = new(this);
        spells = new(this, section.spells.spells);
        arrowThreads = new(this);
        spellLock = new(this);
        moves.setMainMover<LinearMover>().setSpeed(walkSpeed);
        collidesWith(ActorKind.monster, true);
        collidesWith(ActorKind.pjt_monster_spell, true);
        refreshStats();
        liveBhv.changeBowImg(section.bow.currentGrade.sprite);
        arrowThreads.arm();
        section.statsView.attackSpeed.changed += onAttackSpeedChanged;
        section.bow.evolved += onBowEvolved;
        section.arrows.firingOrderChanged += onFiringOrderChanged;
        section.arrows.ownStateChanged += onArrowOwnStateChanged;
        section.skins.selectedChanged += onSkinChanged;
        collisionShape(CollisionShape.line, true);
        collisionShape(CollisionShape.square, true);
        liveBhv.updateSkin();
        // The stage lets him in.
        liveObject.Active = false;
    }

    public override ActorKind Kind => ActorKind.hero;

    public override bool IsRecyclable => false;

    public override bool isDead => section.isDead;

    public new HeroBhv liveBhv => (HeroBhv)base.liveBhv;

    public GameUserData user { get; } = UserDataHolder.user;

    /// <summary>How he is drawn; none when the skin has no pictures.</summary>
    public HeroSkinSprDefine? skin => (section.skins.selected?.row ?? plainSkin).skinDefinition;

    /// <summary>The saved hero.</summary>
    public HeroSection section => user.hero;

    public HeroAnimCtrl animator { get; }

    public HeroBehaviour behaviour { get; }

    public HeroBow bow { get; }

    public HeroSpellCaster spells { get; }

    public ArrowThreadScheduler arrowThreads { get; }

    public HeroSpellLock spellLock { get; }

    public LinearMover mover => moves.mainMoverAs<LinearMover>()!;

    /// <summary>Effects preloaded with the play scene.</summary>
    public static void registPreloadAssets()
    {
        HeroBow.registPreloadAssets();
        HeroSpellCaster.registPreloadAssets();
    }

    public override void refreshStats()
    {
        base.refreshStats();
        hitPoints.setMaximum(section.maxLife);
        hitPoints.setCurrent(section.getLife());
    }

    /// <summary>Magic leaves the hero.</summary>
    public void showCast(Color tint, float scale = 1)
    {
        var effect = PlayBhv.StageBhv.SprFx.play("hero_spell/cast").placeAt(position).setScale(scale, scale);
        effect.setColor(PaperTints.effect(tint));
        effect.show();
    }

    public int silence() => spellLock.locks.hold();

    public void endSilence(int token) => spellLock.locks.release(token);

    public void revive()
    {
        section.revive();
        refreshStats();
    }

    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        // In single precision, where a step is 15 whole milliseconds.
        var ms = (int)(dt * 1000);
        bow.update(dt, ms);
        spells.update(dt);
        arrowThreads.update(ms);
        animator.update(dt);
    }

    protected override void onDamaged(BigInt damage, DamageInfo info)
    {
        base.onDamaged(damage, info);
        section.setLife(hitPoints.current.clampToInt32());
        animator.playDamaged();
        PlayBhv.Current.vibrateCamera();
        PlayBhv.StageBhv.Screen.heroDamaged();
    }

    protected override void onDie()
    {
        base.onDie();
        SoundManager.Inst.playFx(SoundId.HeroDead);
    }

    protected override void onKill(UnitObj target)
    {
        base.onKill(target);
        if (target is not MonsterObj monster) return;
        user.quests.monsterKillQuest?.addKills(1);
        user.statistics.add(PlayCount.kills);
        if (monster.isBoss)
        {
            user.quests.bossKillQuest?.addKills(1);
            user.statistics.add(PlayCount.specialKills);
        }
        if (monster.data!.boundRow.id == MonsterId.GoldenPeacock) user.quests.specialMonsterQuest?.addKills(1);
    }

    protected internal override void onObjectDestroyed()
    {
        spells.detach();
        section.statsView.attackSpeed.changed -= onAttackSpeedChanged;
        section.bow.evolved -= onBowEvolved;
        section.arrows.firingOrderChanged -= onFiringOrderChanged;
        section.arrows.ownStateChanged -= onArrowOwnStateChanged;
        section.skins.selectedChanged -= onSkinChanged;
        base.onObjectDestroyed();
    }

    protected override ActorState newWaitState() => new HeroWaitState();

    protected override ActorState newRunState() => new HeroRunState();

    void onAttackSpeedChanged(Observable speed)
    {
        if (arrowThreads.isRunning) arrowThreads.setInterval(bow.fireInterval, IntervalChangeMode.by_ratio);
        bow.markSpeed();
    }

    void onBowEvolved(BowSection evolved, BigInt gain) => liveBhv.changeBowImg(evolved.currentGrade.sprite);

    void onSkinChanged(SkinSection skin) => liveBhv.updateSkin();

    void onFiringOrderChanged(ArrowSection arrow, FiringOrderMode mode)
    {
        bow.markResort();
        arrowThreads.onFiringOrderChanged();
    }

    void onArrowOwnStateChanged(ArrowSection arrow) => bow.markSpeed();
}
