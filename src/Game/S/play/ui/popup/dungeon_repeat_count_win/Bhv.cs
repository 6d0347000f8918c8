using Assets.Lib.text;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.dungeon_repeat_count_win;

/// <summary>What so many runs cost, in gems.</summary>
public delegate void CostCalculator(int count, out BigInt cost);

/// <summary>True lets the window close.</summary>
public delegate bool ConfirmCheck(int count, BigInt cost);

/// <summary>Asks how often to do something, and shows what that costs. Who opens it knows the price and decides.</summary>
public sealed class Bhv : PlayWindow
{
    const int MIN_COUNT = 1;

    CostCalculator? calculator;
    ConfirmCheck? check;
    BigInt expectedCost = 0;
    int count = MIN_COUNT, maximum = MIN_COUNT;
    int step = 1;

    Bhv()
    {
        WindowFrame.small(("ui.dungeon", 40001, "How many runs?"), new(224, 136, 352, 208), [],
            CostFree = Style.title(("ui.dungeon", 20302, "Free"), 400, 186, 16, Ink.Good, TextAlign.Center, 312),
            CostGem = Style.amount(Style.icon("gem", 0, 0, 26), CostGemValue = Style.title("", 0, 0, 17), 400, 186),
            Stepper.layout(("ui.dungeon", 40101, "{c} (up to {m})"), 250, 205, out var count, out var prev, out var next, out var multiply),
            Confirm = Style.button(Card.moss, ("ui.dungeon", 40102, "Go in"), new(310, 266, 180, 44), 16)).add(this);
        CostGemValue.paidIn(Cost.gem);
        (Count, Next, Prev) = (count.format(), next, prev);
        (Multiply, MultiplyText) = (multiply, multiply.Node.find<Label>(includeInactive: true)!);
    }

    /// <summary>Has places for the count "c" and the highest one, "m".</summary>
    public FormatLabel Count { get; }

    public Button Next { get; }
    public Button Prev { get; }
    public Button Multiply { get; }
    public Label MultiplyText { get; }
    public Node CostFree { get; }
    public Node CostGem { get; }
    public Label CostGemValue { get; }
    public Button Confirm { get; }

    public long MaxCount => maximum;

    LongValue shownCount => field ??= Count.number("c", "N0");
    LongValue shownMaximum => field ??= Count.number("m", "N0");
    BigIntShortValue shownCost => field ??= CostGemValue.amount();

    [Template("play/window/dungeon_repeat_count_win")]
    static Node layout() => new Bhv();

    public Bhv maxCount(int value)
    {
        maximum = value;
        apply(count);
        return this;
    }

    public Bhv curCount(int value)
    {
        apply(value);
        return this;
    }

    public Bhv calcExpectedCost(CostCalculator? calculator)
    {
        this.calculator = calculator;
        return calcExpectedCost();
    }

    /// <summary>Asks again for the price of the present count.</summary>
    public Bhv calcExpectedCost()
    {
        calculator?.Invoke(count, out expectedCost);
        return this;
    }

    /// <summary>Without one the count can't be confirmed.</summary>
    public Bhv confirm(ConfirmCheck? check)
    {
        this.check = check;
        return this;
    }

    public override void updateUI()
    {
        apply(count);
        var isPaid = BigInt.isPositive(expectedCost);
        CostFree.Active = !isPaid;
        CostGem.Active = isPaid;
        if (isPaid) shownCost.set(expectedCost);
        shownCount.set(count);
        shownMaximum.set(maximum);
        Count.updateUI();
        MultiplyText.Text = step switch { 1 => "x1", 5 => "x5", _ => "x10" };
    }

    protected override void onCreate()
    {
        base.onCreate();
        Next.onClick(() => apply(count + step));
        Prev.onClick(() => apply(count - step));
        Multiply.onClick(onMultiplyClicked);
        Confirm.onClick(onConfirmClicked);
        this.updateUIOnUpdate(true);
    }

    protected override void onShown() => calcExpectedCost();

    protected override void onClosing() => stepBack();

    protected override void onReset()
    {
        this.onClose(null);
        (calculator, check, expectedCost) = (null, null, 0);
        (count, maximum, step) = (MIN_COUNT, MIN_COUNT, 1);
    }

    void apply(int wanted)
    {
        var next = Math.Min(maximum, Math.Max(MIN_COUNT, wanted));
        if (next == count) return;
        count = next;
        calcExpectedCost();
        updateUI();
    }

    void onMultiplyClicked()
    {
        step = step switch { 1 => 5, 5 => 10, _ => 1 };
        updateUI();
    }

    void onConfirmClicked()
    {
        apply(count);
        if (check?.Invoke(count, expectedCost) == true) close();
    }
}
