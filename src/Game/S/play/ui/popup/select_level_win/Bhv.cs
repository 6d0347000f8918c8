using Assets.G.gui;
using Assets.Lib.text;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.select_level_win;

public delegate long LevelGetter();

/// <summary>The level of the monsters that wait on a chosen level.</summary>
public delegate long MonsterLevelCalc(long level);

/// <summary>
/// Lets the player choose a level. Closing forgets everything but title and caption of the button, so who opens it
/// fills it each time.
/// </summary>
public sealed class Bhv : PlayWindow
{
    LevelGetter? lowest, highest;
    MonsterLevelCalc? monsterLevelOf;
    Action<long>? changed;
    long level;
    long step = 1;

    Bhv()
    {
        var window = WindowFrame.small(("ui.play", 251, "Which stage to farm?"), new(224, 136, 352, 208), [],
            Desc = Style.text("", 400, 186, 13, Ink.Soft, TextAlign.Center, 312),
            MonsterLevel = MonsterLevelText = Style.text(("ui.dungeon", 1002, "Monsters of level {v}"), 400, 186, 13, Ink.Soft, TextAlign.Center, 312).format(),
            Stepper.layout("{c} / {m}", 250, 205, out var level, out var prev, out var next, out var multiply),
            Confirm = Style.button(Card.moss, "", new(310, 266, 180, 44), 16));
        Title = window.Title;
        (Level, Next, Prev, Multiply) = (level.format(), next, prev, multiply);
        MultiplyText = multiply.Node.find<Label>(includeInactive: true)!;
        ConfirmText = Confirm.Node.find<Label>(includeInactive: true)!.add(new TableLabel { TableName = "ui", TextID = 112 });
        window.add(this);
    }

    public Label Title { get; }
    public Label Desc { get; }

    /// <summary>Has places for the level "c" and the highest one, "m".</summary>
    public FormatLabel Level { get; }

    public Button Next { get; }
    public Button Prev { get; }
    public Button Multiply { get; }
    public Label MultiplyText { get; }
    public Node MonsterLevel { get; }
    public FormatLabel MonsterLevelText { get; }
    public Button Confirm { get; }
    public TableLabel ConfirmText { get; }

    LongValue shownLevel => field ??= Level.number("c", "N0");
    LongValue shownHighest => field ??= Level.number("m", "N0");
    LongValue monsterLevel => field ??= MonsterLevelText.number("v");

    long minimum => lowest?.Invoke() ?? 0;

    long effectiveMaxLevel => Math.Max(minimum, highest?.Invoke() ?? 0);

    [Template("play/window/select_level_win")]
    static Node layout() => new Bhv();

    public Bhv title(string text)
    {
        Title.Text = text;
        return this;
    }

    public Bhv desc(string text)
    {
        Desc.Text = text;
        return this;
    }

    /// <summary>A row of the table "ui".</summary>
    public Bhv confirmText(int textId)
    {
        ConfirmText.changeTable("ui", textId);
        return this;
    }

    public Bhv minLevel(LevelGetter getter)
    {
        lowest = getter;
        return this;
    }

    public Bhv maxLevel(LevelGetter getter)
    {
        highest = getter;
        return this;
    }

    public Bhv curLevel(long value)
    {
        level = value;
        clampLevel();
        return this;
    }

    /// <summary>Hears of the level that the player confirms.</summary>
    public Bhv doChangeLevel(Action<long> callback)
    {
        changed = callback;
        return this;
    }

    /// <summary>Also shows which monsters wait there.</summary>
    public Bhv calcMonsterLevel(MonsterLevelCalc? calculator)
    {
        monsterLevelOf = calculator;
        return this;
    }

    public override void updateUI()
    {
        clampLevel();
        shownLevel.set(level);
        shownHighest.set(effectiveMaxLevel);
        Level.updateUI();
        MultiplyText.Text = step switch { 1 => "x1", 10 => "x10", 100 => "x100", _ => MultiplyText.Text };
        MonsterLevel.Active = monsterLevelOf != null;
        if (monsterLevelOf == null) return;
        monsterLevel.set(monsterLevelOf(level));
        MonsterLevelText.updateUI();
    }

    protected override void onCreate()
    {
        base.onCreate();
        Next.onClick(onNextClicked);
        Prev.onClick(onPrevClicked);
        Multiply.onClick(onMultiplyClicked);
        Confirm.onClick(onConfirmClicked);
        this.updateUIOnUpdate(true);
    }

    protected override void onClosing() => stepBack();

    protected override void onReset()
    {
        this.onClose(null);
        (level, step) = (0, 1);
        (changed, lowest, highest, monsterLevelOf) = (null, null, null, null);
        Desc.Text = "";
        this.standInMiddle();
        MonsterLevel.Active = false;
    }

    void clampLevel() => level = Math.Clamp(level, minimum, effectiveMaxLevel);

    void onNextClicked() => move(step);

    void onPrevClicked() => move(-step);

    void move(long by)
    {
        level += by;
        updateUI();
    }

    void onMultiplyClicked()
    {
        step = step switch { 1 => 10, 10 => 100, 100 => 1, _ => step };
        updateUI();
    }

    void onConfirmClicked()
    {
        clampLevel();
        changed?.Invoke(level);
        close();
    }
}
