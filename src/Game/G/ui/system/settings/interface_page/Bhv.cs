using Assets.G.gui;
using Assets.G.ui.system.user_pref.toggle;
using Assets.game.core;
using Toggle = Assets.G.ui.system.user_pref.toggle.Bhv;

namespace Assets.G.ui.system.settings.interface_page;

/// <summary>Where news appears, and whether the shop asks before it takes gems.</summary>
public sealed class Bhv : SystemBhv
{
    /// <summary>The rows of the places follow each other as the places do.</summary>
    const int firstPlace = 44021;

    public required CheckBox UseGemConfirmInShopCB { get; init; }

    public required Button NotificationUIPositionBT { get; init; }

    public required TableLabel NotificationUIPositionTitle { get; init; }

    public static Bhv layout()
    {
        Button position;
        CheckBox confirm;
        var title = Style.onCard(Style.title("", 150, 22, 15, align: TextAlign.Center, width: 280), Card.step);
        var page = new Node
        {
            Active = false,
            Children =
            [
                Style.title(("ui", 44001, "Interface"), 400, 110, 18, align: TextAlign.Center, width: 400),
                position = Style.button(Card.step, new(250, 140, 300, 44), title),
                Style.rule(250, 210, 300),
                confirm = Style.check(("ui", 44011, "Ask before the shop takes gems"), 250, 232),
                Toggle.layout(PrefTarget.bow_forge_sound, ("ui", 51001, "Hammer of the forge"), 250, 274),
                Toggle.layout(PrefTarget.victory_sound, ("ui", 51002, "Cheer after a victory"), 250, 316),
            ],
        };
        return page.add(new Bhv { UseGemConfirmInShopCB = confirm, NotificationUIPositionBT = position, NotificationUIPositionTitle = title.add(new TableLabel()) });
    }

    public override void updateUI()
    {
        UseGemConfirmInShopCB.Check = GameOptions.Inst.gemConfirmInShop;
        NotificationUIPositionTitle.changeTable("ui", firstPlace + (int)GameOptions.Inst.noticePosition);
    }

    protected override void onCreate()
    {
        UseGemConfirmInShopCB.onCheck(on => StoredSettings.gemConfirmInShop = on).Check = GameOptions.Inst.gemConfirmInShop;
        NotificationUIPositionBT.onClick(() =>
        {
            StoredSettings.noticePosition = GameOptions.Inst.nextNoticePosition;
            updateUI();
        });
        this.updateUIOnUpdate(true);
    }
}
