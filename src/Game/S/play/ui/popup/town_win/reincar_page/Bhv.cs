using Assets.data.table;
using Assets.game.user;
using Assets.G.ui.system;
using Assets.Lib.sound;
using Assets.Lib.text;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.town_win.reincar_page;

/// <summary>The people of the town become souls, and the town begins anew.</summary>
public sealed class Bhv : UiBhv
{
    const int nothingToGain = 80003;

    readonly Townsfolk people;
    readonly RisingSouls souls;
    readonly BigIntShortValue soulValue;

    internal Bhv()
    {
        TownPage.layout("ReincarPage",
            TownPage.view("pines", new(330, 60), people = new(), souls = new(new(190, 20, 380, 170), 10)),
            ("ui.town", 10111, "Souls for you"),
            ("ui.town", 1341, "The people move on and leave you their souls. The town begins again, empty."),
            [
                .. TownPage.rule(Style.icon("soul_jar", 176, 430, 44)),
                Style.hollow(TownPage.Amount, Style.amount(Style.icon("soul", 0, 0, 38), Soul = Style.title("", 0, 0, 28), 184, 28, space: 10)),
                Execute = Style.button(Card.plum, ("ui.town", 10101, "Say farewell"), TownPage.Action, 20),
            ]).add(this);
        soulValue = Soul.amount();
    }

    public Label Soul { get; }
    public Button Execute { get; }

    public TownWin TownWin => field ??= Node.findAbove<TownWin>()!;

    public override void updateUI()
    {
        souls.Count = people.Count;
        soulValue.set(TownWin.town.reincarnationSouls);
        ((Widget)Execute.Node).Enabled = TownWin.town.canReincarnateTown;
    }

    protected override void onCreate()
    {
        this.updateUIOnUpdate(true);
        Execute.onClick(onExecuteClicked);
    }

    void onExecuteClicked()
    {
        var code = TownWin.town.reincarnateCheck;
        if (code != ResultCode.Success) refuse(code);
        else SystemUIMgr.Inst.yesOrNo.title("ui.town", 10201).onYes(() => TownWin.town.reincarnateTown(onReincarnated)).hideOnYes(true).show();
    }

    void onReincarnated(QueryResult result)
    {
        if (!result.isSuccess)
        {
            refuse(result.code);
            return;
        }
        if (result.Context.get<BigInt?>(ResNames.rewardSoul, null) is { } reward) PlayBhv.UIBhv?.Top.StatusBar.GainSoul.play(reward);
        SoundManager.Inst.playFx(SoundId.Reincarnation);
        TownWin.close();
        PlayBhv.UIBhv?.Center.Farewell.play();
    }

    static void refuse(int code)
    {
        if (code == RefusalCode.NoSouls) PlayBhv.Notices?.showMsg(nothingToGain);
        else PlayBhv.Notices?.showResult(code);
    }
}
