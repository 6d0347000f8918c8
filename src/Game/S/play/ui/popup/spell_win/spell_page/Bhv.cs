using Assets.G.dynamic_asset;
using Assets.G.gui;
using Assets.G.ui.system;
using Assets.game.hero;
using Assets.game.local;
using Assets.Lib.sound;
using Assets.Lib.text;
using Assets.S.play.ui.common;
using Assets.S.play.ui.common.act;

namespace Assets.S.play.ui.popup.spell_win.spell_page;

/// <summary>A list of the spells, and what the chosen one does.</summary>
public sealed class Bhv : UiBhv
{
    const int firstSpell = 1;

    readonly Demonstration desc;

    internal Bhv()
    {
        const float right = 768;
        new Node("SpellPage")
        {
            Children =
            [
                List = new spell_page.list.Bhv(),
                Style.detail("Detail", "{t}  Lv {l}", out var icon, out var title,
                    IconFx.layer("level_up", new(321, 70, 140, 140), out var scraps),
                    Cooltime = new()
                    {
                        Children =
                        [
                            Style.text(("ui.hero_spell", 20101, "Cooldown"), 444, 140, 12, Ink.Soft),
                            CooltimeValue = Style.title("", right, 140, align: TextAlign.Right),
                        ],
                    },
                    new()
                    {
                        Children =
                        [
                            Style.rule(444, 152.5f, 324),
                            Style.text(("ui.hero_spell", 20111, "Charges"), 444, 165, 12, Ink.Soft),
                            StackValue = Style.title("{v}", right, 165, align: TextAlign.Right).format(),
                        ],
                    }),
                desc = new(new(352, 190, 416, 184), "pines"),
                SlotOrderButton = Style.button(Card.teal, new(352, 390, 128, 56),
                    Style.onCard(Style.text(("ui.hero_spell", 20001, "Spell order"), 64, 19, 12, align: TextAlign.Center, width: 116), Card.teal),
                    SlotOrderTitle = Style.onCard(Style.title(("ui.hero_spell", 20002, "Place {v}"), 64, 37, 16, align: TextAlign.Center, width: 116), Card.teal).format()),
                LevelUp = LevelUpExecute = Style.price(Cost.gem, ("ui.hero_spell", 20201, "Level up"), new(490, 390, 278, 56), out var price, 20),
                MaxLevel = Style.hollow(new(490, 390, 278, 56), Style.title(("ui.hero_spell", 21101, "Highest level"), 139, 28, 16, Ink.Good, TextAlign.Center)),
                Lock = Style.hollow(new(490, 390, 278, 56), Style.amount(Style.icon("lock", 0, 0, 32), (LockDesc = Style.title("", 0, 0, 15, Ink.Soft).format()).Label, 139, 28)),
            ],
        }.add(this);
        Title = title.format();
        ModelIcon = icon.add(new UI2DSpriteBhv());
        ModelAni = icon.Parent!.add(new Animator(new Clip("idle", 1), Motion.pop("levelUp", 0.85f)));
        (ModelFxLvUp, LevelUpGemValue) = (scraps, price);
    }

    public list.Bhv List { get; }

    public FormatLabel Title { get; }

    /// <summary>Left out for spells that are always ready.</summary>
    public Node Cooltime { get; }

    public Label CooltimeValue { get; }

    /// <summary>How many charges the spell holds, when that is more than one.</summary>
    public FormatLabel StackValue { get; }

    public Animator ModelAni { get; }
    public UI2DSpriteBhv ModelIcon { get; }
    public FxSpriteAnimationPool ModelFxLvUp { get; }

    public ScrollView DescView => desc.View;
    public Label DescText => desc.Text;

    public Button SlotOrderButton { get; }
    public FormatLabel SlotOrderTitle { get; }

    public Node LevelUp { get; }
    public Button LevelUpExecute { get; }
    public Label LevelUpGemValue { get; }

    public Node MaxLevel { get; }
    public Node Lock { get; }
    public FormatLabel LockDesc { get; }

    public Spell? FocusedSpellObj { get; private set; }

    SpellWin SpellWin => field ??= Node.findAbove<SpellWin>()!;

    LongValue level => field ??= Title.number("l");
    LongValue slot => field ??= SlotOrderTitle.number("v");
    LongValue stack => field ??= StackValue.number("v");
    DurationValue cooltime => field ??= CooltimeValue.time();
    BigIntShortValue gems => field ??= LevelUpGemValue.amount();

    public Bhv focusSpellObj(Spell? spell)
    {
        if (spell == null || spell == FocusedSpellObj) return this;
        FocusedSpellObj = spell;
        Title.assignFree("t", spell.rowHandle.textRow?.name);
        ModelIcon.Asset = spell.rowHandle.icon;
        SpellWin.makeContentsLockDesc(LockDesc, spell.unlock);
        DescView.reset();
        if (isShown) updateUI();
        return this;
    }

    public override void updateUI()
    {
        if (FocusedSpellObj is not { } spell) return;
        level.set(spell.level);
        Title.updateUI();

        var (isLocked, isMax) = (spell.isLocked, spell.isMaxLevel);
        Lock.Active = isLocked;
        MaxLevel.Active = !isLocked && isMax;
        LevelUp.Active = !isLocked && !isMax;
        gems.set(spell.levelUpPrice);

        Cooltime.Active = spell.cooldownMs > 0;
        cooltime.set(spell.cooldownMs, DurationStyle.Hms);
        StackValue.Node.Parent!.Active = spell.maxCharges >= 2;
        stack.set(spell.maxCharges);
        StackValue.updateUI();
        slot.set(spell.quickSlot);
        SlotOrderTitle.updateUI();
        if (desc.write(isLocked || isMax ? spell.currentText : spell.nextText, spell)) desc.play(SpellTrial.of(spell));
    }

    protected override void onCreate()
    {
        LocalDurationFormat.withUnits(cooltime.format);
        LevelUpExecute.onClick(onLevelUpClicked);
        SlotOrderButton.onClick(() => Node.findAbove<PlayPopup>()?.popupSpellOrderWin().onClose(updateUI));
    }

    protected override void onShown()
    {
        if (FocusedSpellObj == null) focusSpellObj(SpellWin.spells.find(firstSpell));
    }

    void onLevelUpClicked()
    {
        if (FocusedSpellObj is not { } spell) return;
        var code = spell.levelUpAvailability;
        if (code == ResultCode.Success)
            SystemUIMgr.Inst.useGemConfirm.gem(spell.levelUpPrice.clampToInt32()).onYes(() => FocusedSpellObj.levelUp(onLevelUpResult)).hideOnYes(true).show();
        else PlayBhv.Notices?.showResult(code);
    }

    void onLevelUpResult(QueryResult result)
    {
        if (!result.isSuccess)
        {
            PlayBhv.Notices?.showResultOf(result);
            return;
        }
        SpellWin.playLevelUpAni();
        ModelAni.play("levelUp");
        ModelFxLvUp.play();
        SoundManager.Inst.playFx(SoundId.LevelUp);
        updateUI();
    }
}
