using Assets.data.table;
using Assets.S.play.stage.actor.unit;
using Assets.S.play.stage.actor.unit.monster;
using CastingBarBhv = Assets.S.play.stage.casting_bar.Bhv;
using HeartBarBhv = Assets.S.play.stage.heart_bar.Bhv;
using LifeBarBhv = Assets.S.play.stage.life_bar.Bhv;
using ShieldBarBhv = Assets.S.play.stage.shield_bar.Bhv;

namespace Assets.S.play.stage.fx;

/// <summary>Life and shield of a monster in a crowd. Champions and bosses have a colour of their own, bosses symbols.</summary>
public sealed class LifeBar : UnitBar
{
    /// <summary>Parts of the way to its place in a crowd that it glides in a second.</summary>
    const float liftPace = 12;

    static readonly Color special = Color.hex("D9488F");

    /// <summary>Where it will lie in the picture.</summary>
    public float height { get; private set; }

    protected override float heightOffset => 10;

    LifeBarBhv view => liveObject.get<LifeBarBhv>()!;

    /// <summary>One would cover the other at the same height.</summary>
    internal bool isBeside(LifeBar other) => distanceX(other) < (view.Width + other.view.Width) / 2;

    /// <summary>Moves the picture over the place of the bar.</summary>
    internal void lift(float by, bool isSeen, float dt)
    {
        height = renderPosition.Y + by;
        view.Con.Active = isSeen;
        view.Con.Y = float.Lerp(view.Con.Y, by, MathF.Min(1, liftPace * dt));
    }

    protected override void onAttach(UnitObj unit)
    {
        view.recycle();
        view.Width = unit.liveBhv.Size.X;
        if (unit is not MonsterObj { isSpecial: true } monster) return;
        view.GaugeColor = special;
        if (monster.isChampion) return;
        view.setSymbol(0, World.Current.Resources.sprite(ResNames.bossSymbol), 40);
        if (monster.hasSoulDrop) view.setSymbol(1, World.Current.Resources.sprite(ResNames.soulSymbol), 30);
    }

    protected override void onFollow(UnitObj unit, float dt)
    {
        view.drain(dt);
        view.Fill = unit.hitPoints.ratio();
        view.valueShield = unit.shieldGauge.getCur();
    }
}

/// <summary>Shield points of a barrier.</summary>
public sealed class ShieldBar : UnitBar
{
    protected override float heightOffset => 20;

    protected override void onAttach(UnitObj unit) { }

    protected override void onFollow(UnitObj unit, float dt) => liveObject.get<ShieldBarBhv>()!.valueShield = unit.shieldGauge.getCur();
}

/// <summary>Life and shield points of a companion.</summary>
public sealed class HeartBar : UnitBar
{
    protected override float heightOffset => 10;

    protected override void onAttach(UnitObj unit) { }

    protected override void onFollow(UnitObj unit, float dt)
    {
        var view = liveObject.get<HeartBarBhv>()!;
        view.valueHeart = unit.hitPoints.current / 1000;
        view.valueShield = unit.shieldGauge.getCur();
    }
}

/// <summary>What a unit charges, below its feet. Its user fills it and finishes it when the charge is over.</summary>
public sealed class CastingBarObj : UnitBar
{
    protected override float heightOffset => -15;

    protected override bool isOverBody => false;

    CastingBarBhv view => liveObject.get<CastingBarBhv>()!;

    public CastingBarObj setColor(Color color)
    {
        view.GaugeColor = color;
        return this;
    }

    public CastingBarObj setFill(float fill)
    {
        view.Fill = fill;
        return this;
    }

    public CastingBarObj setWidth(float width)
    {
        view.Width = width;
        return this;
    }

    protected override void onAttach(UnitObj unit)
    {
        view.recycle();
        view.Width = unit.liveBhv.Size.X;
    }
}
