using Assets.G.dynamic_asset;
using Assets.game.hero;
using Assets.Lib.text;

namespace Assets.S.play.ui.popup.spell_win.spell_page.list.element;

/// <summary>A spell in the list: its level, what the next one costs, and whether it can be cast.</summary>
public sealed class Bhv : UiBhv
{
    static readonly Color notReady = new(0.3f, 0.3f, 0.3f, 1);

    public required Spell SpellObj { get; init; }

    public required FormatLabel Level { get; init; }
    public required Node Gem { get; init; }
    public required Label GemValue { get; init; }
    public required Node Locked { get; init; }
    public required FormatLabel LockedDesc { get; init; }

    /// <summary>Covers the mark of the chosen spell.</summary>
    public required Node Inactive { get; init; }

    public required UI2DSpriteBhv ModelIcon { get; init; }
    public required Image ModelCooltimeBg { get; init; }
    public required Image ModelRuntimeBg { get; init; }
    public required Label ModelCooltimeText { get; init; }
    public required Label ModelRuntimeText { get; init; }

    /// <summary>Holds the number of charges.</summary>
    public required Node ModelStack { get; init; }

    public required Label ModelStackText { get; init; }

    public bool isFocused => page.FocusedSpellObj == SpellObj;

    spell_page.Bhv page => field ??= Node.findAbove<spell_page.Bhv>()!;

    IntValue level => field ??= new(new FormatLabelCore(Level, "c"));
    IntValue maxLevel => field ??= new(new FormatLabelCore(Level, "m"));
    BigIntShortValue gems => field ??= new(new LabelCore(GemValue), "N0");
    IntValue stack => field ??= new(new LabelCore(ModelStackText));
    DurationValue cooltime => field ??= new(new LabelCore(ModelCooltimeText));
    DurationValue runtime => field ??= new(new LabelCore(ModelRuntimeText));

    internal static Bhv layout(Spell spell)
    {
        Image icon, cool, run;
        Node gem, locked, stack;
        Label level, gemValue, lockedDesc, coolText, runText, count;
        var row = Style.row(new(0, 0, 270, 80), out var inactive,
            locked = Style.piece("row_locked", new(0, 0, 270, 80), Style.icon("lock", 238, 40, 36), lockedDesc = Style.text("", 82, 44, 12, Ink.Soft, width: 130)),
            Style.piece("spell_slot", new(10, 10, 60, 60),
                icon = Style.icon("", 30, 30, 64),
                cool = Style.dial("spell_cool", new(0, 0, 60, 60)), run = Style.dial("spell_run", new(0, 0, 60, 60)),
                coolText = time(), runText = time(),
                stack = Style.piece("spell_count", new(40, 46, 22, 16), count = Style.title("", 11, 8, 12, Ink.Bone, TextAlign.Center))),
            Style.title(spell.rowHandle.textRow?.name ?? "", 82, 17, width: 176),
            level = Style.text(("ui.hero_spell", 21001, "Level {c} / {m}"), 82, 38, 12, Ink.Soft),
            gem = new() { Children = [Style.icon("gem", 91, 60, 21), gemValue = Style.title("", 105, 60)] });
        var element = row.add(new Bhv
        {
            SpellObj = spell, Level = level.format(), Gem = gem, GemValue = gemValue, Locked = locked, LockedDesc = lockedDesc.format(), Inactive = inactive,
            ModelIcon = icon.add(new UI2DSpriteBhv { Asset = spell.rowHandle.icon }), ModelCooltimeBg = cool, ModelRuntimeBg = run,
            ModelCooltimeText = coolText, ModelRuntimeText = runText, ModelStack = stack, ModelStackText = count,
        });
        SpellWin.makeContentsLockDesc(element.LockedDesc, spell.unlock);
        row.touches().Tapped += () => element.page.focusSpellObj(spell);
        return element;

        static Label time()
        {
            var text = Style.title("", 30, 30, 18, Ink.Bone, TextAlign.Center, 56);
            text.Outline = new(Ink.Edge);
            return text;
        }
    }

    public override void updateUI()
    {
        var isReady = SpellObj.canCast;
        ModelIcon.Comp.Color = isReady ? Color.White : notReady;
        showTimes(isReady);

        var isLocked = SpellObj.isLocked;
        Locked.Active = isLocked;
        Level.Node.Active = !isLocked;
        Gem.Active = !isLocked && !SpellObj.isMaxLevel;
        level.set(SpellObj.level);
        maxLevel.set(SpellObj.maxLevel);
        Level.updateUI();
        gems.set(SpellObj.levelUpPrice);
        Inactive.Active = !isFocused;
    }

    protected override void onCreate() => this.updateUIOnUpdate(true);

    void showTimes(bool isReady)
    {
        var (isRunning, charges) = (SpellObj.isActive, SpellObj.charges);
        var isCooling = !isRunning && !SpellObj.isFull;
        ModelRuntimeText.Active = ModelRuntimeBg.Active = isRunning;
        ModelStack.Active = !isRunning && charges >= 2;
        ModelCooltimeBg.Active = isCooling;
        ModelCooltimeText.Active = isCooling && !isReady && charges < 1;
        if (isRunning)
        {
            runtime.set(SpellObj.activeRemainingMs);
            ModelRuntimeBg.Fill = SpellObj.activeRatio;
        }
        if (isCooling) ModelCooltimeBg.Fill = SpellObj.cooldownRatio;
        if (ModelCooltimeText.Active) cooltime.set(SpellObj.cooldownRemainingMs);
        stack.set(charges);
    }
}
