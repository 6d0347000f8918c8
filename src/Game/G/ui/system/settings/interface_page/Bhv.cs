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

    internal Bhv()
    {
        var title = Style.onCard(Style.title("", 150, 22, 15, align: TextAlign.Center, width: 280), Card.step);
        new Node
        {
            Active = false,
            Children =
            [
                Style.title(("ui", 44001, "Interface"), 400, 110, 18, align: TextAlign.Center, width: 400),
                NotificationUIPositionBT = Style.button(Card.step, new(250, 140, 300, 44), title),
                Style.rule(250, 210, 300),
                UseGemConfirmInShopCB = Style.check(("ui", 44011, "Ask before the shop takes gems"), 250, 232),
                new Toggle(PrefTarget.bow_forge_sound, ("ui", 51001, "Hear the forge's hammer"), 250, 274),
                new Toggle(PrefTarget.victory_sound, ("ui", 51002, "Hear cheers after a victory"), 250, 316),
            ],
        }.add(this);
        NotificationUIPositionTitle = title.add(new TableLabel());
    }

    public CheckBox UseGemConfirmInShopCB { get; }

    public Button NotificationUIPositionBT { get; }

    public TableLabel NotificationUIPositionTitle { get; }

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
