using Assets.G.dynamic_asset;
using Assets.game.hero;
using Assets.Lib.text;

namespace Assets.S.play.ui.popup.spell_win.spell_page.list.element;

/// <summary>A spell in the list: its level, what the next one costs, and whether it can be cast.</summary>
public sealed class Bhv : UiBhv
{
    static readonly Color notReady = new(0.3f, 0.3f, 0.3f, 1);

    internal Bhv(Spell spell)
    {
        Image icon;
        var row = Style.row(new(0, 0, 270, 80), out var inactive,
            Locked = Style.piece("row_locked", new(0, 0, 270, 80), Style.icon("lock", 238, 40, 36), LockedDesc = Style.text("", 82, 44, 12, Ink.Soft, width: 130).format()),
            Style.piece("spell_slot", new(10, 10, 60, 60),
                icon = Style.icon("", 30, 30, 64),
                ModelCooltimeBg = Style.dial("spell_cool", new(0, 0, 60, 60)), ModelRuntimeBg = Style.dial("spell_run", new(0, 0, 60, 60)),
                ModelCooltimeText = time(), ModelRuntimeText = time(),
                ModelStack = Style.piece("spell_count", new(40, 46, 22, 16), ModelStackText = Style.title("", 11, 8, 12, Ink.Bone, TextAlign.Center))),
            Style.title(spell.rowHandle.textRow?.name ?? "", 82, 17, width: 176),
            Level = Style.text(("ui.hero_spell", 21001, "Lv {c} / {m}"), 82, 38, 12, Ink.Soft).format(),
            Gem = new() { Children = [Style.icon("gem", 91, 60, 21), GemValue = Style.title("", 105, 60)] });
        SpellObj = spell;
        Inactive = inactive;
        ModelIcon = icon.add(new UI2DSpriteBhv { Asset = spell.rowHandle.icon });
        row.add(this);
        GemValue.paidIn(Cost.gem);
        SpellWin.makeContentsLockDesc(LockedDesc, spell.unlock);
        row.touches().Tapped += () => page.focusSpellObj(spell);

        static Label time()
        {
            var text = Style.title("", 30, 30, 18, Ink.Bone, TextAlign.Center, 56);
            text.Outline = new(Ink.Edge);
            return text;
        }
    }

    public Spell SpellObj { get; }

    public FormatLabel Level { get; }
    public Node Gem { get; }
    public Label GemValue { get; }
    public Node Locked { get; }
    public FormatLabel LockedDesc { get; }

    /// <summary>Covers the mark of the chosen spell.</summary>
    public Node Inactive { get; }

    public UI2DSpriteBhv ModelIcon { get; }
    public Image ModelCooltimeBg { get; }
    public Image ModelRuntimeBg { get; }
    public Label ModelCooltimeText { get; }
    public Label ModelRuntimeText { get; }

    /// <summary>Holds the number of charges.</summary>
    public Node ModelStack { get; }

    public Label ModelStackText { get; }

    public bool isFocused => page.FocusedSpellObj == SpellObj;

    spell_page.Bhv page => field ??= Node.findAbove<spell_page.Bhv>()!;

    LongValue level => field ??= Level.number("c");
    LongValue maxLevel => field ??= Level.number("m");
    BigIntShortValue gems => field ??= GemValue.amount();
    LongValue stack => field ??= ModelStackText.number();
    DurationValue cooltime => field ??= ModelCooltimeText.time();
    DurationValue runtime => field ??= ModelRuntimeText.time();

    public override void updateUI()
    {
        var isReady = SpellObj.canCast;
        ModelIcon.Comp.Color = isReady ? Color.White : notReady;
        showTimes(isReady);

        var isLocked = SpellObj.isLocked;
        Locked.Active = isLocked;
        Level.Node.Active = !isLocked;
        Gem.Active = !isLocked && !SpellObj.isMaxLevel;
        Style.underName(Level.Label, !Gem.Active);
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
