using Assets.S.play.stage.actor;
using Assets.S.play.stage.actor.projectile;
using Assets.S.play.stage.actor.unit;
using Assets.S.play.stage.fx;
using Assets.S.play.stage.text;
using FloatingText = Assets.S.play.stage.text.FloatingText;

namespace Assets.S.play.stage;

// What the stage shows of the fight. All of it comes from pools.
public sealed partial class Bhv
{
    const int penetratedText = 1002, coinBounces = 2;

    readonly List<IEntityPool> shownPools = [];
    Sprite? goldIcon, gemIcon, soulIcon;

    DamageNumbers normalNumbers = null!, criticalNumbers = null!;
    EntityPool<DamageText> lossTexts = null!;
    EntityPool<HealText> healTexts = null!;
    EntityPool<DefendText> defendTexts = null!;
    EntityPool<StateAttackText> stateAttackTexts = null!;
    EntityPool<LevelUpText> levelUpTexts = null!;
    EntityPool<CxpText> cxpTexts = null!;
    EntityPool<LifeBar> lifeBars = null!;
    BarStack lifeBarStack = null!;
    EntityPool<ShieldBar> shieldBars = null!;
    EntityPool<HeartBar> heartBars = null!;
    EntityPool<CastingBarObj> castingBars = null!;
    EntityPool<Departure> departures = null!;
    EntityPool<SpentArrow> spentArrows = null!;
    EntityPool<Shadow> shadows = null!;
    EntityPool<Limelight> limelights = null!;

    /// <summary>Souls.</summary>
    public EntityPool<DropCoin> DropCoinPool { get; private set; } = null!;

    /// <summary>Gold; it never grows, so that a crowd that dies at once can't flood the stage.</summary>
    public EntityPool<DropCoin> DropCoinGoldPool { get; private set; } = null!;

    public SprFx SprFx { get; private set; } = null!;

    public ParticleFx ParticleFx { get; private set; } = null!;

    public Sprite? GoldIcon => goldIcon ??= World.Current.Resources.sprite("g/img/gold_icon");

    public Sprite? GemIcon => gemIcon ??= World.Current.Resources.sprite("g/img/gem_icon");

    public Sprite? SoulIcon => soulIcon ??= World.Current.Resources.sprite("g/img/soul_icon");

    public void pushTextDamagedNormal(Vector3 position, BigInt value) => normalNumbers.show(position, DirCamera.pictureCorner, value);

    public void pushTextDamagedCritical(Vector3 position, BigInt value) => criticalNumbers.show(position, DirCamera.pictureCorner, value, "!");

    /// <summary>Where monsters fall in quick succession, it joins the number that it would cover.</summary>
    public void pushTextCXP(Vector3 position, long value)
    {
        for (var i = 0; i < cxpTexts.items.Count; i++)
        {
            if (cxpTexts.items[i] is not { isShown: true, shownPart: < 0.4f } text || MathF.Abs(text.x - position.X) > 60
                || MathF.Abs(text.y + text.lane - position.Y - position.Z) > 36) continue;
            value += text.value;
            text.finish();
        }
        push(cxpTexts, position)?.setValue(value);
    }

    public void pushDefensePenetrated(Vector3 position) => push(stateAttackTexts, position)?.setText(penetratedText);

    // These hang on a unit. Further ones for the same unit replace the text and show it anew.

    public void pushTextDamagedNormalNegativeAttached(UnitObj unit, BigInt value) => attach(lossTexts, unit)?.setValue(value, "-");

    public void pushTextDamagedCriticalNegativeAttached(UnitObj unit, BigInt value) => attach(lossTexts, unit)?.setValue(value, "-", "!");

    public void pushTextDamagedHeal(UnitObj unit, BigInt value) => attach(healTexts, unit)?.setValue(value, "+");

    public void pushDefend(UnitObj unit) => attach(defendTexts, unit);

    public void pushLevelUp(UnitObj unit) => attach(levelUpTexts, unit);

    /// <summary>Nothing is shown while all coins fly.</summary>
    public void pushDropGoldCoin(Vector3 position, Vector3 velocity) => drop(DropCoinGoldPool.get()?.setGoldLook(), position, velocity);

    public void pushDropSoulCoin(Vector3 position, Vector3 velocity) => drop(DropCoinPool.get()?.setSoulLook(), position, velocity);

    public LifeBar attachLifeBar(UnitObj unit) => attachBar(lifeBars, unit);

    public ShieldBar attachShieldBar(UnitObj unit) => attachBar(shieldBars, unit);

    public HeartBar attachHeartBar(UnitObj unit) => attachBar(heartBars, unit);

    public CastingBarObj attachCastingBar(UnitObj unit) => attachBar(castingBars, unit);

    public Shadow attachShadow(Entity owner)
    {
        var shadow = shadows.get()!;
        shadow.attach(owner);
        return shadow;
    }

    /// <summary>One side has won and leaps for joy: the monsters, or the hero and his people.</summary>
    public void cheer(bool monsters)
    {
        for (var i = 0; i < RunningActors.items.Count; i++)
            if (RunningActors.items[i] is UnitObj { isAlive: true, Kind: not ActorKind.enemy_barrier, Bhv.RootAniCtrl: { } root } unit && unit.Kind == ActorKind.monster == monsters)
                root.play(UnitLayouts.Cheers[World.Current.Random.next(UnitLayouts.Cheers.Length)].Name);
    }

    /// <summary>All eyes on him.</summary>
    public void lightUp(UnitObj boss) => limelights.get()?.follow(boss);

