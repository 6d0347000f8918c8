using Assets.S.play.stage.modes;

namespace Tests.S.play.stage.modes;

/// <summary>The play scene of a player who has come far, with a quick hero who fells nearly all with one arrow.</summary>
static class StrongHero
{
    public static Director Director => PlayedScene.Stage.Director;

    /// <summary>The first fight of a player for whom this dungeon has just opened.</summary>
    public static void beginBefore(this PlayedScene scene, int dungeonId) =>
        scene.begin(PlayedScene.User.stage.dungeonList.dungeonById(dungeonId)!.info.boundRow.unlockStage);

    /// <summary>Waits for the first fight after so many cleared stages.</summary>
    public static void begin(this PlayedScene scene, int clearedStages)
    {
        var user = PlayedScene.User;
        user.clearStages(clearedStages);
        user.hero.statsView.attackSpeed.addModifier(speed => speed * 20);
        user.hero.bow.view.attackPower.addModifier(_ => 1_000_000_000_000_000_000);
        user.hero.bow.refreshView();
        scene.stepUntil(() => Director.isInBattleState);
    }

    /// <summary>Steps until it is so, while nothing hurts the hero.</summary>
    public static void fightUntil(this PlayedScene scene, Func<bool> reached) => scene.stepUntil(() =>
    {
        var flags = PlayedScene.Stage.HeroObj.invulnerableFlags;
        if (flags.isEmpty) flags.hold();
        return reached();
    });

    public static void fall()
    {
        var hero = PlayedScene.Stage.HeroObj;
        hero.section.setLife(0);
        hero.refreshStats();
        hero.die(false);
    }
}
