using Assets.game.user;
using BuffItem = Assets.S.play.ui.common.buff_item.Bhv;

namespace Assets.S.play.ui.popup.buff_shop_mini_win;

/// <summary>
/// Offers a few buffs in a column. Whoever opens it says which, and closing forgets them:
/// <code>window.addElement(101).addElement(111).arrangeElements();</code>
/// </summary>
public sealed class Bhv : PlayWindow
{
    const int pitch = 130, emptyHeight = 10, mostHeight = 340;
    const float width = 384;

    readonly List<Node> items = [];

    Bhv()
    {
        var close = Style.close(0, 0);
        new Panel
        {
            FadeTime = Motion.CloseTime,
            Children =
            [
                new Node("Con")
                {
                    Children =
                    [
                        Frame = new Image { Path = "kit/panel", Width = width, Height = emptyHeight },
                        // As large as an item, so that one stands in the middle of it.
                        View = new Widget { Box = new(222, 179, 356, 122) },
                        close,
                    ],
                    Components = [new Animator(Motion.show)],
                },
            ],
        }.add(this);
        Close = close.Node;
    }

    public Widget Frame { get; }
    public Node View { get; }

    [Template("play/window/buff_shop_mini_win")]
    static Node layout() => new Bhv();

    /// <summary>Nothing happens when there is no such buff.</summary>
    public Bhv addElement(int buffId)
    {
        if (UserDataHolder.user.buffs.findBuff(buffId) is not { } buff) return this;
        var item = new BuffItem().buffObj(buff);
        View.addChild(item.Node);
        item.updateUI();
        items.Add(item.Node);
        return this;
    }

    /// <summary>Fits the frame to the buffs; from the fourth on they hang out below.</summary>
    public Bhv arrangeElements()
    {
        var height = items.Count > 3 ? mostHeight : pitch * items.Count + emptyHeight;
        setHeight(height);
        for (var i = 0; i < items.Count; i++) items[i].LocalPosition = new(0, (height - 20) / 2 - 60 - pitch * i, 0);
        return this;
    }

    protected override void onClosing() => hide();

    protected override void onReset()
    {
        foreach (var item in items) item.destroy();
        items.Clear();
        setHeight(emptyHeight);
        this.onClose(null);
    }

    void setHeight(int height)
    {
        Frame.Height = height;
        Close!.LocalPosition = new(width / 2 - 4, height / 2 - 4, 0);
    }
}
