using Assets.game.stage;
using Assets.Lib.text;

namespace Assets.S.play.ui.popup.dungeon_view_win;

/// <summary>The door of a dungeon. It says how the next entry is paid; one of its panels is shown at a time.</summary>
public sealed class WayIn : Component
{
    /// <summary>From so many entries on nobody counts them.</summary>
    const int many = 100;

    readonly LongValue freeCount, paidCount;
    readonly BigIntShortValue price, limitedPrice;

    internal WayIn(Rect box)
    {
        var size = new Rect(0, 0, box.Width, box.Height);
        new Widget
        {
            Box = box,
            Children =
            [
                BattleLocked = Style.hollow(size, Style.icon("lock", 34, box.Height / 2, 34), BattleLockedText = Style.title("", 62, box.Height / 2, 16, Ink.Soft, width: box.Width - 78).format()),
                FullExecute = Style.button(Card.moss, ("ui.dungeon", 20201, "Enter"), size, 20),
                FullExecuteLimitedButton = Style.button(Card.moss, ("ui.dungeon", 20202, "Enter: {v} free"), size, 20),
                ExecuteCostButton = Style.price(Cost.gem, ("ui.dungeon", 20201, "Enter"), size, out var gems, 20),
                ExecuteLimitedCostButton = Style.price(Cost.gem, ("ui.dungeon", 20203, "Enter: {v} left"), size, out var limitedGems, 20),
                ExecuteLimitedDisabledButton = Style.button(Card.teal, ("ui.dungeon", 20303, "No entries left"), size, 18),
            ],
        }.add(this);
        ExecuteLimitedDisabledButton.Enable = true;
        ExecuteLimitedDisabledButton.Enable = false;
        (ExecuteCostGemValue, ExecuteLimitedCostGemValue) = (gems, limitedGems);
        FullExecuteLimitedTitle = caption(FullExecuteLimitedButton);
        ExecuteLimitedCostTitle = caption(ExecuteLimitedCostButton);
        (freeCount, paidCount) = (FullExecuteLimitedTitle.number("v"), ExecuteLimitedCostTitle.number("v"));
        (price, limitedPrice) = (gems.amount(format: null), limitedGems.amount(format: null));

        static FormatLabel caption(Button button) => button.Node.find<FormatLabel>(includeInactive: true)!;
    }

    public Node BattleLocked { get; }
    public FormatLabel BattleLockedText { get; }

    // Free, without and with the number of free entries.
    public Button FullExecute { get; }
    public Button FullExecuteLimitedButton { get; }
    public FormatLabel FullExecuteLimitedTitle { get; }

    // For gems, without and with the number of entries.
    public Button ExecuteCostButton { get; }
    public Label ExecuteCostGemValue { get; }
    public Button ExecuteLimitedCostButton { get; }
    public FormatLabel ExecuteLimitedCostTitle { get; }
    public Label ExecuteLimitedCostGemValue { get; }

    /// <summary>Nothing is left. It can be pressed all the same and tells why.</summary>
    public Button ExecuteLimitedDisabledButton { get; }

    /// <summary>All that lead in.</summary>
    public Button[] Buttons => [FullExecute, FullExecuteLimitedButton, ExecuteCostButton, ExecuteLimitedCostButton, ExecuteLimitedDisabledButton];

    internal void show(DungeonSection dungeon)
    {
        var tickets = dungeon.entryComponent;
        var (free, paid) = (tickets.getFreeTickets(), tickets.getBonusTickets());
        BattleLocked.Active = dungeon.isLocked;
        var shown = dungeon.isLocked ? null
            : free >= many ? FullExecute
            : free >= 1 ? FullExecuteLimitedButton
            : paid >= many ? ExecuteCostButton
            : paid >= 1 ? ExecuteLimitedCostButton
            : ExecuteLimitedDisabledButton;
        only(FullExecute, shown);
        only(FullExecuteLimitedButton, shown);
        only(ExecuteCostButton, shown);
        only(ExecuteLimitedCostButton, shown);
        only(ExecuteLimitedDisabledButton, shown);
        if (free >= 1)
        {
            freeCount.set(free);
            FullExecuteLimitedTitle.updateUI();
            return;
        }
        paidCount.set(paid);
        ExecuteLimitedCostTitle.updateUI();
        ExecuteCostGemValue.Active = ExecuteLimitedCostGemValue.Active = tickets.isPaidEntryEnabled;
        price.set(tickets.getGemPrice());
        limitedPrice.set(tickets.getGemPrice());

        static void only(Button button, Button? shown) => button.Node.Active = button == shown;
    }
}
