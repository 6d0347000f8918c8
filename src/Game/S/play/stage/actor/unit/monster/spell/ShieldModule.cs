namespace Assets.S.play.stage.actor.unit.monster.spell;

/// <summary>Gives the monster shield points for as long as it casts.</summary>
public sealed class ShieldModule(MonsterSpell owner, Color color) : SpellModule(owner)
{
    internal const string Picture = "monster_spell/shield";

    SpellAura aura = new(Picture);
    int points;

    /// <summary>The whole shield is gone before the cast is over.</summary>
    public event Callback? broken;

    public override void onCastBegin()
    {
        points = liveOwner.shieldPoints;
        monster.eventShieldDecreased += onShieldDecreased;
        var gauge = monster.shieldGauge;
        gauge.setMax(gauge.getMax() + points);
        gauge.add(points);
        refreshAura();
    }

    public override void onCastUpdate(float step)
    {
        if (liveOwner.isCasting) refreshAura();
    }

    public override void onCastEnd()
    {
        monster.eventShieldDecreased -= onShieldDecreased;
        var gauge = monster.shieldGauge;
        gauge.sub(points);
        gauge.setMax(gauge.getMax() - points);
        aura.finish(monster);
    }

    internal static void show(ref SpellAura aura, MonsterObj monster, Color color)
    {
        var size = monster.liveBhv.Size;
        aura.show(monster, new(size.X * -0.15f, size.Y * 0.5f, -2), MathF.Max(size.X, size.Y), PaperTints.effect(color));
    }

    void refreshAura()
    {
        var isUp = monster.shieldGauge.getCur() > 0;
        if (isUp == aura.isShown) return;
        if (isUp) show(ref aura, monster, color);
        else aura.finish(monster);
    }

    void onShieldDecreased(UnitObj unit, long amount)
    {
        if (unit.shieldGauge.getCur() <= 0) broken?.Invoke();
    }
}

/// <summary>Lets hits bounce off the monster while it casts, until one breaks the block.</summary>
public sealed class BlockModule(MonsterSpell owner, Color color) : SpellModule(owner)
{
    SpellAura aura = new(ShieldModule.Picture);
    int blockToken;

    public static void registerPreloadAssets() => SpellAura.preload(ShieldModule.Picture);

    public override void onCastBegin()
    {
        blockToken = monster.raiseBlock();
        ShieldModule.show(ref aura, monster, color);
    }

    public override void onCastEnd() => drop();

    public override void onBlockBreak() => drop();

    void drop()
    {
        aura.finish(monster);
        monster.dropBlock(blockToken);
        blockToken = 0;
    }
}
