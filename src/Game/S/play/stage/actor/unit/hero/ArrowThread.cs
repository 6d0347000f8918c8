namespace Assets.S.play.stage.actor.unit.hero;

public enum ArrowThreadState
{
    none,
    /// <summary>Free for a volley.</summary>
    wait,
    /// <summary>Shoots the next one.</summary>
    ready,
    shoot,
    /// <summary>All arrows have left; some still fly.</summary>
    finish,
}

/// <summary>
/// One volley. When it begins, each kind of arrow says how many it adds; they leave in short bursts, spread over the
/// time until the next volley.
/// </summary>
public sealed class ArrowThread : OwnedObj<ArrowThreadScheduler>
{
    /// <summary>Milliseconds in which all have left.</summary>
    const int longestSpan = 450;

    static readonly Color allKindsTint = new(1, 0.92f, 0.016f);

    readonly List<Entry> entries = [];
    readonly List<ActorObj> flying = new(32);
    readonly Action<ActorObj> forget;
    int burstTimer;
    bool orderDirty;

    public ArrowThread(ArrowThreadScheduler scheduler, int id) : base(scheduler)
    {
        this.id = id;
        forget = drop;
        foreach (var slot in scheduler.liveOwner.bow.slots) entries.Add(new(slot));
    }

    public int id { get; }

    public ArrowThreadState state { get; private set; }

    bool isCurrent => liveOwner.currentThread == this;

    int arrowsLeft
    {
        get
        {
            var sum = 0;
            foreach (var entry in entries) sum += entry.ArrowsLeft;
            return sum;
        }
    }

    // Each answers whether the state has changed.

    /// <summary>Forgets what is left of the volley.</summary>
    public bool toWait()
    {
        if (state == ArrowThreadState.wait) return false;
        state = ArrowThreadState.wait;
        burstTimer = 0;
        foreach (var entry in entries) entry.ArrowsLeft = 0;
        foreach (var arrow in flying) arrow.eventEndRun -= forget;
        flying.Clear();
        return true;
    }

    public bool toReady() => change(ArrowThreadState.wait, ArrowThreadState.ready);

    public bool toShoot()
    {
        if (!change(ArrowThreadState.ready, ArrowThreadState.shoot)) return false;
        beginVolley();
        return true;
    }

    /// <summary>The player has changed the order of the arrows; it counts from the next volley on.</summary>
    public void onFiringOrderChanged() => orderDirty = true;

    public void update(int ms)
    {
        if (state == ArrowThreadState.finish)
        {
            if (!isCurrent && flying.Count == 0) toWait();
        }
        else if (state == ArrowThreadState.shoot) shoot(ms);
    }

    bool change(ArrowThreadState from, ArrowThreadState to)
    {
        if (state != from) return false;
        state = to;
        return true;
    }

    void beginVolley()
    {
        burstTimer = 0;
        if (orderDirty)
        {
            orderDirty = false;
            entries.Sort(static (a, b) => a.Slot.arrow.firingOrder.CompareTo(b.Slot.arrow.firingOrder));
        }
        var hero = liveOwner.liveOwner;
        var allKinds = RateMath.PerMille.rollChance(hero.section.statsView.extraShotChance.secondary);
        if (allKinds) hero.showCast(allKindsTint, 1.25f);
        foreach (var entry in entries) entry.ArrowsLeft = entry.Slot.joinVolley(allKinds);
        burst();
    }

    void shoot(int ms)
    {
        burstTimer -= ms;
        for (var most = arrowsLeft; most > 0 && burstTimer < 1; most--) burst();
        if (arrowsLeft > 0) return;
        burstTimer = 0;
        if (!isCurrent) state = ArrowThreadState.finish;
    }

    /// <summary>The pace follows anew from what is left and the time that is left.</summary>
    void burst()
    {
        var total = arrowsLeft;
        if (total < 1) return;
        var span = Math.Min(liveOwner.remainingMs, longestSpan);
        var interval = Math.Clamp(span / total, 1, 80);
        var ticks = span / interval;
        var quota = ticks >= 2 ? Math.Max(1, (total + ticks - 1) / ticks) : total;
        var fired = false;
        foreach (var entry in entries)
        {
            var count = Math.Min(quota, entry.ArrowsLeft);
            for (var i = 0; i < count; i++) fired |= fire(entry.Slot);
            entry.ArrowsLeft -= count;
            quota -= count;
            if (quota < 1) break;
        }
        if (fired) liveOwner.liveOwner.animator.playFire();
        burstTimer += interval;
    }

    /// <summary>One arrow, and now and then one or two more that the volley doesn't count.</summary>
    bool fire(ArrowShooter slot)
    {
        if (!fireOne(slot)) return false;
        for (var more = slot.rollTriple() ? 2 : slot.rollDouble() ? 1 : 0; more > 0; more--) fireOne(slot);
        return true;
    }

    bool fireOne(ArrowShooter slot)
    {
        if (slot.fire() is not { } arrow) return false;
        if (arrow.isRunning)
        {
            flying.Add(arrow);
            arrow.eventEndRun += forget;
        }
        return true;
    }

    void drop(ActorObj arrow)
    {
        arrow.eventEndRun -= forget;
        flying.Remove(arrow);
    }

    sealed class Entry(ArrowShooter slot)
    {
        public readonly ArrowShooter Slot = slot;
        public int ArrowsLeft;
    }
}
