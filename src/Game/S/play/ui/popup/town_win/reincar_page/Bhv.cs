using Assets.data.table;
using Assets.game.user;
using Assets.G.ui.system;
using Assets.Lib.sound;
using Assets.Lib.text;

namespace Assets.S.play.ui.popup.town_win.reincar_page;

/// <summary>The people of the town become souls, and the town begins anew.</summary>
public sealed class Bhv : UiBhv
{
    const int nothingToGain = 80003;
    const int farewellSound = 100101;

    public required Label Soul { get; init; }
    public required Button Execute { get; init; }

    public TownWin TownWin => field ??= Node.findAbove<TownWin>()!;

    BigIntShortValue souls => field ??= new(new LabelCore(Soul), "N0");

    internal static Bhv layout()
    {
        Label souls;
        Button execute;
        var root = TownWin.page("ReincarPage", "soul_jar", ("ui.town", 1341, "The people move on and leave you their souls. The town begins again, empty."),
            Style.title(("ui.town", 10111, "Souls for you"), 308, 178, 20, width: 460),
            Style.hollow(new(308, 256, 460, 104), Style.amount(Style.icon("soul", 0, 0, 52), souls = Style.title("", 0, 0, 34), 230, 52, space: 10)),
            execute = Style.button(Card.plum, ("ui.town", 10101, "Say farewell"), new(308, 384, 460, 64), 22));
        return root.add(new Bhv { Soul = souls, Execute = execute });
    }

    public override void updateUI() => souls.set(TownWin.town.reincarnationSouls);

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
        SoundManager.Inst.playFx(farewellSound);
        TownWin.close();
    }

    static void refuse(int code)
    {
        if (code == RefusalCode.NoSouls) TownWin.notices?.showMsg(nothingToGain);
        else TownWin.notices?.showResult(code);
    }
}
