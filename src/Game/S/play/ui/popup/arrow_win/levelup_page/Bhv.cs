using Assets.Lib.sound;
using Assets.Lib.text;
using Assets.S.play.ui.common.act;

namespace Assets.S.play.ui.popup.arrow_win.levelup_page;

/// <summary>What the arrow does, and its purchase or next levels for gold.</summary>
public sealed class Bhv : UiBhv
{
    readonly Demonstration desc;

    internal Bhv()
    {
        new Node("LevelUpPage")
        {
            Children =
            [
                desc = new(new(352, 190, 416, 184), "dusk"),
                LevelUp = new()
                {
                    Children =
                    [
                        LevelUpMultiply = Style.button(Card.step, "x1", new(352, 390, 88, 56), 20),
                        LevelUpExecute = Style.price(Cost.gold, ("ui.arrow", 1111, "Level up"), new(450, 390, 318, 56), out var levelPrice, 20),
                    ],
                },
                Buy = BuyExecute = Style.price(Cost.gold, ("ui.arrow", 1121, "Buy"), new(352, 390, 416, 56), out var firstPrice, 20),
                MaxLevel = Style.hollow(new(352, 390, 416, 56), Style.title(("ui.arrow", 1112, "Highest level"), 208, 28, 16, Ink.Good, TextAlign.Center)),
                Locked = Style.hollow(new(352, 390, 416, 56), Style.icon("lock", 36, 28, 34), LockedDesc = Style.title("", 64, 28, 16, Ink.Soft, width: 340).format()),
            ],
        }.add(this);
        LevelUpMultiplyText = LevelUpMultiply.Node.find<Label>(includeInactive: true)!;
        (GoldValue, BuyGoldValue) = (levelPrice, firstPrice);
    }

    public Label DescText => desc.Text;
    public ScrollView DescView => desc.View;
    public Node MaxLevel { get; }

    public Node LevelUp { get; }
    public Button LevelUpExecute { get; }
    public Label GoldValue { get; }
    public Button LevelUpMultiply { get; }
    public Label LevelUpMultiplyText { get; }

    public Node Buy { get; }
    public Button BuyExecute { get; }
    public Label BuyGoldValue { get; }

    public Node Locked { get; }
    public FormatLabel LockedDesc { get; }

    public ArrowWin ArrowWin => field ??= Node.findAbove<ArrowWin>()!;

    BigIntShortValue levelUpPrice => field ??= GoldValue.amount();
    BigIntShortValue buyPrice => field ??= BuyGoldValue.amount();

    public void resetScroll() => DescView.reset();

    public override void updateUI()
    {
        if (ArrowWin.SelectedArrowObj is not { } arrow) return;
        var (isMax, isLocked, isOwned) = (arrow.isMaxLevel, arrow.isLocked, arrow.isOwned);
        if (desc.write(!isOwned || isMax || isLocked ? arrow.description : arrow.nextLevelDescription, arrow)) desc.play(new ArrowTrial(arrow));
        MaxLevel.Active = isMax;
        Locked.Active = !isMax && isLocked;
        LevelUp.Active = !isMax && !isLocked && isOwned;
        Buy.Active = !isMax && !isLocked && !isOwned;
        if (Locked.Active)
        {
            ArrowWin.makeContentsLockDesc(LockedDesc, arrow.unlockCondition);
            LockedDesc.updateUI();
        }
        else if (isOwned)
        {
            LevelUpMultiplyText.Text = arrow.levelUpAmount.stepLabel ?? "";
            levelUpPrice.set(arrow.levelUpPlan.levelUpCost);
        }
        else buyPrice.set(arrow.levelUpPlan.buyPrice);
    }

    protected override void onCreate()
    {
        LevelUpExecute.onClick(onLevelUpClicked);
        LevelUpMultiply.onClick(onMultiplyClicked);
        BuyExecute.onClick(onBuyClicked);
    }

    void onMultiplyClicked()
    {
        if (ArrowWin.SelectedArrowObj is { } arrow && arrow.levelUpAmount.cycleStep()) updateUI();
    }

    void onLevelUpClicked() => ArrowWin.SelectedArrowObj?.levelUp(onLevelUpResult);

    void onLevelUpResult(QueryResult result) => ArrowWin.showOutcome(result, ArrowWin.ModelFxLvUp, SoundId.LevelUp);

    void onBuyClicked() => ArrowWin.SelectedArrowObj?.buy(onBuyResult);

    void onBuyResult(QueryResult result)
    {
        if (result.code != ResultCode.Success)
        {
            PlayBhv.Notices?.showResultOf(result);
            return;
        }
        ArrowWin.playBuyAni();
        SoundManager.Inst.playFx(SoundId.ArrowBought);
        updateUI();
    }
}
