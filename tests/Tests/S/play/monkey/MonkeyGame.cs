using Assets.data.table;
using System.Text.RegularExpressions;
using Assets.G;
using Assets.G.console;
using Assets.game.local;
using Assets.game.user;
using Assets.Lib.console;
using Assets.Lib.core;
using Assets.Lib.file;
using PopupWindow = Assets.Framework.gui.popup.window.Bhv;
using Play = Assets.S.play.Bhv;
using HelpConfirm = Assets.G.ui.system.help_confirm.Bhv;

namespace Tests.S.play.monkey;

/// <summary>
/// The real game in the hands of a monkey. Error lines, debts, windows that don't close, fights that stand still
/// and saves that come back changed are faults.
/// </summary>
public sealed partial class MonkeyGame : IDisposable
{
    /// <summary>Game time in which any fight must have moved on.</summary>
    const int stepsWithoutFight = 12_000;

    readonly IContent content;
    readonly ulong seed;
    readonly string folder;
    readonly RandomSource random;
    readonly DrawList screen = new();
    long slept, moved;
    int stepsBefore;
    World world;
    Monkey monkey;

    public MonkeyGame(IContent content, MonkeyPlayer player, ulong seed, string folder)
    {
        (this.content, this.seed, this.folder) = (content, seed, folder);
        random = new(seed);
        world = open();
        Rand.seed(seed);
        var user = UserDataHolder.Inst.createUserData();
        user.startNew();
        if (player != MonkeyPlayer.beginner) user.enrich(player == MonkeyPlayer.veteran);
        world.Scenes.load("play");
        monkey = new(world, seed);
        monkey.steps(2);
    }

    /// <summary>What went wrong so far, each with what led to it.</summary>
    public List<string> Faults { get; } = [];

    /// <summary>Content that was asked for and isn't there.</summary>
    public HashSet<string> Missing { get; } = [];

    /// <summary>Windows and modes that he came to.</summary>
    public HashSet<string> Seen { get; } = [];

    /// <summary>The battle is dimmed behind a window.</summary>
    bool isCovered => cover != null;

    Node? cover => world.Scenes.findAll<HitShape>().Find(static shape => shape.IsLive && shape.Node.Parent?.Name == "Blackout")?.Node;

    bool HasLeft => world.Scenes.ActiveName != "play";

    /// <summary>Played in all sessions.</summary>
    public int Steps => stepsBefore + world.Time.Step;

    /// <summary>How often the game was started again.</summary>
    public int Sessions { get; private set; }

    static GameUserData user => UserDataHolder.user;

    /// <summary>Lets him play, and after each round looks for what a player would complain about.</summary>
    public void playRounds(int rounds, int actions)
    {
        for (var round = 0; round < rounds; round++)
        {
            play(actions);
            if (round % 7 == 6) world.close();
            monkey.steps(1);
            if (HasLeft) comeBack();
            if (HasLeft) return;
            if (round % 2 == 0) changeMode();
            if (round % 5 == 4) sleep();
            checkSave();
            checkWayBack();
        }
    }

    /// <summary>Plays on until he leaves, or so many actions are done.</summary>
    void play(int actions)
    {
        for (var i = 0; i < actions && !HasLeft; i++)
        {
            monkey.act();
            if (HasLeft) break;
            look();
            foreach (var window in world.Scenes.findAll<PopupWindow>()) Seen.Add(window.GetType().Namespace!);
            Seen.Add($"mode {Play.StageBhv.Director.current?.id}");
            var wallet = user.wallet;
            if (wallet.getGold().isNegative || wallet.getGems().isNegative || wallet.getSouls().isNegative)
            {
                fault($"Debt: {wallet.getGold()} gold, {wallet.getGems()} gems, {wallet.getSouls()} souls");
                wallet.addGold(-wallet.getGold());
                wallet.addGems(-wallet.getGems());
                wallet.addSouls(-wallet.getSouls());
            }
        }
    }

    /// <summary>Begins another way of playing, if it may.</summary>
    void changeMode()
    {
        var director = Play.StageBhv.Director;
        var dungeons = user.stage.dungeonList.dungeons;
        _ = random.next(3 + dungeons.Count) switch
        {
            0 => director.startTownDefenseMode(),
            1 => director.startReincarnationMode(),
            2 => director.startFarmingMode(1 + random.next((int)user.stage.stageProgress.clearedStage + 1)),
            var dungeon => director.startDungeon(dungeons[dungeon - 3].dungeonId, [.. user.companions.getCompanions().Where(static c => c.isHired).Take(3).Select(static c => c.getKindId())], 2),
        };
    }

    /// <summary>The window is minimised for up to three days, and sometimes the player sets his clock meanwhile.</summary>
    void sleep()
    {
        world.pause(true);
        slept += random.next(3 * 24 * 60) * TimeSpan.TicksPerMinute;
        if (random.next(2) == 0) moved += random.next(-5 * 24 * 60, 24 * 60) * TimeSpan.TicksPerMinute;
        world.pause(false);
    }

