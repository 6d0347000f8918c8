using Assets.game.hero;
using Assets.game.user;
using Assets.G.dynamic_asset;
using Assets.Lib.text;
using TouchSound = Assets.G.gui.sound.Bhv;

namespace Assets.S.play.ui.popup.skin_win.skin_page.list.element;

/// <summary>A skin in the list, and how the player stands to it.</summary>
public sealed class Bhv : UiBhv
{
    const string table = "ui.hero_skin";

    SkinNewBadge? badge;

    internal Bhv(SkinSection skin)
    {
        Image idle, focus;
        Label title, gems;
        Node tier;
        const float width = 137, height = 120, low = 104;
        var root = new Widget
        {
            Width = width,
            Height = height,
            Children =
            [
                BgIdle = idle = Style.piece("row", new(0, 0, width, height)),
                BgFocus = focus = Style.piece("row_selected", new(0, 0, width, height)),
                title = Style.paragraph("", new(6, 7, width - 12, 0), 12),
                Style.plate("", new(34, 26, 69, 66), out var picture, 0.92f),
                tier = new() { Children = [Style.icon("trophy", 19, 40, 20), Style.title(skin.tier.ToString(), 19, 60, 12, align: TextAlign.Center)] },
                InfoSelected = marker((table, 10311, "Worn"), Ink.Good),
                InfoUnlocked = marker((table, 10402, "New!"), Ink.Good),
                InfoOwned = marker((table, 10401, "Owned"), Ink.Soft),
                InfoLocked = Style.icon("lock", width / 2, low, 22),
                InfoGem = Style.amount(Style.icon("gem", 0, 0, 20), gems = Style.title("", 0, 0, 13), width / 2, low, space: 3),
            ],
        };
        title.Align = TextAlign.Center;
        title.Style = FontStyle.Heavy;
        SkinWin.writeName(title, skin);
        gems.paidIn(Cost.gem);
        gems.number("N0").set(skin.product?.price.gemPrice ?? 0);
        tier.Active = skin.tier > 0;
        picture.add(new UI2DSpriteBhv { Asset = skin.row.icon });
        root.add(new HoverLight(idle, focus));
        SkinObj = skin;
        root.add(this);
        root.touches().Tapped += () => SkinPage.focusSkinObj(skin);
        root.add(new TouchSound { eID = G.gui.sound.UISoundID.Menu_Select_00 });

        static Label marker(Caption caption, Color color) => Style.title(caption, width / 2, low, 12, color, TextAlign.Center, width - 12);
    }

    public SkinSection SkinObj { get; }

    public Node BgIdle { get; }
    public Node BgFocus { get; }

    // One of these at most.
    public Node InfoSelected { get; }
    public Node InfoUnlocked { get; }
    public Node InfoOwned { get; }
    public Node InfoLocked { get; }
    public Node InfoGem { get; }

    public skin_page.Bhv SkinPage => field ??= Node.findAbove<skin_page.Bhv>()!;

    public bool isFocused => SkinPage.FocusedObj == SkinObj;

    public override void updateUI()
    {
        var focused = isFocused;
        BgFocus.Active = focused;
        BgIdle.Active = !focused;
        var shown = SkinObj.isSelected ? InfoSelected
            : badge is { isUnseen: true } ? InfoUnlocked
            : SkinObj.isOwned ? InfoOwned
            : SkinObj.isLocked ? InfoLocked
            : SkinObj.product is { price.gemPrice: > 0 } ? InfoGem
            : null;
        InfoSelected.Active = shown == InfoSelected;
        InfoUnlocked.Active = shown == InfoUnlocked;
        InfoOwned.Active = shown == InfoOwned;
        InfoLocked.Active = shown == InfoLocked;
        InfoGem.Active = shown == InfoGem;
    }

    protected override void onCreate()
    {
        badge = SkinWin.badges.findBadge(SkinObj.getKey());
        this.updateUIOnUpdate(true);
    }
}
