using Assets.Lib.text;

namespace Assets.S.play.ui.popup.arrow_win.legendary_page;

/// <summary>Legendary levels of an arrow, for souls.</summary>
public sealed class Bhv : UiBhv
{
    internal Bhv()
    {
        const float right = 402;
        new Node("LegendaryPage")
        {
            Children =
            [
                Style.paragraph(("ui.arrow", 1301, "Souls make a legend: every level adds to the arrow's damage and outlives your reincarnations."), new(354, 196, 412, 0), 13, Ink.Soft, step: 20),
                Style.hollow(new(352, 264, 416, 104),
                    Style.text(("ui.arrow", 1311, "Legendary level"), 14, 27, 13),
                    InfoLevel = Style.title("{v}", right, 27, 17, align: TextAlign.Right).format(),
                    InfoLevelUp = Style.title("{v} [3F5A26]+{u}[-]", right, 27, 17, align: TextAlign.Right).format(),
                    Style.rule(12, 52, 392),
                    Style.text(("ui.arrow", 1321, "Bonus to damage"), 14, 77, 13),
                    InfoAp = Style.title("{v}%", right, 77, 17, align: TextAlign.Right).format(),
                    InfoApUp = Style.title("{v}% [3F5A26]+{u}%[-]", right, 77, 17, align: TextAlign.Right).format()),
                LevelUpMultiply = Style.button(Card.step, "x1", new(352, 390, 88, 56), 20),
                LevelUp = new() { Children = [LevelUpExecute = Style.price(Cost.soul, ("ui.arrow", 1111, "Level up"), new(450, 390, 318, 56), out var souls, 20)] },
                MaxLevel = Style.hollow(new(352, 390, 416, 56), Style.title(("ui.arrow", 1112, "Highest level"), 208, 28, 16, Ink.Good, TextAlign.Center)),
            ],
        }.add(this);
        LevelUpSoulValue = souls;
        LevelUpMultiplyText = LevelUpMultiply.Node.find<Label>(includeInactive: true)!;
    }

    public FormatLabel InfoLevel { get; }
    public FormatLabel InfoLevelUp { get; }
    public FormatLabel InfoAp { get; }
    public FormatLabel InfoApUp { get; }
    public Node LevelUp { get; }
    public Node MaxLevel { get; }
    public Button LevelUpExecute { get; }
    public Label LevelUpSoulValue { get; }
    public Button LevelUpMultiply { get; }
    public Label LevelUpMultiplyText { get; }

    public ArrowWin ArrowWin => field ??= Node.findAbove<ArrowWin>()!;

    LongValue level => field ??= InfoLevel.number("v");
    LongValue levelBefore => field ??= InfoLevelUp.number("v");
    LongValue levelGain => field ??= InfoLevelUp.number("u");
    BigIntShortValue bonus => field ??= InfoAp.amount("v");
    BigIntShortValue bonusBefore => field ??= InfoApUp.amount("v");
    BigIntShortValue bonusGain => field ??= InfoApUp.amount("u");
    BigIntShortValue price => field ??= LevelUpSoulValue.amount();

    public override void updateUI()
    {
        if (ArrowWin.SelectedArrowObj is not { } arrow) return;
        var (isMax, isOwned, plan) = (arrow.isMaxLegendaryLevel, arrow.isOwned, arrow.legendaryPlan);
        MaxLevel.Active = isMax;
        LevelUp.Active = !isMax;
        LevelUpMultiply.Node.Active = !isMax && isOwned;
        // Without the chooser the ticket stands in the middle.
        LevelUp.X = isOwned ? 0 : -49;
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

    void onLevelUpResult(QueryResult result) => ArrowWin.showOutcome(result, ArrowWin.ModelFxLegendary, SoundId.LevelUp);
}
