using Assets.data.table;
using Assets.game.advice;
using Assets.S.play.stage.actor.unit.monster.spell;
using Highlight = Assets.S.play.ui.dynamic.tutorial_highlight.Bhv;

namespace Assets.S.play.tutorial;

/// <summary>Frames a spell while the monster before the hero gathers its ball, and points at it when the moment to cast has come.</summary>
sealed class SpellPointer
{
    /// <summary>Seconds before the ball leaves. The wave still meets it then, and at double speed a hand isn't too late.</summary>
    const float reaction = 0.8f;

    /// <summary>Seconds before the ball leaves. Roots end the cast, which then begins anew, and weak monsters fall before it is worth them.</summary>
    const float hold = 3;

    Highlight? highlight;

    /// <param name="id">0 for none.</param>
    public void pointAt(int id)
    {
        if (id == 0 && highlight == null) return;
        var (casts, isTime) = id == 0 ? default : watch(id);
        highlight ??= TutorialUiFactory.highlight();
        highlight.targetUI(casts || isTime ? PlayBhv.LiveUI.Center.HeroSpellQuickSlot.findElementByID(id) : null).visible(!highlight.isFree);
        if (isTime) highlight.showArrowUp();
        else highlight.hideAllArrows();
    }

    static (bool Casts, bool IsTime) watch(int id)
    {
        var monsters = PlayBhv.StageBhv.MonsterCtrl.running.items;
        var cast = monsters.Count > 0 ? monsters[0].spells.castingSpell as EnergyBallSpell : null;
        if (id == Advisor.StageRoots) return (cast != null, cast is { castRemaining: < hold });
        var balls = PlayBhv.StageBhv.PjtMonSpellPools.poolFor(ResNames.energyBall).items;
        for (var i = 0; i < balls.Count; i++)
            if (balls[i].isRunning) return (true, true);
        return (cast != null, cast is { castRemaining: < reaction });
    }
}
