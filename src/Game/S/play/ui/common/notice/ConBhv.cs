using Assets.game.core;

namespace Assets.S.play.ui.common.notice;

/// <summary>
/// Shows one notice at a time, for a while or until it is closed. It slides in from the edge of the screen that the
/// player chose for notices.
/// </summary>
public sealed class ConBhv : UiBhv
{
    static readonly Clip still = new("still", 1);

    readonly Animator ani;

    float remainingTime;
    ItemBhv[] items = [];

    internal ConBhv() => new Node("Con")
    {
        Children =
        [
            NotEnoughGold = new(), NotEnoughGem = new(), NotEnoughSoul = new(),
            ArrowEnchantComplete = new arrow_enchant_complete.Bhv(), Unlock = new unlock.Bhv(),
            Msg = new(), MsgWithButton = new(), MsgWithDynamicIcon = new(),
            RichMsgBottom = new rich_msg.BottomBhv(), RichMsgTop = new rich_msg.TopBhv(),
        ],
        Components = [ani = new(still, slideIn("show_b", -40), slideIn("show_t", 40), slideOut("hide_b", -40), slideOut("hide_t", 40))],
    }.add(this);

    public not_enough_gold.Bhv NotEnoughGold { get; }

    public not_enough_gem.Bhv NotEnoughGem { get; }

    public not_enough_soul.Bhv NotEnoughSoul { get; }

    public ArrowEnchantCompleteNotice ArrowEnchantComplete { get; }

    public MsgWithButtonNotice MsgWithButton { get; }

    public MsgNotice Msg { get; }

    public UnlockNotice Unlock { get; }

    public MsgWithDynamicIconNotice MsgWithDynamicIcon { get; }

    public RichMsgNotice RichMsgBottom { get; }

    public RichMsgNotice RichMsgTop { get; }

    public bool isWorking
    {
        get
        {
            foreach (var item in items)
                if (item.isShown) return true;
            return false;
        }
    }

    static NoticePosition position => GameOptions.Inst.noticePosition;

    static bool isBottom => position is >= NoticePosition.bottom_left and <= NoticePosition.bottom_right;

    static bool isTop => position is >= NoticePosition.top_left and <= NoticePosition.top_right;

    public MsgNotice showMsg(float seconds) => showItem(Msg, seconds);

    public MsgWithButtonNotice showMsgWithButton(float seconds) => showItem(MsgWithButton, seconds);

    public MsgWithDynamicIconNotice showMsgWithDynamicIcon(float seconds) => showItem(MsgWithDynamicIcon, seconds);

    /// <summary>None when the player's setting names no place.</summary>
    public RichMsgNotice? showRichMsg(float seconds) =>
        isBottom ? showItem(RichMsgBottom, seconds) : isTop ? showItem(RichMsgTop, seconds) : null;

    public void showNotEnoughGold(float seconds) => showItem(NotEnoughGold, seconds);

    public void showNotEnoughGem(float seconds) => showItem(NotEnoughGem, seconds);

    public void showNotEnoughSoul(float seconds) => showItem(NotEnoughSoul, seconds);

    public UnlockNotice playUnlock(float seconds) => showItem(Unlock, seconds);

    public void showArrowEnchantComplete(float seconds, string arrow, string enchant, string value) =>
        showItem(ArrowEnchantComplete, seconds).arrowTitle(arrow).enchantTitle(enchant).enchantValue(value).updateUI();

    public void hideAllItems()
    {
        foreach (var item in items) item.hide();
    }

    protected override void onCreate()
    {
        var all = new List<ItemBhv>();
        Node.findAll(all, includeInactive: true);
        items = [.. all];
        foreach (var item in items) item.onClose(closeAll);
        if (isCtrlStateIdle) closeAll();
    }

    protected override void onReset() => remainingTime = 0;

    protected override void onFixedStep(float dt)
    {
        if (remainingTime <= 0) return;
        remainingTime -= dt;
        if (remainingTime > 0) return;
        remainingTime = 0;
        if (isBottom) ani.play("hide_b");
        else if (isTop) ani.play("hide_t");
    }

    protected override void onFrame(float dt)
    {
        if (ani is { StateName: "hide_b" or "hide_t", NormalizedTime: > 1 }) closeAll();
        else align();
    }

    void closeAll()
    {
        hideAllItems();
        hide();
    }

    T showItem<T>(T item, float seconds) where T : ItemBhv
    {
        remainingTime = seconds;
        show();
        hideAllItems();
        item.show();
        if (isBottom) ani.play("show_b");
        else if (isTop) ani.play("show_t");
        align();
        return item;
    }

    /// <summary>The place that the player chose is a corner or the middle of an edge, so larger notices reach further in.</summary>
    void align()
    {
        var side = (int)position % 3 - 1;
        foreach (var item in items)
            if (item.Node.Active) item.Node.LocalPosition = new(-side * item.Face.Width / 2, (isTop ? -1 : 1) * item.Face.Height / 2, 0);
    }

    static Clip slideIn(string name, float from) => new Clip(name, 0.26f, Ease.OutBack).y(from, 0).during(0, 0.12f, Ease.Linear).alpha(0, 1);

    static Clip slideOut(string name, float to) => new Clip(name, 0.2f, Ease.In).y(0, to).alpha(1, 0);
}
