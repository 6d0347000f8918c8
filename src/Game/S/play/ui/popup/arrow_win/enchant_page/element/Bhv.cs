using Assets.G.ui.system;
using Assets.game.arrow;
using Assets.game.local;
using Assets.Lib.text;

namespace Assets.S.play.ui.popup.arrow_win.enchant_page.element;

/// <summary>One enchantment: what it gives, and its next level for souls, hours, or gems that save the hours.</summary>
public sealed class Bhv : UiBhv
{
    internal Bhv(ArrowEnchant enchant)
    {
        EnchantObj = enchant;
        Label remaining;
        Style.row(new(0, 0, 406, 80),
            ProgBg = Style.fill(Color.hex("E4DAF8"), new(2, 2, 402, 75)),
            Style.title(enchant.info.textRow?.name ?? "", 16, 18, width: 240),
            Level = Style.text(("ui.arrow", 1203, "Lv {v} / {m}"), 16, 38, 12, Ink.Soft).format(),
            Value = Style.title("{v}", 16, 60, 15).format(),
            ValueUp = Style.title("{v} [3F5A26]{u}[-]", 16, 60, 15).format(),
            RemainTimeValue = remaining = Style.title("", 181, 40),
            Pending = Style.icon("clock", 166, 40),
            Execute = Style.price(Cost.soul, "", new(264, 16, 130, 44), out var wait, out var price, 16),
            Skip = Style.price(Cost.gem, ("ui.arrow", 1201, "Finish now"), new(264, 16, 130, 44), out var skipPrice, 16),
            Completed = new() { Children = [Style.piece("tick", new(360, 26, 28, 26)), Style.title(("ui.arrow", 1202, "Done"), 354, 40, 14, Ink.Good, TextAlign.Right)] },
            Locked = new() { Children = [Style.icon("lock", 374, 40, 30), UnlockCondition = Style.text("", 352, 40, 12, Ink.Soft, TextAlign.Right, 140).format()] }).add(this);
        remaining.addChild(Style.icon("clock", -15, 10.5f));
        (ExecuteWaitTime, ExecuteSoulValue, SkipGemValue) = (wait, price, skipPrice);
        // An arrow that can't be had yet can't be enchanted either.
        ArrowWin.makeContentsLockDesc(UnlockCondition, enchant.ownerArrow.unlockCondition);
    }

    public ArrowEnchant EnchantObj { get; }

    public FormatLabel Level { get; }
    public FormatLabel Value { get; }
    public FormatLabel ValueUp { get; }

    public Image ProgBg { get; }

    public Button Execute { get; }
    public Label ExecuteWaitTime { get; }
    public Label ExecuteSoulValue { get; }

    public Button Skip { get; }
    public Label SkipGemValue { get; }

    /// <summary>The time is up, or isn't known yet.</summary>
    public Node Pending { get; }

    public Label RemainTimeValue { get; }
    public Node Completed { get; }
    public Node Locked { get; }
    public FormatLabel UnlockCondition { get; }

    public ArrowWin ArrowWin => field ??= Node.findAbove<ArrowWin>()!;

    ArrowEnchantingSection enchanting => EnchantObj.ownerArrow.collection.enchanting;

    LongValue level => field ??= Level.number("v");
    LongValue mostLevel => field ??= Level.number("m");
    DurationValue waitTime => field ??= ExecuteWaitTime.time();
    DurationValue remainTime => field ??= RemainTimeValue.time();
    BigIntShortValue souls => field ??= ExecuteSoulValue.amount();
    LongValue gems => field ??= SkipGemValue.number("N0");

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
        ((Widget)Execute.Node).Alpha = enchanting.isBusy ? 0.5f : 1;
    }

    void onExecuteClicked() => enchanting.startEnchant(EnchantObj, onExecuteResult);

    void onExecuteResult(QueryResult result) => ArrowWin.showOutcome(result, ArrowWin.ModelFxEnchant, SoundId.EnchantBegins);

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
            PlayBhv.Notices?.showResult(code);
            return;
        }
        SystemUIMgr.Inst.useGemConfirm.gem(slot.skipPrice).onYes(onSkipConfirmed).hideOnYes(true).show();
    }

    void onSkipConfirmed() => enchanting.skip(onSkipResult);

    void onSkipResult(QueryResult result)
    {
        if (result.code == ResultCode.Success) updateUI();
        else PlayBhv.Notices?.showResultOf(result);
    }
}
