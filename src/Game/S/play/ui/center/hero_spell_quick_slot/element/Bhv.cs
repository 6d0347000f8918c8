using Assets.G.dynamic_asset;
using Assets.Lib.gui.button;
using Assets.Lib.text;
using Assets.S.play.stage.actor.unit.hero;

namespace Assets.S.play.ui.center.hero_spell_quick_slot.element;

/// <summary>Casts a spell. It shows whether that is possible, how often, and when again.</summary>
public sealed class Bhv : UiBhv
{
    const float size = 50, top = 66;

    static readonly Color disabledIconColor = new(0.5f, 0.5f, 0.5f, 0.65f);

    readonly LongValue stack;
    readonly DurationValue cooltime, runtime;

    internal Bhv(int column)
    {
        Image icon;
        var button = Style.piece("spell_slot", new(0, 0, size, size),
            icon = Style.icon("", 25, 25, 54),
            CooltimeBg = Style.dial("spell_cool", new(0, 0, size, size)), RuntimeBg = Style.dial("spell_run", new(0, 0, size, size)),
            CooltimeText = time(), RuntimeText = time(),
            Stack = Style.piece("spell_count", new(34, 39, 18, 13), StackText = Style.title("", 9, 6.5f, 11, Ink.Bone, TextAlign.Center)),
            Hanging.thread(9, top), Hanging.thread(41, top));
        button.add(new HoverLight(button, icon));
        button.add(new FormalScale { Type = ScaleType.TINY });
        button.Active = false;
        Execute = button.add(new Button());
        Icon = icon.add(new UI2DSpriteBhv());
        (cooltime, runtime, stack) = (CooltimeText.time(), RuntimeText.time(), StackText.number());
        new Widget { Box = new(12 + 58 * column, top, size, size), Children = [button] }.add(this);
    }

    public HeroSpell? SpellObj { get; private set; }

    /// <summary>Seen only while it has a spell that is open.</summary>
    public Button Execute { get; }

    public UI2DSpriteBhv Icon { get; }

    public Image CooltimeBg { get; }

    public Image RuntimeBg { get; }

    public Label CooltimeText { get; }

    public Label RuntimeText { get; }

    /// <summary>Holds <see cref="StackText"/>.</summary>
    public Node Stack { get; }

    public Label StackText { get; }

    /// <summary>Gives the button a spell, or none.</summary>
    public Bhv spellObj(HeroSpell? spell)
    {
        if (spell == SpellObj) return this;
        SpellObj = spell;
        if (spell != null) Icon.Asset = spell.model.rowHandle.icon;
        return this;
    }

    public override void updateUI()
    {
        Execute.Node.Active = SpellObj is { isLocked: false };
        if (SpellObj is not { isLocked: false } slot) return;
        var isRunning = slot.isActive;
        Icon.Comp.Color = slot.castable ? Color.White : disabledIconColor;
        RuntimeText.Active = RuntimeBg.Active = isRunning;
        if (isRunning) showRunning(slot);
        else showCharges(slot);
    }

    protected override void onCreate()
    {
        this.updateUIOnUpdate(true);
        Execute.onClick(() => SpellObj?.tryCast());
    }

    void showRunning(HeroSpell slot)
    {
        CooltimeText.Active = CooltimeBg.Active = Stack.Active = false;
        runtime.set(slot.model.activeRemainingMs);
        RuntimeBg.Fill = slot.activeRatio;
    }

    void showCharges(HeroSpell slot)
    {
        var spell = slot.model;
        Stack.Active = spell.charges >= 2;
        if (Stack.Active) stack.set(spell.charges);
        CooltimeBg.Active = !spell.isFull;
        // With a charge left nobody waits for the next.
        CooltimeText.Active = !spell.isFull && !slot.castable && spell.charges < 1;
        if (CooltimeText.Active) cooltime.set(spell.cooldownRemainingMs);
        if (CooltimeBg.Active) CooltimeBg.Fill = spell.cooldownRatio;
    }

    /// <summary>Low in the slot, so that one still sees which spell it is.</summary>
    static Label time()
    {
        var text = Style.title("", size / 2, 39, 14, Ink.Bone, TextAlign.Center, size - 4);
        text.Outline = new(Color.hex("1A1320"));
        return text;
    }
}
