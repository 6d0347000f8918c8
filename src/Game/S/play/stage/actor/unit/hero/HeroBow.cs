using Assets.Framework.res;
using Assets.game.core;
using Assets.game.hero;
using Assets.S.play.stage.actor.projectile;
using Assets.S.play.stage.actor.projectile.arrow;
using Assets.S.play.stage.fx;

namespace Assets.S.play.stage.actor.unit.hero;

/// <summary>
/// The hero's bow in battle: the kinds of arrows in the order in which they fly, where an arrow leaves the string and
/// how fast it is.
/// </summary>
public sealed class HeroBow : OwnedObj<HeroLogic>
{
    const int usualAttackSpeed = 1800;

    /// <summary>Height of a single arrow over the ground.</summary>
    const int usualHeight = 60;

    /// <summary>Field that is too long for arrows that rise or fall.</summary>
    const float levelWidth = 900;

    static readonly string[] conditionEffects = ["status_effect/burns", "status_effect/frozen", "status_effect/root"];

    readonly List<ArrowShooter> slotList = [];
    int msSinceLastShot = -1;
    bool resortPending;
    bool speedDirty;

    public HeroBow(HeroLogic hero) : base(hero)
    {
        foreach (var arrow in hero.section.arrows.arrows)
        {
            if (ArrowLook.find(arrow.assetName) is not { } look)
            {
                Log.error(314929748, false, 0, arrow.kindId);
                return;
            }
            slotList.Add(new(this, arrow, look));
        }
        sort();
        computeSpeed();
    }

    /// <summary>An arrow has hurt a unit: kind, arrow, unit, place and damage.</summary>
    public event Action<ArrowShooter, ArrowLogic, UnitObj, Vector3, BigInt>? onArrowHit;

    /// <summary>In firing order.</summary>
    public IReadOnlyList<ArrowShooter> slots => slotList;

    /// <summary>Units of the stage a second.</summary>
    public float arrowSpeed { get; private set; }

    /// <summary>Milliseconds from one volley to the next.</summary>
    public int fireInterval => stats.attackIntervalMs(false);

    /// <summary>Leaves the string first when the next volley flies.</summary>
    public ArrowShooter? nextArrow
    {
        get
        {
            foreach (var slot in slotList)
                if (slot.isNext) return slot;
            return null;
        }
    }

    HeroStats stats => liveOwner.section.statsView;

    public static void registPreloadAssets()
    {
        foreach (var effect in conditionEffects)
        {
            PreloadQueue<FxSprDefine>.add(effect);
            PreloadQueue<FxSprDefine>.add(effect + SprFx.Growing);
        }
        if (!GameOptions.Inst.hitFx) return;
        foreach (var effect in ArrowLook.HitEffects) PreloadQueue<FxSprDefine>.add(effect);
    }

    public void update(float dt, int ms)
    {
        if (msSinceLastShot is >= 0 and < 100_000) msSinceLastShot += ms;
        if (resortPending) sort();
        if (speedDirty) computeSpeed();
        for (var i = 0; i < slotList.Count; i++) slotList[i].update(dt);
    }

    /// <summary>All arrows come back, and every kind flies with the next volley.</summary>
    public void reset()
    {
        msSinceLastShot = -1;
        foreach (var slot in slotList) slot.reset();
    }

    public void clearCooldowns()
    {
        foreach (var slot in slotList) slot.clearCooldown();
    }

    // Both take effect with the next step.

    public void markResort() => resortPending = true;

    public void markSpeed() => speedDirty = true;

    /// <summary>
    /// Where the next arrow starts and which way it flies. Those in quick succession scatter in height, and on
    /// normal stages they fly a little up or down with it.
    /// </summary>
    public void computeLaunch(out Vector3 position, out Vector3 direction)
    {
        var hero = liveOwner;
        var facing = hero.liveBhv.isLookLeft ? -1 : 1;
        var height = usualHeight;
        if (msSinceLastShot is >= 0 and < 1000)
        {
            var calm = msSinceLastShot * 0.001f * 35;
            height = Rand.next((int)(25 + calm), (int)(95 - calm));
        }
        position = new(hero.x + 50 * facing, height, hero.lane);
        var stage = PlayBhv.StageBhv;
        if (stage.Director is { isTownDefenseMode: true } or { isDungeonMode: true } || stage.BF.width > levelWidth)
        {
            direction = new(facing, 0, 0);
            return;
        }
        var (up, along) = MathF.SinCos((height - usualHeight) / 70f * 6 * 0.017453292f);
        direction = new(facing * along, up, 0);
    }

    public void noteShot() => msSinceLastShot = 0;

    internal void raiseArrowHit(ArrowShooter slot, ArrowLogic arrow, UnitObj target, Vector3 position, BigInt damage) =>
        onArrowHit?.Invoke(slot, arrow, target, position, damage);

    void sort()
    {
        resortPending = false;
        slotList.Sort(static (a, b) => a.arrow.firingOrder.CompareTo(b.arrow.firingOrder));
    }

    /// <summary>Grows with the kinds that the hero has, or with his attack speed.</summary>
    void computeSpeed()
    {
        speedDirty = false;
        var owned = 0;
        foreach (var slot in slotList)
            if (slot.arrow.isOwned) owned++;
        arrowSpeed = 700 + MathF.Min(300, MathF.Max(30 * owned, (stats.attackSpeed.secondary - usualAttackSpeed) * 300f / usualAttackSpeed));
    }
}
