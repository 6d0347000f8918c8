using Assets.game.local;
using Assets.game.user;
using Assets.Lib.text;

namespace Assets.S.play.ui.popup.status_win.statistics_page.element.stat;

/// <summary>A counter of the whole game.</summary>
public sealed class Bhv() : element.Bhv(new ValueFace())
{
    static GameUserData user => UserDataHolder.user;

    protected override Action? valueOf(int textId) => textId switch
    {
        20101 => playTime(),
        20102 => whole(() => user.reincarnation.reincarnationCount),
        20103 => total(PlayTotal.arrowLevels),
        20104 => count(PlayCount.bowImprovements),
        20201 => count(PlayCount.kills),
        20202 => count(PlayCount.specialKills),
        20204 => count(PlayCount.spellCasts),
        20205 => count(PlayCount.stageAdvances),
        20206 => whole(() => user.stage.stageProgress.bestStage),
        20301 => total(PlayTotal.goldObtained),
        20302 => total(PlayTotal.soulsObtained),
        20401 => total(PlayTotal.taxGold),
        20402 => total(PlayTotal.townSouls),
        20403 => whole(() => user.town.townReincarnations),
        20404 => count(PlayCount.townDefenseVictories),
        20405 => total(PlayTotal.populationGained),
        _ => null,
    };

    Action count(PlayCount counter) => whole(() => user.statistics.get(counter));

    Action total(PlayTotal counter) => digitsOf(() => user.statistics.get(counter));

    Action playTime()
    {
        var value = Text.time("v");
        LocalDurationFormat.withUnits(value.format);
        return () => value.set(user.statistics.get(PlayCount.playTimeMs), DurationStyle.Hms);
    }
}
