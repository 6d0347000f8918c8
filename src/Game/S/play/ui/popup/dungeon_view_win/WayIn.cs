using Assets.game.stage;
using Assets.Lib.text;

namespace Assets.S.play.ui.popup.dungeon_view_win;

/// <summary>The door of a dungeon. It says how the next entry is paid; one of its panels is shown at a time.</summary>
public sealed class WayIn : Component
{
    /// <summary>From so many entries on nobody counts them.</summary>
    const int many = 100;

    public required Node BattleLocked { get; init; }
    public required FormatLabel BattleLockedText { get; init; }

    // Free, without and with the number of free entries.
    public required Button FullExecute { get; init; }
    public required Button FullExecuteLimitedButton { get; init; }
    public required FormatLabel FullExecuteLimitedTitle { get; init; }

    // For gems, without and with the number of entries.
    public required Button ExecuteCostButton { get; init; }
    public required Label ExecuteCostGemValue { get; init; }
    public required Button ExecuteLimitedCostButton { get; init; }
    public required FormatLabel ExecuteLimitedCostTitle { get; init; }
    public required Label ExecuteLimitedCostGemValue { get; init; }

    /// <summary>Nothing is left. It can be pressed all the same and tells why.</summary>
    public required Button ExecuteLimitedDisabledButton { get; init; }

    /// <summary>All that lead in.</summary>
    public Button[] Buttons => [FullExecute, FullExecuteLimitedButton, ExecuteCostButton, ExecuteLimitedCostButton, ExecuteLimitedDisabledButton];

    IntValue freeCount => field ??= new(new FormatLabelCore(FullExecuteLimitedTitle, "v"));
    IntValue paidCount => field ??= new(new FormatLabelCore(ExecuteLimitedCostTitle, "v"));
    BigIntShortValue price => field ??= new(new LabelCore(ExecuteCostGemValue));
    BigIntShortValue limitedPrice => field ??= new(new LabelCore(ExecuteLimitedCostGemValue));

    internal static WayIn layout(Rect box)
    {
        Label lockText, price, limitedPrice;
        Button free, limited, paid, limitedPaid, none;
        var size = new Rect(0, 0, box.Width, box.Height);
        var locked = Style.hollow(size, Style.icon("lock", 34, box.Height / 2, 34), lockText = Style.title("", 62, box.Height / 2, 16, Ink.Soft, width: box.Width - 78));
        var root = new Widget
        {
            Box = box,
            Children =
            [
                locked,
                free = Style.button(Card.moss, ("ui.dungeon", 20201, "Enter"), size, 20),
                limited = Style.button(Card.moss, ("ui.dungeon", 20202, "Enter: {v} free"), size, 20),
                paid = Style.price(Cost.gem, ("ui.dungeon", 20201, "Enter"), size, out price, 22),
                limitedPaid = Style.price(Cost.gem, ("ui.dungeon", 20203, "Enter: {v} more"), size, out limitedPrice, 22),
                none = Style.button(Card.teal, ("ui.dungeon", 20303, "No entries left"), size, 18),
            ],
        };
        none.Enable = true;
        none.Enable = false;
        return root.add(new WayIn
        {
            BattleLocked = locked, BattleLockedText = lockText.format(), FullExecute = free, FullExecuteLimitedButton = limited, FullExecuteLimitedTitle = caption(limited),
            ExecuteCostButton = paid, ExecuteCostGemValue = price, ExecuteLimitedCostButton = limitedPaid, ExecuteLimitedCostTitle = caption(limitedPaid),
            ExecuteLimitedCostGemValue = limitedPrice, ExecuteLimitedDisabledButton = none,
        });

        static FormatLabel caption(Button button) => button.Node.find<FormatLabel>(includeInactive: true)!;
    }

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
