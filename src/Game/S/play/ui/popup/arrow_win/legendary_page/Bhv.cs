using Assets.Lib.text;

namespace Assets.S.play.ui.popup.arrow_win.legendary_page;

/// <summary>Legendary levels of an arrow, for souls.</summary>
public sealed class Bhv : UiBhv
{
    const int levelUpSound = 100111;

    public required FormatLabel InfoLevel { get; init; }
    public required FormatLabel InfoLevelUp { get; init; }
    public required FormatLabel InfoAp { get; init; }
    public required FormatLabel InfoApUp { get; init; }
    public required Node LevelUp { get; init; }
    public required Node MaxLevel { get; init; }
    public required Button LevelUpExecute { get; init; }
    public required Label LevelUpSoulValue { get; init; }
    public required Button LevelUpMultiply { get; init; }
    public required Label LevelUpMultiplyText { get; init; }

    public ArrowWin ArrowWin => field ??= Node.findAbove<ArrowWin>()!;

    LongValue level => field ??= new(new FormatLabelCore(InfoLevel, "v"), "N0");
    LongValue levelBefore => field ??= new(new FormatLabelCore(InfoLevelUp, "v"), "N0");
    LongValue levelGain => field ??= new(new FormatLabelCore(InfoLevelUp, "u"), "N0");
    BigIntShortValue bonus => field ??= new(new FormatLabelCore(InfoAp, "v"));
    BigIntShortValue bonusBefore => field ??= new(new FormatLabelCore(InfoApUp, "v"));
    BigIntShortValue bonusGain => field ??= new(new FormatLabelCore(InfoApUp, "u"));
    BigIntShortValue price => field ??= new(new LabelCore(LevelUpSoulValue), "N0");

    internal static Bhv layout()
    {
        const float right = 402;
        Label level, levelUp, ap, apUp, souls;
        Button execute, multiply;
        Node block, maxLevel;
        var root = new Node("LegendaryPage")
        {
            Children =
            [
                Style.paragraph(("ui.arrow", 1301, "Every level adds to the arrow's damage and outlives your reincarnations."), new(354, 196, 412, 0), 13, Ink.Soft, step: 20),
                Style.hollow(new(352, 264, 416, 104),
                    Style.text(("ui.arrow", 1311, "Legendary level"), 14, 27, 13),
                    level = Style.title("{v}", right, 27, 17, align: TextAlign.Right),
                    levelUp = Style.title("{v} [3F5A26]+{u}[-]", right, 27, 17, align: TextAlign.Right),
                    Style.rule(12, 52, 392),
                    Style.text(("ui.arrow", 1321, "Bonus to damage"), 14, 77, 13),
                    ap = Style.title("{v}%", right, 77, 17, align: TextAlign.Right),
                    apUp = Style.title("{v}% [3F5A26]+{u}%[-]", right, 77, 17, align: TextAlign.Right)),
                multiply = Style.button(Card.step, "x1", new(352, 390, 88, 56), 20),
                block = new() { Children = [execute = Style.price(Cost.soul, ("ui.arrow", 1111, "Level up"), new(450, 390, 318, 56), out souls, 20)] },
                maxLevel = Style.hollow(new(352, 390, 416, 56), Style.title(("ui.arrow", 1112, "Highest level"), 208, 28, 16, Ink.Good, TextAlign.Center)),
            ],
        };
        return root.add(new Bhv
        {
            InfoLevel = level.format(), InfoLevelUp = levelUp.format(), InfoAp = ap.format(), InfoApUp = apUp.format(),
            LevelUp = block, MaxLevel = maxLevel, LevelUpExecute = execute, LevelUpSoulValue = souls,
            LevelUpMultiply = multiply, LevelUpMultiplyText = multiply.Node.find<Label>(includeInactive: true)!,
        });
    }

    public override void updateUI()
    {
        if (ArrowWin.SelectedArrowObj is not { } arrow) return;
        var (isMax, isOwned, plan) = (arrow.isMaxLegendaryLevel, arrow.isOwned, arrow.legendaryPlan);
        MaxLevel.Active = isMax;
        LevelUp.Active = !isMax;
        LevelUpMultiply.Node.Active = !isMax && isOwned;
        LevelUpMultiplyText.Text = arrow.legendaryUpAmount.stepLabel ?? "";
        price.set(plan.soulCost);

        var canGain = isOwned && !isMax && !arrow.isLocked;
        InfoLevel.Node.Active = InfoAp.Node.Active = !canGain;
        InfoLevelUp.Node.Active = InfoApUp.Node.Active = canGain;
        // Rates are in thousandths, shown in percent.
        var percent = arrow.stats.legendaryBonus.primary / 10;
        if (canGain)
        {
            levelBefore.set(arrow.legendaryLevel);
            levelGain.set(plan.levelsToGain);
            bonusBefore.set(percent);
            bonusGain.set(arrow.stats.legendaryRatePerLevel.primary * plan.factorGain / 10);
            InfoLevelUp.updateUI();
            InfoApUp.updateUI();
        }
        else
        {
            level.set(arrow.legendaryLevel);
            bonus.set(percent);
            InfoLevel.updateUI();
            InfoAp.updateUI();
        }
    }

    protected override void onCreate()
    {
        LevelUpExecute.onClick(onLevelUpClicked);
        LevelUpMultiply.onClick(onMultiplyClicked);
    }

    void onMultiplyClicked()
    {
        if (ArrowWin.SelectedArrowObj is { isOwned: true, isMaxLegendaryLevel: false } arrow && arrow.legendaryUpAmount.cycleStep()) updateUI();
    }

    void onLevelUpClicked() => ArrowWin.SelectedArrowObj?.legendaryUp(onLevelUpResult);

    void onLevelUpResult(QueryResult result) => ArrowWin.showOutcome(result, ArrowWin.ModelFxLegendary, levelUpSound);
}
