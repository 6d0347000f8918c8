using Assets.data.table;
using Assets.Lib.observable;

namespace Assets.game.user.buff;

/// <summary>All timed buffs, one for each row of their table.</summary>
public sealed class BuffList : GameSection
{
    readonly List<Buff> buffs = [];

    public BuffList()
    {
        foreach (var row in GameTableRegistry.Inst.d120.rows) buffs.Add(own(row.id, create(row.id)));
    }

    public event Action<Buff>? buffStarted;

    /// <summary>Its time was over.</summary>
    public event Action<Buff>? buffEnded;

    /// <summary>What it was bought with was taken back.</summary>
    public event Action<Buff>? buffStopped;

    public IReadOnlyList<Buff> getBuffs() => buffs;

    public Buff? findBuff(int id) => buffs.find(id, static (buff, id) => buff.getId() == id);

    /// <summary>Waiting buffs can be had again at once.</summary>
    public void skipWaitingAll()
    {
        foreach (var buff in buffs) buff.skipWaiting();
    }

    internal void raiseBuffStarted(Buff buff) => buffStarted?.Invoke(buff);

    internal void raiseBuffEnded(Buff buff) => buffEnded?.Invoke(buff);

    internal void raiseBuffStopped(Buff buff) => buffStopped?.Invoke(buff);

    static Buff create(int id) => id switch
    {
        101 => new StatBuff<int>(id, 2000, hero => hero.attackSpeed, static (value, x) => value + x),
        111 => new StatBuff<int>(id, 500, hero => hero.critChance, static (value, x) => value + x),
        121 => new StatBuff<int>(id, 1000, hero => hero.goldOnHitChance, static (value, x) => value + x),
        1001 => new StatBuff<BigInt>(id, 1000, hero => hero.killGoldMultiplier, static (value, x) => ModifierOps.addPerMille(value, x)),
        1011 => new StatBuff<BigInt>(id, 1000, hero => hero.killSoulMultiplier, static (value, x) => ModifierOps.addPerMille(value, x)),
        Buff.Forge => new ForgeBuff(id),
        Buff.Refill => new RefillBuff(id),
        Buff.GameSpeed => new GameSpeedBuff(id),
        _ => new Buff(id),
    };
}
