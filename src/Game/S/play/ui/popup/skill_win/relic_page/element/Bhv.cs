using Assets.G.ui.system;
using Assets.game.hero;
using Assets.Lib.text;

namespace Assets.S.play.ui.popup.skill_win.relic_page.element;

/// <summary>A relic, which is bought and then raised for gems. Both are asked about first.</summary>
public sealed class Bhv : ElementBhv
{
    readonly BigIntShortValue gems;

    public Bhv(RelicSection relic) : base(wide, relic.info.textRow?.name, relic.info.icon, relic.unlock, step: null)
    {
        RelicObj = relic;
        Buy = ticket(Cost.gem, ("ui.skill", 10203, "Buy"), out var buyPrice);
        LevelUp = ticket(Cost.gem, ("ui.skill", 10101, "Level up"), out var levelPrice);
        (BuyGemValue, LevelUpGemValue) = (buyPrice, levelPrice);
        buyPrice.amount().set(relic.levelUpCost.gemPrice);
        gems = levelPrice.amount();
    }

    public RelicSection RelicObj { get; }
    public Button Buy { get; }
    public Label BuyGemValue { get; }
    public Button LevelUp { get; }
    public Label LevelUpGemValue { get; }

    protected override int successSound => SoundId.BowImproved;

    public override void updateUI()
    {
        var (isLocked, isOwned, isMax) = (RelicObj.isLocked, RelicObj.isOwned, RelicObj.isMaxLevel);
        var canRise = !isLocked && isOwned && !isMax;
        showState(isLocked, isOwned && isMax, canRise);
        showLevel(!isLocked && isOwned, RelicObj.level, RelicObj.maxLevel);
        Desc.Text = canRise ? RelicObj.nextDescription : RelicObj.description;
        Buy.Node.Active = !isLocked && !isOwned;
        LevelUp.Node.Active = canRise;
        if (canRise) gems.set(RelicObj.levelUpCost.levelUpGemCost);
    }

    protected override void onCreate()
    {
        base.onCreate();
        Buy.onClick(() => ask(RelicObj.buyCheck, RelicObj.levelUpCost.gemPrice, () => RelicObj.buy(onResult)));
        LevelUp.onClick(() => ask(RelicObj.levelUpCheck, RelicObj.levelUpCost.levelUpGemCost, () => RelicObj.levelUp(onResult)));
    }

    void ask(int check, BigInt price, Action buy)
    {
        if (check == ResultCode.Success) SystemUIMgr.Inst.useGemConfirm.gem(price.clampToInt32()).onYes(buy).hideOnYes(true).show();
        else PlayBhv.Notices?.showResult(check);
    }
}
