using Assets.game.stage;
using Assets.game.user;
using Assets.Lib.text;
using Assets.S.play.stage.modes;

namespace Assets.S.play.ui.popup.town_win.town_defense_page;

/// <summary>Battles for the town. Each victory raises its influence.</summary>
public sealed class Bhv : UiBhv
{
    public required Node Active { get; init; }

    /// <summary>Shown instead when there is nothing more to win.</summary>
    public required Node MaxInfluence { get; init; }

    public required FormatLabel Title { get; init; }
    public required Node Lock { get; init; }
    public required FormatLabel LockDesc { get; init; }
    public required Node Battle { get; init; }
    public required CheckBox BattleAutoProgressCB { get; init; }
    public required Button BattleExecute { get; init; }
    public required Node BattleInBattle { get; init; }

    public TownWin TownWin => field ??= Node.findAbove<TownWin>()!;

    /// <summary>None while the window is shown alone.</summary>
    static Director? director => PlayBhv.Inst == null ? null : PlayBhv.StageBhv.Director;

    static TownDefense defense => UserDataHolder.current!.stage.townDefense;

    LongValue level => field ??= new(new FormatLabelCore(Title, "l"));

    internal static Bhv layout()
    {
        Label title, stage;
        Node active, max, locked, battle, inBattle;
        CheckBox goOn;
        Button execute;
        var root = TownWin.page("TownDefensePage", "town_defense", ("ui.town", 1302, "Beat thirty monsters beside the town's guards. Each victory raises the town's influence."),
            Style.title(("ui.town", 102, "Defence"), 308, 178, 20, width: 460),
            active = new()
            {
                Children =
                [
                    Style.hollow(new(308, 256, 460, 76), Style.amount(Style.icon("boss", 0, 0, 48), title = Style.title(("ui.town", 1301, "Monsters of level {l}"), 0, 0, 20), 230, 38, space: 10)),
                    locked = Style.hollow(new(308, 384, 460, 64), Style.amount(Style.icon("lock", 0, 0, 34), stage = Style.title(("ui.town", 1322, "Opens at stage {v}"), 0, 0, 16, Ink.Soft), 230, 32)),
                    battle = new()
                    {
                        Children =
                        [
                            (goOn = Style.check(("ui.town", 1321, "Go on after a victory"), 308, 344)).Node,
                            execute = Style.button(Card.moss, ("ui.town", 1311, "Defend"), new(308, 384, 460, 64), 22),
                            inBattle = Style.hollow(new(308, 384, 460, 64), Style.title(("ui.town", 1312, "The battle is on"), 230, 32, 16, Ink.Soft, TextAlign.Center, 440)),
                        ],
                    },
                ],
            },
            max = Style.hollow(new(308, 384, 460, 64), Style.title(("ui.town", 1331, "Influence is at its highest"), 230, 32, 16, Ink.Good, TextAlign.Center, 440)));
        return root.add(new Bhv
        {
            Active = active, MaxInfluence = max, Title = title.format(), Lock = locked, LockDesc = stage.format(),
            Battle = battle, BattleAutoProgressCB = goOn, BattleExecute = execute, BattleInBattle = inBattle,
        });
    }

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
        else TownWin.notices?.showResult(code);
    }
}
