using Assets.data.ads;
using Assets.data.table;
using Assets.game.core;
using Assets.game.user;
using Assets.S.play.stage.modes;
using Assets.S.play.ui.common.notice;

namespace Assets.S.play.ctrl;

/// <summary>Tells the player in short notices what happened, above all why something couldn't be done.</summary>
public sealed class NoticeCtrl
{
    const float seconds = 3;

    static PopupNotice? area => PlayBhv.UIBhv?.PopupNotice;

    /// <summary>A notice is on the screen.</summary>
    public bool isWorking => area is { isShown: true, Con.isWorking: true };

    /// <summary>Notices can be shown.</summary>
    public bool isReady => area is { isAwaken: true };

    /// <summary>Brings the notices' place to the front and answers what shows them.</summary>
    public ConBhv noticeCon()
    {
        area!.show();
        area.updateDepth();
        return area.Con;
    }

    /// <summary>A row of the notices' texts.</summary>
    public MsgNotice showMsg(int textId)
    {
        var item = noticeCon().showMsg(seconds).title(textId);
        item.updateUI();
        return item;
    }

    public void showNotEnoughGold() => noticeCon().showNotEnoughGold(seconds);

    public void showNotEnoughGem() => noticeCon().showNotEnoughGem(seconds);

    public void showNotEnoughSoul() => noticeCon().showNotEnoughSoul(seconds);

    public UnlockNotice playUnlock() => noticeCon().playUnlock(seconds);

    public bool showResultOf(QueryResult result) => showResult(result.code);

    /// <summary>Like <see cref="showResult"/>, for what can be done only so many times.</summary>
    public bool showResultOrLimit(int code)
    {
        if (code != RefusalCode.NoTicket) return showResult(code);
        showMsg(91001);
        return true;
    }

    /// <summary>Explains the answer of an action; false when there is nothing to explain.</summary>
    public bool showResult(int code)
    {
        switch (code)
        {
            case ResultCode.Failure:
                ErrorBox.reportBoxError(GameTableRegistry.Inst.textRegistry.u070.getText(4) ?? "");
                return false;
            case ResultCode.Success: return false;
            case RefusalCode.GoldShort: showNotEnoughGold(); return true;
            case RefusalCode.GemsShort: showNotEnoughGem(); return true;
            case RefusalCode.SoulsShort: showNotEnoughSoul(); return true;
        }
        if (messageFor(code) is not { } message)
        {
            Log.warning($"unknown notice: {code}");
            return false;
        }
        showMsg(message);
        return true;
    }

    /// <summary>The row that gives the reason.</summary>
    static int? messageFor(int code) => code switch
    {
        ResultCode.Running => 1,
        RefusalCode.NothingToRefill => 19,
        ModeCode.OtherModeRuns => 20,
        ModeCode.NotWaiting => 22,
        ModeCode.NotFromHere => 21,
        RefusalCode.Complete => 15,
        RefusalCode.Locked => 12,
        RefusalCode.ReincarnationNeeded => 14,
        RefusalCode.NobodyInTown => 201,
        RefusalCode.OwnedAlready => 13,
        AdsCode.Failed => 51,
        AdsCode.NotLoaded => 52,
        AdsCode.Showing => 53,
        AdsCode.NotWatched => 54,
        // Nothing is refused for these reasons yet.
        10012 => 16,
        20022 => 202,
        20101 => 11,
        20103 => 17,
        20104 => 18,
        _ => null,
    };
}
