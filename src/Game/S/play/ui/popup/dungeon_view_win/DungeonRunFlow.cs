using Assets.game.stage;
using Assets.game.user;
using Assets.G.ui.system;
using Assets.Lib.text;
using Assets.S.play.stage.modes;
using Assets.S.play.stage.modes.dungeon;

namespace Assets.S.play.ui.popup.dungeon_view_win;

/// <summary>How the way into a dungeon ended.</summary>
public enum DungeonRunResult { none, finish, canceled, user_canceled }

/// <summary>What follows a step: the next one at once, an answer of the player, or nothing.</summary>
public enum DungeonRunStepResult { passed, waiting, canceled, finish, end }

/// <summary>
/// Asks one thing after another before a run: who comes along, from which floor on, how often, and whether the gems may
/// be spent. Then the stage begins the dungeon, which takes a ticket for each run by itself.
/// </summary>
public sealed class DungeonRunFlow(Bhv window, Action<DungeonRunResult> ended) : OwnedObj<Bhv>(window)
{
    const int criticalText = 1269694771, noMode = 2;
    const int levelTitle = 1001, chooseText = 112;

    // Steps.
    const int admitted = 1, companions = 2, level = 3, repetition = 4, begin = 5, finished = 6;

    int step;
    int[]? companionIds;
    int repeatCount = 1;
    bool advancePending;

    DungeonSection? dungeon => owner?.DungeonObj;

    static Director director => PlayBhv.StageBhv.Director;

    static PlayPopup popup => PlayBhv.LiveUI.Popup;

    /// <summary>Forgets what was asked so far.</summary>
    public void reset()
    {
        (step, repeatCount, companionIds, advancePending) = (0, 1, null, false);
    }

    /// <summary>The player wants to enter.</summary>
    public void start()
    {
        if (dungeon is not { } wanted) return;
        if (director.findDungeonMode(wanted.dungeonId) is not { } mode)
        {
            Log.criticalError(criticalText, false, noMode);
            ended(DungeonRunResult.canceled);
            return;
        }
        if (mode.canStart is not ResultCode.Success and var code)
        {
            refuse(code);
            return;
        }
        SystemUIMgr.Inst.preload(SystemUIKind.system_use_gem_confirm);
        step = admitted;
        advance();
    }

    /// <summary>Goes on after an answer.</summary>
    public void lateStep()
    {
        if (!advancePending) return;
        advancePending = false;
        advance();
    }

    void advance()
    {
        DungeonRunStepResult result;
        do result = next();
        while (result == DungeonRunStepResult.passed);
        if (result == DungeonRunStepResult.finish) ended(DungeonRunResult.finish);
        else if (result == DungeonRunStepResult.canceled) ended(DungeonRunResult.canceled);
    }

    DungeonRunStepResult next()
    {
        if (step > finished || dungeon is not { } wanted) return DungeonRunStepResult.end;
        switch (step++)
        {
            case companions: return askCompanions(wanted);
            case level: return askLevel(wanted.levelComponent);
            case repetition: return askRepetition(wanted.entryComponent);
            case begin:
                var code = director.startDungeon(wanted.dungeonId, companionIds, repeatCount);
                if (code == ResultCode.Success) return DungeonRunStepResult.passed;
                PlayBhv.Notices?.showResultOrLimit(code);
                return DungeonRunStepResult.canceled;
            case finished: return DungeonRunStepResult.finish;
            default: return DungeonRunStepResult.passed;
        }
    }

    DungeonRunStepResult askCompanions(DungeonSection wanted)
    {
        var places = wanted.info.boundRow.companionSlots;
        if (places <= 0) return DungeonRunStepResult.passed;
        popup.popupCompanionSelectWin().selectingMinCount(0).selectingMaxCount(places).popupConfirmWhenNotFilled(true)
            .onConfirm(ids =>
            {
                companionIds = ids;
                advancePending = true;
            })
            .onClose(onQuestionClosed).updateAllElementUIs().updateUI();
        return DungeonRunStepResult.waiting;
    }

    DungeonRunStepResult askLevel(DungeonFloors floors)
    {
        if (floors.getHighestSelectable() <= 1 && floors.getTopFloorLevel() < 2) return DungeonRunStepResult.passed;
        popup.popupSelectLevelWin().followUp()
            .title(TextTableHook.Inst.lookup("ui.dungeon", levelTitle) ?? "").desc("").confirmText(chooseText)
            .minLevel(floors.getFirstFloor).maxLevel(floors.getHighestSelectable).curLevel(floors.getSelectedFloor())
            .calcMonsterLevel(floors.getFloorLevel)
            .doChangeLevel(floor =>
            {
                floors.selectFloor(floor, clampToHighest: true);
                advancePending = true;
            })
            .onClose(onQuestionClosed).updateUI();
        return DungeonRunStepResult.waiting;
    }

    DungeonRunStepResult askRepetition(DungeonTickets tickets)
    {
        popup.popupDungeonRepeatCountWin().followUp()
            .maxCount((int)Math.Min(DungeonEntry.MostRuns, (long)tickets.getFreeTickets() + tickets.getBonusTickets())).curCount(1)
            .calcExpectedCost((int count, out BigInt cost) => cost = costOf(tickets, count))
            .confirm((count, cost) => confirmRuns(tickets, count, cost))
            .onClose(onQuestionClosed).updateUI();
        return DungeonRunStepResult.waiting;
    }

    static BigInt costOf(DungeonTickets tickets, int count)
    {
        var paid = count - tickets.getFreeTickets();
        return paid > 0 && tickets.isPaidEntryEnabled ? tickets.getGemPrice() * paid : 0;
    }

    /// <summary>True when the runs cost nothing; otherwise the player is asked once more.</summary>
    bool confirmRuns(DungeonTickets tickets, int count, BigInt cost)
    {
        if (UserDataHolder.user.wallet.getGems() < cost)
        {
            PlayBhv.Notices?.showNotEnoughGem();
            return false;
        }
        repeatCount = Math.Max(1, Math.Min(tickets.getTotalTickets(), count));
        if (!BigInt.isPositive(cost))
        {
            advancePending = true;
            return true;
        }
        SystemUIMgr.Inst.useGemConfirm.followUp().gem(cost.clampToInt32()).hideOnYes(true)
            .onYes(() =>
            {
                popup.DungeonRepeatCountWin.close();
                advancePending = true;
            })
            .onNo(() => ended(DungeonRunResult.user_canceled)).show();
        return false;
    }

    void refuse(int code)
    {
        PlayBhv.Notices?.showResultOrLimit(code);
        ended(DungeonRunResult.canceled);
    }

    /// <summary>Also after an answer; then the way in goes on all the same.</summary>
    void onQuestionClosed() => ended(DungeonRunResult.user_canceled);
}
