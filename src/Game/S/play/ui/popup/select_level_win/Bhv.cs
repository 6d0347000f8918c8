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

    public required Label Title { get; init; }
    public required Label Desc { get; init; }

    /// <summary>Has places for the level "c" and the highest one, "m".</summary>
    public required FormatLabel Level { get; init; }

    public required Button Next { get; init; }
    public required Button Prev { get; init; }
    public required Button Multiply { get; init; }
    public required Label MultiplyText { get; init; }
    public required Node MonsterLevel { get; init; }
    public required FormatLabel MonsterLevelText { get; init; }
    public required Button Confirm { get; init; }
    public required TableLabel ConfirmText { get; init; }

    LongValue shownLevel => field ??= new(new FormatLabelCore(Level, "c"), "N0");
    LongValue shownHighest => field ??= new(new FormatLabelCore(Level, "m"), "N0");
    LongValue monsterLevel => field ??= new(new FormatLabelCore(MonsterLevelText, "v"), "N0");

    long minimum => lowest?.Invoke() ?? 0;

    long effectiveMaxLevel => Math.Max(minimum, highest?.Invoke() ?? 0);

    [Template("play/window/select_level_win")]
    static Node layout()
    {
        Label desc, level, monsters;
        Button prev, next, multiply, confirm;
        var window = WindowFrame.small(("ui.play", 251, "Where to farm?"), new(224, 136, 352, 208), [],
            desc = Style.text("", 400, 186, 13, Ink.Soft, TextAlign.Center, 312),
            monsters = Style.text(("ui.dungeon", 1002, "Monsters of level {v}"), 400, 186, 13, Ink.Soft, TextAlign.Center, 312),
            Stepper.layout("{c} / {m}", 250, 205, out level, out prev, out next, out multiply),
            confirm = Style.button(Card.moss, "", new(310, 266, 180, 44), 16));
        window.add(new Bhv
        {
            Title = window.Title, Desc = desc, Level = level.format(), Next = next, Prev = prev,
            Multiply = multiply, MultiplyText = multiply.Node.find<Label>(includeInactive: true)!,
            MonsterLevel = monsters, MonsterLevelText = monsters.format(),
            Confirm = confirm, ConfirmText = confirm.Node.find<Label>(includeInactive: true)!.add(new TableLabel { TableName = "ui", TextID = 112 }),
        });
        return window;
    }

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
