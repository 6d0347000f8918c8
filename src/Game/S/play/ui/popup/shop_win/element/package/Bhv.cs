using Assets.game.user;
using Assets.game.user.shop;
using Assets.G.dynamic_asset;
using Assets.Lib.text;

namespace Assets.S.play.ui.popup.shop_win.element.package;

/// <summary>Several goods together, and whether they can be had.</summary>
public sealed class Bhv : element.Bhv
{
    const string table = "ui.shop";

    const string yellow = "ffff00", red = "ff0000", grey = "808080", white = "ffffff";

    static readonly string[] places = ["0", "1", "2"];

    readonly List<Func<string>> lines = [];
    readonly TextFormatter? remainingText;
    readonly IntValue? remaining;
    readonly Node status;
    (int Code, int Remaining, bool IsOwned)? shownStatus;

    public Bhv(ResourcePack item, float width) : base(item, width)
    {
        var inner = width - 24;
        Node.addChild(Style.showcase(new(12, 36, inner, 116), pictures(item)));
        Node.addChild(status = Style.slate(new(12, 158, inner, 24), SubDesc = Style.text("", inner / 2, 12, 12, align: TextAlign.Center, width: inner - 12)));
        if (item.purchaseLimit > 0)
        {
            remainingText = new(text(10101));
            remaining = new(new FormatterCore(remainingText, "v"));
        }
        if (item.goldUnits > 0) lines.Add(amount(20001, () => item.goldBase));
        if (item.gems > 0) lines.Add(amount(20002, () => item.gems));
        if (item.soulUnits > 0) lines.Add(amount(20003, () => item.soulsBase));
        if (item.skin != null) lines.Add(named(20101, item.skin.row.textRow?.name));
        DescText = Style.heading(string.Join('\n', places.Take(lines.Count).Select(place => $"{{{place}}}")), new(8, 186, width - 16, 98), 15).format();
        Node.addChild(DescText.Label);
    }

    public Label SubDesc { get; }

    public FormatLabel DescText { get; }

    public override void updateUI()
    {
        base.updateUI();
        updateStatus();
        for (var i = 0; i < lines.Count; i++) DescText.assignFree(places[i], lines[i]());
        DescText.updateUI();
    }

    /// <summary>The template for this mixture of goods. A mixture without one is sold all the same.</summary>
    static Node pictures(ResourcePack item)
    {
        var row = item.rowHandle.storeRow!;
        string[] names = [row.image1, row.image2, row.image3, item.skin == null ? "" : PackageImages.Skin];
        var image = World.Current.Resources.build(PackageImages.Path + string.Join('_', names.Where(name => name != ""))) ?? new();
        image.child(PackageImages.Skin)?.get<UI2DSpriteBhv>()?.Asset = item.skin?.row.icon;
        return image;
    }

    static string text(int id) => TextTableHook.Inst.lookup(table, id) ?? "";

    static Func<string> amount(int textId, Func<BigInt> read)
    {
        var line = new TextFormatter(text(textId));
        var value = new BigIntShortValue(new FormatterCore(line, "v"), "N0");
        return () =>
        {
            value.set(read());
            return line.build();
        };
    }

    static Func<string> named(int textId, string? name)
    {
        var line = new TextFormatter(text(textId));
        line.setFree("v", name);
        return line.build;
    }

    void updateStatus()
    {
        var now = (ItemObj.status, ItemObj.remaining, ItemObj.skin is { isOwned: true });
        if (now == shownStatus) return;
        shownStatus = now;
        var (color, words) = now switch
        {
            (_, _, true) => (yellow, text(10112)),
            (RefusalCode.Locked or RefusalCode.ReincarnationNeeded, _, _) => (grey, text(10111)),
            (ResultCode.Success, _, _) => (white, remainingWords()),
            (RefusalCode.NotNow, _, _) => (grey, remainingWords()),
            _ => (red, text(10102)),
        };
        status.Active = words != "";
        SubDesc.Text = $"[{color}]{words}[-]";
    }

    string remainingWords()
    {
        remaining?.set(ItemObj.remaining);
        return remainingText?.build() ?? "";
    }
}
