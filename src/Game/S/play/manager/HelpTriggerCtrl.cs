using Assets.G.ui.system;
using Assets.game.stage;
using Assets.game.user;

namespace Assets.S.play.manager;

/// <summary>Explains things when the player first meets them, one after another.</summary>
public sealed class HelpTriggerCtrl
{
    /// <summary>What a new life brings, in the order in which it is explained.</summary>
    static readonly int[] newLife = [60005, 60003, 60004, 60001, 60002];

    readonly Queue<HelpTipSection> waiting = [];

    static bool isBusy => SystemUIMgr.Inst.isShown(SystemUIKind.system_help_confirm);

    /// <summary>False when there is nothing to explain any more.</summary>
    public bool trigger(int id)
    {
        if (PlayBhv.Director == null || tip(id) is not { isExhausted: false } help) return false;
        if (!isBusy) return help.showTip(true);
        if (!waiting.Contains(help)) waiting.Enqueue(help);
        return true;
    }

    public void explainNewLife()
    {
        foreach (var id in newLife) trigger(id);
    }

    /// <summary>Once a frame.</summary>
    public void showNextQueued()
    {
        if (waiting.Count > 0 && !isBusy) waiting.Dequeue().showTip(true);
    }

    internal static HelpTipSection? tip(int id) => UserDataHolder.current?.helpTips.tipById(id);
}
