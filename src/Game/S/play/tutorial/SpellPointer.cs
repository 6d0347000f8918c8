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

    /// <summary>Roots keep the ball from leaving, so they are in time from the beginning.</summary>
    static (bool Casts, bool IsTime) watch(int id)
    {
        var monsters = PlayBhv.StageBhv.MonsterCtrl.running.items;
        var cast = monsters.Count > 0 ? monsters[0].spells.castingSpell as EnergyBallSpell : null;
        if (id == Advisor.StageRoots) return (cast != null, cast != null);
        var balls = PlayBhv.StageBhv.PjtMonSpellPools.poolFor(ResNames.energyBall).items;
        for (var i = 0; i < balls.Count; i++)
            if (balls[i].isRunning) return (true, true);
        return (cast != null, cast is { castRemaining: < reaction });
    }
}
