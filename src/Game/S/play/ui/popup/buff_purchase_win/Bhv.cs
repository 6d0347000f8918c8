using Assets.G.dynamic_asset;
using Assets.game.user;
using Assets.game.user.buff;

namespace Assets.S.play.ui.popup.buff_purchase_win;

/// <summary>What a buff does, and the ways to start it. It closes by itself once the buff can't be had any more.</summary>
public sealed class Bhv : PlayWindow
{
    readonly float firstRowY;

    Bhv()
    {
        element.Bhv[] elements = [new element.Bhv(new(204, 280, 392, 50)), new element.Bhv(new(204, 341, 392, 50))];
        WindowFrame.small(("ui.buff", 10001, "Start a buff"), new(176, 88, 448, 336), [],
            Style.plate("", new(204, 132, 96, 96), out var icon, 0.85f),
            InfoTitle = Style.title("", 314, 144, 17, width: 282),
            Style.slate(new(314, 162, 282, 106)),
            InfoDesc = Style.paragraph("", new(326, 170, 260, 0), 13, Ink.Bone, step: 18),
            elements[0].Node, elements[1].Node).add(this);
        InfoIcon = icon.add(new UI2DSpriteBhv());
        Elements = elements;
        firstRowY = elements[0].Node.Y;
    }

    public UI2DSpriteBhv InfoIcon { get; }
    public Label InfoTitle { get; }
    public Label InfoDesc { get; }

    /// <summary>One for each way to pay.</summary>
    public element.Bhv[] Elements { get; }

    public Buff? BuffObj { get; private set; }

    [Template("play/window/buff_purchase_win")]
    static Node layout() => new Bhv();

    /// <summary>Shows the buff with this id.</summary>
    public Bhv buffObj(int buffId) => buffObj(UserDataHolder.user.buffs.findBuff(buffId));

    public Bhv buffObj(Buff? buff)
    {
        if (buff == BuffObj) return this;
        BuffObj?.started -= close;
        BuffObj = buff;
        if (buff == null) return this;
        buff.started += close;
        InfoTitle.Text = buff.getName();
        InfoIcon.Asset = buff.content.icon;
        InfoDesc.Text = buff.getDescription();
        var options = buff.content.levelRows ?? [];
        for (var i = 0; i < Elements.Length; i++)
        {
            if (i < options.Count) Elements[i].purchaseData(options[i]).show();
            else Elements[i].hide();
        }
        // A single way stands in the middle.
        Elements[0].Node.Y = firstRowY - (options.Count == 1 ? 30 : 0);
        return this;
    }

    protected override void onFrame(float dt)
    {
        if (BuffObj is not { } buff) return;
        var canBeHad = buff.isReady || buff.isPurchasing && !buff.isPurchasePending;
        if (!canBeHad) close();
    }

    protected override void onClosing() => stepBack();

    protected override void onReset() => buffObj(null);

    protected override void onRelease() => buffObj(null);
}
