using Assets.S.play.stage.actor.unit.companion.skill;
using Assets.S.play.stage.actor.unit.monster;
using Assets.S.play.stage.fx;

namespace Assets.S.play.stage.actor.unit.companion;

/// <summary>What makes a class of companions: its skills, and what it does with them in a fight. A bar shows what is being cast.</summary>
public abstract class CompanionClassPart : OwnedObj<CompanionObj>
{
    protected static readonly Color Yellow = Color.hex("F5B83D"), Red = Color.hex("E8503A"), Green = Color.hex("A9D465");

    const float barWidth = 100;

    /// <summary>Before the hero; who falls behind it for a while gives up his fight and runs there.</summary>
    const float keepUpDistance = 80;

    /// <summary>Seconds from one run after the hero to the next, and how long one lasts at most.</summary>
    const float patience = 3, longestReturn = 1.5f;

    LinearMover mover = null!;
    CastingBarObj? castingBar;
    float followTimer;
    bool returning;

    /// <summary>Whole points, in thousandths.</summary>
    public int maxHp => companion.stats.hp.secondary / 1000 * 1000;

    public long maxDefense => companion.stats.dp.secondary / 1000;

    /// <summary>Units of the stage a second.</summary>
    public float moveSpeed => companion.stats.moveSpeed.secondary / 1000;

    protected CompanionObj companion => liveOwner;

    /// <summary>Colour of the bar until a cast gives it another one.</summary>
    protected virtual Color barColor => Yellow;

    /// <summary>Once, when the companion has got his class and his object.</summary>
    public virtual void init()
    {
        companion.collidesWith(ActorKind.monster, true);
        companion.collidesWith(ActorKind.pjt_monster_spell, true);
        companion.collidesWith(ActorKind.enemy_barrier, true);
        companion.collisionShape(CollisionShape.line, true);
        companion.collisionShape(CollisionShape.square, true);
        mover = companion.moves.setMainMover<LinearMover>().setRunStateOnly(false);
    }

    public void onBattleStart()
    {
        castingBar = PlayBhv.StageBhv.attachCastingBar(companion).setColor(barColor).setWidth(barWidth);
        refreshBar(castingBar);
    }

    /// <summary>Each step of the run.</summary>
    public void tick(float dt)
    {
        followTimer += dt;
        refreshBar(castingBar!);
    }

    public void onBattleEnd()
    {
        castingBar?.finish();
        castingBar = null;
    }

    /// <summary>Who is hit stays and fights.</summary>
    public void onHit() => returning = false;

    /// <summary>Decides what to do next, while no skill runs that needs him.</summary>
    public void think()
    {
        if (!keepUpWithHero() && PlayBhv.StageBhv.MonsterCtrl.running.items.Count > 0) fight();
    }

    protected abstract void fight();

    protected abstract void refreshBar(CastingBarObj bar);

    protected static void showCast(CastingBarObj bar, CompanionSkill skill, Color color) => bar.setColor(color).setFill(skill.castProgress);

    /// <summary>Stands and uses a skill that reaches the monster; without one he goes nearer, unless it is still coming in.</summary>
    /// <param name="range">Of the skill that he wants to use.</param>
    /// <param name="permille">Part of the range that he keeps away.</param>
    protected void attack(MonsterObj monster, CompanionSkill? skill, int range, int permille = 900)
    {
        if (skill != null)
        {
            stop();
            skill.tryStartOn(monster);
        }
        else if (!monster.targetMark.marked) approach(monster, range, permille);
    }

    protected void stop() => mover.stopMoving();

    /// <summary>Walks to the left of the unit until it is in range.</summary>
    protected void approach(UnitObj unit, int range, int permille = 900) =>
        walkTo(CompanionBounds.clamp(unit.x - RateMath.mulPerMille(range, permille)));

    /// <summary>True while he runs after the hero.</summary>
    bool keepUpWithHero()
    {
        var place = PlayBhv.StageBhv.HeroObj.x + keepUpDistance;
        if (place <= companion.x) return returning = false;
        if (followTimer < (returning ? longestReturn : patience))
        {
            if (returning) walkTo(place);
            return returning;
        }
        followTimer = 0;
        returning = !returning;
        if (returning) walkTo(place);
        return returning;
    }

    void walkTo(float x)
    {
        mover.moveToX(x);
        mover.startMoving();
    }
}
