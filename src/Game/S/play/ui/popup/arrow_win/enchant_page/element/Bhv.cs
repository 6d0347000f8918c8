using Assets.G.local;
using Assets.G.ui.system;
using Assets.game.arrow;
using Assets.Lib.text;

namespace Assets.S.play.ui.popup.arrow_win.enchant_page.element;

/// <summary>One enchantment: what it gives, and its next level for souls, hours, or gems that save the hours.</summary>
public sealed class Bhv : UiBhv
{
    const int startSound = 100203;

    public required ArrowEnchant EnchantObj { get; init; }

    public required FormatLabel Level { get; init; }
    public required FormatLabel Value { get; init; }
    public required FormatLabel ValueUp { get; init; }
    public required Image ProgBg { get; init; }

    public required Button Execute { get; init; }
    public required Label ExecuteWaitTime { get; init; }
    public required Label ExecuteSoulValue { get; init; }

    public required Button Skip { get; init; }
    public required Label SkipGemValue { get; init; }

    /// <summary>The time is up, or isn't known yet.</summary>
    public required Node Pending { get; init; }

    public required Label RemainTimeValue { get; init; }
    public required Node Completed { get; init; }
    public required Node Locked { get; init; }
    public required FormatLabel UnlockCondition { get; init; }

    public ArrowWin ArrowWin => field ??= Node.findAbove<ArrowWin>()!;

    ArrowEnchantingSection enchanting => EnchantObj.ownerArrow.collection.enchanting;

    IntValue level => field ??= new(new FormatLabelCore(Level, "v"));
    IntValue mostLevel => field ??= new(new FormatLabelCore(Level, "m"));
    DurationValue waitTime => field ??= new(new LabelCore(ExecuteWaitTime));
    DurationValue remainTime => field ??= new(new LabelCore(RemainTimeValue));
    BigIntShortValue souls => field ??= new(new LabelCore(ExecuteSoulValue), "N0");
    IntValue gems => field ??= new(new LabelCore(SkipGemValue), "N0");

    internal static Bhv layout(ArrowEnchant enchant)
    {
        Image progress;
        Node pending, completed, locked;
        Label level, value, valueUp, wait, souls, gems, remainTime, lockedDesc;
        Button execute, skip;
        var row = Style.row(new(0, 0, 406, 80),
            progress = Style.fill(Color.hex("E4DAF8"), new(2, 2, 402, 75)),
            Style.title(enchant.info.textRow?.name ?? "", 16, 18, width: 240),
            level = Style.text(("ui.arrow", 1203, "Level {v} / {m}"), 16, 38, 12, Ink.Soft),
            value = Style.title("{v}", 16, 60, 15),
            valueUp = Style.title("{v} [3F5A26]{u}[-]", 16, 60, 15),
            remainTime = Style.title("", 181, 40),
            pending = Style.icon("clock", 166, 40),
            execute = ticket(Cost.soul, out wait, out souls),
            skip = Style.price(Cost.gem, ("ui.arrow", 1201, "Finish now"), new(264, 16, 130, 44), out gems, 16),
            completed = new() { Children = [Style.piece("tick", new(360, 26, 28, 26)), Style.title(("ui.arrow", 1202, "Done"), 354, 40, 14, Ink.Good, TextAlign.Right)] },
            locked = new() { Children = [Style.icon("lock", 374, 40, 30), lockedDesc = Style.text("", 352, 40, 12, Ink.Soft, TextAlign.Right, 140)] });
        remainTime.addChild(Style.icon("clock", -15, 10.5f));
        var element = row.add(new Bhv
        {
            EnchantObj = enchant, Level = level.format(), Value = value.format(), ValueUp = valueUp.format(), ProgBg = progress,
            Execute = execute, ExecuteWaitTime = wait, ExecuteSoulValue = souls, Skip = skip, SkipGemValue = gems,
            Pending = pending, RemainTimeValue = remainTime, Completed = completed, Locked = locked, UnlockCondition = lockedDesc.format(),
        });
        // An arrow that can't be had yet can't be enchanted either.
        ArrowWin.makeContentsLockDesc(element.UnlockCondition, enchant.ownerArrow.unlockCondition);
        return element;
    }

    /// <summary>A price ticket whose first line changes too.</summary>
    static Button ticket(Cost cost, out Label what, out Label price) =>
        Style.press("price_" + cost, "price_disabled", new(264, 16, 130, 44),
            Style.icon(cost.ToString(), 18, 22, 30),
            price = Style.title("", 83, 29, 16, align: TextAlign.Center, width: 86),
            what = Style.text("", 83, 13, 11, align: TextAlign.Center, width: 86));

    public override void updateUI()
    {
        level.set(EnchantObj.level);
        mostLevel.set(EnchantObj.maxLevel);
        Level.updateUI();

        var isLocked = EnchantObj.ownerArrow.isLocked;
        var canGrow = !isLocked && !EnchantObj.isMaxLevel;
        var slot = canGrow ? enchanting.slotFor(EnchantObj) : null;
        Locked.Active = isLocked;
        Completed.Active = !isLocked && !canGrow;
        Value.Node.Active = !canGrow;
        ValueUp.Node.Active = canGrow;
        Execute.Node.Active = canGrow && slot == null;
        Skip.Node.Active = ProgBg.Active = slot != null;
        Pending.Active = slot is { isPending: true };
        RemainTimeValue.Active = slot is { isPending: false };

        var shown = canGrow ? ValueUp : Value;
        shown.assignFree("v", EnchantObj.valueString);
        if (canGrow) shown.assignFree("u", EnchantObj.increaseString);
        shown.updateUI();
        if (slot != null) updateWork(slot);
        else if (canGrow) updatePrice();
    }

    protected override void onCreate()
    {
        LocalDurationFormat.withUnits(waitTime.format);
        this.updateUIOnUpdate(true);
        Execute.onClick(onExecuteClicked);
        Skip.onClick(onSkipClicked);
    }

    void updateWork(EnchantSlot slot)
    {
        ProgBg.Fill = slot.progress;
        gems.set(slot.skipPrice);
        if (!slot.isPending) remainTime.set(slot.remainingMs, DurationStyle.ClockCeil);
    }

    void updatePrice()
    {
        waitTime.set(EnchantObj.waitMs, DurationStyle.Hms);
        souls.set(EnchantObj.soulPrice);
    }

    void onExecuteClicked() => enchanting.startEnchant(EnchantObj, onExecuteResult);

    void onExecuteResult(QueryResult result) => ArrowWin.showOutcome(result, ArrowWin.ModelFxEnchant, startSound);

    void onSkipClicked()
    {
        if (enchanting.slotFor(EnchantObj) is not { } slot)
        {
            Log.warning($"'{EnchantObj.enchantId}' isn't being enchanted.");
            return;
        }
        var code = enchanting.skipCheck();
        if (code != ResultCode.Success)
        {
            ArrowWin.notices?.showResult(code);
            return;
        }
        SystemUIMgr.Inst.useGemConfirm.gem(slot.skipPrice).onYes(onSkipConfirmed).hideOnYes(true).show();
    }

    void onSkipConfirmed() => enchanting.skip(onSkipResult);

    void onSkipResult(QueryResult result)
    {
        if (result.code == ResultCode.Success) updateUI();
        else ArrowWin.notices?.showResultOf(result);
    }
}
