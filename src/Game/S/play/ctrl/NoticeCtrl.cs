using Assets.data.table;
using Assets.game.core;
using Assets.Framework.query;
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
        if (code != 10106) return showResult(code);
        showMsg(91001);
        return true;
    }

    /// <summary>Explains the answer of an action; false when there is nothing to explain.</summary>
    public bool showResult(int code)
    {
        switch (code)
        {
            case 0:
                ErrorBox.reportBoxError(GameTableRegistry.Inst.textRegistry.u070.getText(4) ?? "");
                return false;
            case ResultCode.Success: return false;
            case 20001: showNotEnoughGold(); return true;
            case 20002: showNotEnoughGem(); return true;
            case 20003: showNotEnoughSoul(); return true;
        }
        if (messageFor(code) is not { } message)
        {
            Log.warning($"unknown notice: {code}");
            return false;
        }
        showMsg(message);
        return true;
    }

    static int? messageFor(int code) => code switch
    {
        104 => 1,
        402 => 19,
        1102 => 20,
        1103 => 22,
        10001 => 15,
        10011 => 12,
        10012 => 16,
        10101 => 14,
        20021 => 201,
        20022 => 202,
        20101 => 11,
        20102 => 13,
        20103 => 17,
        20104 => 18,
        20202 => 21,
        50000 => 51,
        50001 => 52,
        50002 => 53,
        50003 => 54,
        _ => null,
    };
}