    /// <summary>After he left: the game must save and end, and go on from there when it is started again.</summary>
    void comeBack()
    {
        for (var i = 0; !world.IsEnding; i++)
        {
            if (i == 100)
            {
                fault($"The game doesn't end: scene {world.Scenes.ActiveName}");
                break;
            }
            monkey.steps(40);
            // Something may have to be answered first.
            if (!world.IsEnding && i > 20) monkey.act();
        }
        var before = user.wallet.getGems();
        stepsBefore = Steps;
        world.Dispose();
        world = open();
        Sessions++;
        Rand.seed(seed);
        monkey = new(world, seed + (ulong)Sessions * 1000);
        world.Scenes.load("load_user");
        for (var i = 0; i < 200 && HasLeft; i++) monkey.steps(10);
        if (HasLeft) fault("The saved game doesn't start");
        else if (user.wallet.getGems() != before) fault($"{before} gems were saved and {user.wallet.getGems()} came back");
    }

    /// <summary>Closes everything as a player would, and looks whether the fight goes on.</summary>
    void checkWayBack()
    {
        for (var i = 0; i < 60 && isCovered && !HasLeft; i++)
        {
            if (!readHelp())
            {
                if (openWindow() is { } seal) monkey.tap(seal);
                else if (i % 2 == 1) monkey.act();      // a question without a seal must be answered
            }
            monkey.steps(40);
        }
        if (HasLeft) return;
        if (isCovered)
        {
            fault($"Can't be closed: {string.Join(", ", world.Scenes.findAll<PopupWindow>().FindAll(static w => w.isShown))} below {Monkey.describe(world.Touch.Hovered)}, {Monkey.describe(cover)}");
            Play.LiveUI.Popup.reset(true);
        }
        var before = fight();
        for (var i = 0; i < stepsWithoutFight / 100 && fight() == before; i++)
        {
            monkey.steps(100);
            readHelp();     // the stage waits for it
        }
        if (!HasLeft && fight() == before) fault($"The fight stands still: {before}; {string.Join(", ", Play.StageBhv.RunningActors.items.Select(static actor => $"{actor.Kind} at {actor.position}"))}");
    }

    bool readHelp()
    {
        if (world.Scenes.find<HelpConfirm>() is not { isShown: true } help) return false;
        monkey.tap(help.Confirm.Node);
        return true;
    }

    /// <summary>Saves, and loads the save in a second game that must then save the same.</summary>
    void checkSave()
    {
        if (UserDataHolder.current is not { isLoaded: true } player) return;
        var saved = SaveComparison.write(player);
        var time = world.Clock.Utc();
        using (var other = open())
        {
            other.Clock.Local = other.Clock.Utc = () => time;
            var copy = UserDataHolder.Inst.createUserData();
            try
            {
                copy.load(new(new MemoryStream(saved)));
                copy.tick(0);
                if (SaveComparison.differences(saved, SaveComparison.write(copy)) is { Count: > 0 } differences) fault("A loaded save differs: " + string.Join("\n    ", differences));
            }
            catch (Exception e) { fault($"A save doesn't load: {e}"); }
        }
        world.enter();
    }

    public void Dispose()
    {
        world.enter();
        world.Dispose();
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
    }

    World open()
    {
        var opened = new World();
        opened.Resources.Content = new WatchedContent(content, Missing);
        TextTable.Missing = Missing;
        StorageFiles.folder = folder;
        const long start = 639_000_000_000_000_000;
        long passed() => slept + (long)(opened.Time.Total * TimeSpan.TicksPerSecond);
        (opened.Clock.Local, opened.Clock.Utc, opened.Clock.Steady) = (() => start + moved + passed(), () => start + moved + passed(), passed);
        LanguageMgr.deviceLanguage = Language.en;
        opened.Log.Written += (text, kind) => { if (kind is LogKind.Error or LogKind.Exception or LogKind.Assert) fault(text); };
        _ = GameGlobal.Inst;
        GameConsoleCtrl.Inst.log.added += entry => { if (entry.isError || entry.isCriticalError || entry.level == LogLevel.fail) fault($"{entry.id}: {entry.text}"); };
        return opened;
    }

    void fault(string text)
    {
        if (Faults.Exists(known => known.StartsWith(text))) return;
        Faults.Add($"{text}\n  after\n    {string.Join("\n    ", monkey?.Trail ?? [])}");
    }

    /// <summary>What closes the window on top, or none when only the battle is seen.</summary>
    Node? openWindow()
    {
        Node? found = null;
        foreach (var shape in world.Scenes.findAll<HitShape>())
            if (shape.IsLive && shape.Node.Name is "Close" or "No" && monkey.reaches(shape.Node)) found = shape.Node;
        return found;
    }

    /// <summary>Draws the screen and reads what is written there.</summary>
    void look()
    {
        screen.collect(world);
        foreach (var label in world.Scenes.findAll<Label>())
            if (label.ActiveInHierarchy && unfinishedText().Match(label.Text) is { Success: true } match) fault($"'{match.Value}' in {Monkey.describe(label)}");
    }

    [GeneratedRegex(@"NaN|\u221e|\{\w*\}|(?<!\w)-\d+ ?[smhd]\b")]
    private static partial Regex unfinishedText();

    static string fight()
    {
        var director = Play.StageBhv.Director;
        return $"mode {director.current?.id}, stage {user.stage.stageProgress.clearedStage}, {user.statistics.get(PlayCount.kills)} kills, {user.hero.deathCount} deaths, monsters with {string.Join(", ", Play.StageBhv.MonsterCtrl.running.items.Select(static monster => monster.hitPoints.current))} life";
    }
}