    /// <summary>A body of this width strikes the ground.</summary>
    public void raiseDust(Vector3 place, float width)
    {
        if (ParticleFx.play("fall") is not { } cloud) return;
        cloud.placeAt(place.X, 0, place.Z).setOffset(0, 0, -1).setScale(width, width);
        cloud.setSortingLayer(SortingLayer.StageUnit);
        cloud.show();
    }

    /// <summary>The rest of a unit's way off the stage is only a picture. While many lie there already, it is simply gone.</summary>
    public void showDeparture(UnitObj unit)
    {
        unit.shadow.hideShadow();
        if (unit.UnitBhv is not { FirstSprAni: not null, look: not null } view) return;
        departures.get()?.takeOver(unit);
        view.Transparent = 0;
    }

    /// <summary>The fight is over: whatever the hero has shot is only a picture that comes down.</summary>
    public void dropArrows()
    {
        for (var i = 0; i < RunningActors.items.Count; i++)
            if (RunningActors.items[i] is ArrowLogic { mode: ArrowMode.main } arrow) spentArrows.get()?.takeOver(arrow);
    }

    /// <summary>The shadow that the actor has, or none.</summary>
    public Shadow? getShadow(ActorObj actor)
    {
        for (var i = 0; i < shadows.items.Count; i++)
            if (shadows.items[i].isOf(actor)) return shadows.items[i];
        return null;
    }

    internal void finishAllTexts()
    {
        foreach (var pool in shownPools)
            if (pool is IEntityPool<FloatingText>) pool.finishAll();
    }

    internal void finishDepartures()
    {
        departures.finishAll();
        spentArrows.finishAll();
    }

    internal void createPools()
    {
        var plain = pool<DamageText>(10, true, "text.damaged.normal", text.damaged.Bhv.plain);
        criticalNumbers = new(pool<DamageText>(10, true, "text.damaged.critical", text.damaged.Bhv.critical), new(122, 33), text.damaged.Bhv.criticalSize, 48);
        normalNumbers = new(plain, new(58, 18), text.damaged.Bhv.plainSize, 18) { Larger = criticalNumbers };
        lossTexts = pool<DamageText>(3, true, "text.damaged.normal.negative.attached", text.damaged.Bhv.lost);
        healTexts = pool<HealText>(2, true, "text.damaged.heal", static () => new text.damaged.heal.Bhv());
        defendTexts = pool<DefendText>(2, true, "text.defend", static () => new text.defend.Bhv());
        stateAttackTexts = pool<StateAttackText>(3, true, "text.state_attack", static () => new text.state_attack.Bhv());
        levelUpTexts = pool<LevelUpText>(1, true, "text.levelup", static () => new text.levelup.Bhv());
        cxpTexts = pool<CxpText>(10, true, "text.cxp", static () => new text.cxp.Bhv());
        DropCoinPool = pool<DropCoin>(10, true, "drop_coin", drop_coin.Bhv.soul);
        DropCoinGoldPool = pool<DropCoin>(100, false, "drop_coin_gold", drop_coin.Bhv.gold);
        lifeBars = pool<LifeBar>(10, true, "actor.unit.life_bar", life_bar.Bhv.build);
        lifeBarStack = new(lifeBars);
        shieldBars = pool<ShieldBar>(1, true, "actor.unit.shield_bar", shield_bar.Bhv.build);
        heartBars = pool<HeartBar>(1, true, "actor.unit.heart_bar", heart_bar.Bhv.build);
        castingBars = pool<CastingBarObj>(1, true, "actor.unit.casting_bar", casting_bar.Bhv.build);
        departures = pool<Departure>(24, false, "departure", Departure.build);
        spentArrows = pool<SpentArrow>(40, false, "spent_arrow", SpentArrow.build);
        shadows = pool<Shadow>(10, true, "shadow", shadow.Bhv.build);
        limelights = pool<Limelight>(1, false, "limelight", Limelight.build);
        shownPools.Add(SprFx = new());
        shownPools.Add(ParticleFx = new());
    }

    internal void updateShown(float dt)
    {
        for (var i = 0; i < shownPools.Count; i++) shownPools[i].update(dt);
        lifeBarStack.update(dt);
    }

    EntityPool<T> pool<T>(int reserved, bool extendable, string name, Func<Node> template) where T : ShownEntity, new()
    {
        var made = new EntityPool<T>(reserved, extendable, name, template);
        shownPools.Add(made);
        return made;
    }

    static T? push<T>(EntityPool<T> pool, Vector3 position) where T : FloatingText, new()
    {
        if (pool.get() is not { } text) return null;
        text.setPosition(position);
        text.play("show");
        return text;
    }

    static T? attach<T>(EntityPool<T> pool, UnitObj unit) where T : UnitText, new()
    {
        T? text = null;
        for (var i = 0; i < pool.items.Count && text == null; i++)
            if (pool.items[i].unit == unit) text = pool.items[i];
        text ??= pool.get();
        text?.attach(unit);
        text?.play("show");
        return text;
    }

    static T attachBar<T>(EntityPool<T> pool, UnitObj unit) where T : UnitBar, new()
    {
        var bar = pool.get()!;
        bar.attach(unit);
        return bar;
    }

    static void drop(DropCoin? coin, Vector3 position, Vector3 velocity)
    {
        if (coin == null) return;
        coin.setVelocity(velocity).setBounces(coinBounces).show();
        coin.setPosition(position);
    }
}
