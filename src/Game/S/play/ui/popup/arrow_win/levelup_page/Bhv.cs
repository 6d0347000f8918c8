using Assets.Lib.sound;
using Assets.Lib.text;

namespace Assets.S.play.ui.popup.arrow_win.levelup_page;

/// <summary>What the arrow does, and its purchase or next levels for gold.</summary>
public sealed class Bhv : UiBhv
{
    const int levelUpSound = 100111, buySound = 100204;

    public required Label DescText { get; init; }
    public required ScrollView DescView { get; init; }
    public required Node MaxLevel { get; init; }

    public required Node LevelUp { get; init; }
    public required Button LevelUpExecute { get; init; }
    public required Label GoldValue { get; init; }
    public required Button LevelUpMultiply { get; init; }
    public required Label LevelUpMultiplyText { get; init; }

    public required Node Buy { get; init; }
    public required Button BuyExecute { get; init; }
    public required Label BuyGoldValue { get; init; }

    public required Node Locked { get; init; }
    public required FormatLabel LockedDesc { get; init; }

    public ArrowWin ArrowWin => field ??= Node.findAbove<ArrowWin>()!;

    BigIntShortValue levelUpPrice => field ??= new(new LabelCore(GoldValue), "N0");
    BigIntShortValue buyPrice => field ??= new(new LabelCore(BuyGoldValue), "N0");

    internal static Bhv layout()
    {
        ScrollView view;
        Label desc, gold, buyGold, lockedDesc;
        Button levelUp, multiply, buy;
        Node maxLevel, levelUpBlock, buyBlock, locked;
        var root = new Node("LevelUpPage")
        {
            Children =
            [
                Style.slate(new(352, 194, 416, 178)),
                view = Style.list(new(352, 200, 416, 166), start: new(0, 0)),
                levelUpBlock = new()
                {
                    Children =
                    [
                        multiply = Style.button(Card.step, "x1", new(352, 390, 88, 56), 20),
                        levelUp = Style.price(Cost.gold, ("ui.arrow", 1111, "Level up"), new(450, 390, 318, 56), out gold, 20),
                    ],
                },
                buyBlock = new() { Children = [buy = Style.price(Cost.gold, ("ui.arrow", 1121, "Buy"), new(352, 390, 416, 56), out buyGold, 20)] },
                maxLevel = Style.hollow(new(352, 390, 416, 56), Style.title(("ui.arrow", 1112, "Highest level"), 208, 28, 16, Ink.Good, TextAlign.Center)),
                locked = Style.hollow(new(352, 390, 416, 56), Style.icon("lock", 36, 28, 34), lockedDesc = Style.title("", 64, 28, 16, Ink.Soft, width: 340)),
            ],
        };
        view.addChild(desc = Style.paragraph("", new(20, 9, 376, 0), 15, Ink.Bone, step: 26));
        return root.add(new Bhv
        {
            DescText = desc, DescView = view, MaxLevel = maxLevel, LevelUp = levelUpBlock, LevelUpExecute = levelUp, GoldValue = gold,
            LevelUpMultiply = multiply, LevelUpMultiplyText = multiply.Node.find<Label>(includeInactive: true)!,
            Buy = buyBlock, BuyExecute = buy, BuyGoldValue = buyGold, Locked = locked, LockedDesc = lockedDesc.format(),
        });
    }

    public void resetScroll() => DescView.reset();

    public override void updateUI()
    {
        if (ArrowWin.SelectedArrowObj is not { } arrow) return;
        var (isMax, isLocked, isOwned) = (arrow.isMaxLevel, arrow.isLocked, arrow.isOwned);
        DescText.Text = !isOwned || isMax || isLocked ? arrow.description : arrow.nextLevelDescription;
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

    void onLevelUpResult(QueryResult result) => ArrowWin.showOutcome(result, ArrowWin.ModelFxLvUp, levelUpSound);

    void onBuyClicked() => ArrowWin.SelectedArrowObj?.buy(onBuyResult);

    void onBuyResult(QueryResult result)
    {
        if (result.code != ResultCode.Success)
        {
            ArrowWin.notices?.showResultOf(result);
            return;
        }
        ArrowWin.playBuyAni();
        SoundManager.Inst.playFx(buySound);
        updateUI();
    }
}
