using Assets.game.stage;
using Assets.game.user;
using Assets.Lib.text;
using Assets.S.play.stage.modes;

namespace Assets.S.play.ui.popup.town_win.town_defense_page;

/// <summary>Battles for the town. Each victory raises its influence.</summary>
public sealed class Bhv : UiBhv
{
    internal Bhv()
    {
        Label title, stage;
        TownPage.layout("TownDefensePage",
            TownPage.view("dusk", new(150, 60), defenders()),
            ("ui.town", 102, "Defence"),
            ("ui.town", 1302, "Beat thirty monsters beside the town's guards. Each victory raises the town's influence."),
            Active = new()
            {
                Children =
                [
                    Style.hollow(TownPage.Amount, Style.amount(Style.icon("boss", 0, 0, 38), title = Style.title(("ui.town", 1301, "Monsters of level {l}"), 0, 0, 18), 184, 28, space: 10)),
                    Lock = Style.hollow(TownPage.Action, Style.amount(Style.icon("lock", 0, 0, 32), stage = Style.title(("ui.town", 1322, "Opens after stage {v}"), 0, 0, 16, Ink.Soft), 184, 25)),
                    Battle = new()
                    {
                        Children =
                        [
                            BattleAutoProgressCB = Style.check(("ui.town", 1321, "Go on after a victory"), 36, 424),
                            BattleExecute = Style.button(Card.moss, ("ui.town", 1311, "Defend"), TownPage.Action, 20),
                            BattleInBattle = Style.hollow(TownPage.Action, Style.title(("ui.town", 1312, "The battle is on"), 184, 25, 16, Ink.Soft, TextAlign.Center, 350)),
                        ],
                    },
                ],
            },
            MaxInfluence = Style.hollow(TownPage.Action, Style.title(("ui.town", 1331, "Influence is at its highest"), 184, 25, 16, Ink.Good, TextAlign.Center, 350))).add(this);
        (Title, LockDesc) = (title.format(), stage.format());

        static Node[] defenders()
        {
            const float y = TownPage.Floor;
            return
            [
                Puppet.townsman("town_guard", 338, y - 14), Puppet.townsman("town_guard_2", 376, y - 9), Puppet.townsman("town_guard_3", 414, y - 4), Puppet.hero(254, y),
                Puppet.monster("wick_goblin", 588, y - 12), Puppet.monster("paper_boar", 522, y), Puppet.monster("beetle_knight", 662, y),
            ];
        }
    }

    public Node Active { get; }

    /// <summary>Shown instead when there is nothing more to win.</summary>
    public Node MaxInfluence { get; }

    public FormatLabel Title { get; }
    public Node Lock { get; }
    public FormatLabel LockDesc { get; }
    public Node Battle { get; }
    public CheckBox BattleAutoProgressCB { get; }
    public Button BattleExecute { get; }
    public Node BattleInBattle { get; }

    public TownWin TownWin => field ??= Node.findAbove<TownWin>()!;

    /// <summary>None while the window is shown alone.</summary>
    static Director? director => PlayBhv.Inst == null ? null : PlayBhv.StageBhv.Director;

    static TownDefense defense => UserDataHolder.user.stage.townDefense;

    LongValue level => field ??= Title.number("l");

    public override void updateUI()
    {
        var isMax = TownWin.town.isInfluenceMaxed;
        Active.Active = !isMax;
        MaxInfluence.Active = isMax;
        if (isMax) return;
        level.set(defense.getMonsterLevel());
        Title.updateUI();
        var isLocked = defense.isLocked;
        Lock.Active = isLocked;
        Battle.Active = !isLocked;
        if (isLocked) return;
        var isRunning = director is { townDefenseMode.isRunning: true };
        BattleInBattle.Active = isRunning;
        BattleExecute.Node.Active = !isRunning;
    }

    protected override void onCreate()
    {
        this.updateUIOnUpdate(true);
        LockDesc.assignFree("v", defense.getUnlockCondition().required.ToString());
        LockDesc.updateUI();
        if (director is { townDefenseMode: var mode })
        {
            BattleAutoProgressCB.Check = mode.autoContinue;
            BattleAutoProgressCB.onCheck(isOn => mode.autoContinue = isOn);
        }
        BattleExecute.onClick(onExecuteClicked);
    }

    void onExecuteClicked()
    {
        if (director is not { } stage) return;
        var code = stage.startTownDefenseMode();
        if (code == ResultCode.Success) TownWin.close();
        else PlayBhv.Notices?.showResult(code);
    }
}
