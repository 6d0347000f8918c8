using Assets.game.user;

namespace Tests;

static class Progress
{
    /// <summary>Clears all stages up to this one, as a player would who never falls.</summary>
    public static void clearStages(this GameUserData user, long last)
    {
        var progress = user.stage.stageProgress;
        while (progress.clearedStage < last) progress.clearStage(progress.clearedStage + 1);
    }
}
