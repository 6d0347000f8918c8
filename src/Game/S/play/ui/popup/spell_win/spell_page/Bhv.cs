using Assets.G.dynamic_asset;
using Assets.G.gui;
using Assets.G.local;
using Assets.G.ui.system;
using Assets.game.hero;
using Assets.Lib.sound;
using Assets.Lib.text;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.spell_win.spell_page;

/// <summary>A list of the spells, and what the chosen one does.</summary>
public sealed class Bhv : UiBhv
{
    const int firstSpell = 1, levelUpSound = 100111;

    public required list.Bhv List { get; init; }

    public required FormatLabel Title { get; init; }

    /// <summary>Left out for spells that are always ready.</summary>
    public required Node Cooltime { get; init; }

    public required Label CooltimeValue { get; init; }

    /// <summary>How many charges the spell holds, when that is more than one.</summary>
    public required FormatLabel StackValue { get; init; }

    public required Animator ModelAni { get; init; }
    public required UI2DSpriteBhv ModelIcon { get; init; }
    public required FxSpriteAnimationPool ModelFxLvUp { get; init; }

    public required ScrollView DescView { get; init; }
    public required Label DescText { get; init; }

    public required Button SlotOrderButton { get; init; }
    public required FormatLabel SlotOrderTitle { get; init; }

    public required Node LevelUp { get; init; }
    public required Button LevelUpExecute { get; init; }
    public required Label LevelUpGemValue { get; init; }

    public required Node MaxLevel { get; init; }
    public required Node Lock { get; init; }
    public required FormatLabel LockDesc { get; init; }

    public Spell? FocusedSpellObj { get; private set; }

    SpellWin SpellWin => field ??= Node.findAbove<SpellWin>()!;

    IntValue level => field ??= new(new FormatLabelCore(Title, "l"));
    IntValue slot => field ??= new(new FormatLabelCore(SlotOrderTitle, "v"));
    IntValue stack => field ??= new(new FormatLabelCore(StackValue, "v"));
    DurationValue cooltime => field ??= new(new LabelCore(CooltimeValue));
    BigIntShortValue gems => field ??= new(new LabelCore(LevelUpGemValue), "N0");

    internal static Bhv layout()
    {
        const float right = 768;
        list.Bhv list;
        Widget model, flash;
        Image icon;
        FxSpriteAnimationPool scraps;
        Label title, cooltimeValue, stack, desc, slot, gems, lockDesc;
        Node cooltime, maxLevel, locked;
        ScrollView view;
        Button order, levelUp;
        var root = new Node("SpellPage")
        {
            Children =
            [
                list = new spell_page.list.Bhv(),
                Style.sheet(new(336, 88, 448, 376)),
                flash = Style.fill(Color.Clear, new(342, 94, 436, 92)),
                model = Style.plate("", new(352, 101, 78, 78), out icon, 0.92f),
                IconFx.layer("level_up", new(321, 70, 140, 140), out scraps),
                new Widget { Name = "Title", Box = new(444, 112, 0, 0), Children = [title = Style.title("{t}  Lv {l}", 0, 0, 18, width: 320)] },
                cooltime = new()
                {
                    Children =
                    [
                        Style.text(("ui.hero_spell", 20101, "Cooldown"), 444, 140, 12, Ink.Soft),
                        cooltimeValue = Style.title("", right, 140, align: TextAlign.Right),
                    ],
                },
                new()
                {
                    Children =
                    [
                        Style.rule(444, 152.5f, 324),
                        Style.text(("ui.hero_spell", 20111, "Charges"), 444, 165, 12, Ink.Soft),
                        stack = Style.title("{v}", right, 165, align: TextAlign.Right),
                    ],
                },
                Style.slate(new(352, 194, 416, 178)),
                view = Style.list(new(352, 200, 416, 166), start: new(0, 0)),
                order = Style.button(Card.teal, new(352, 390, 128, 56),
                    Style.onCard(Style.text(("ui.hero_spell", 20001, "Spell order"), 64, 19, 12, align: TextAlign.Center, width: 116), Card.teal),
                    slot = Style.onCard(Style.title(("ui.hero_spell", 20002, "Place {v}"), 64, 37, 16, align: TextAlign.Center, width: 116), Card.teal)),
                levelUp = Style.price(Cost.gem, ("ui.hero_spell", 20201, "Level up"), new(490, 390, 278, 56), out gems, 20),
                maxLevel = Style.hollow(new(490, 390, 278, 56), Style.title(("ui.hero_spell", 21101, "Highest level"), 139, 28, 16, Ink.Good, TextAlign.Center)),
                locked = Style.hollow(new(490, 390, 278, 56), Style.amount(Style.icon("lock", 0, 0, 32), lockDesc = Style.title("", 0, 0, 15, Ink.Soft), 139, 28)),
            ],
        };
        view.addChild(desc = Style.paragraph("", new(20, 9, 376, 0), 15, Ink.Bone, step: 26));
        flash.Name = "Flash";
        return root.add(new Bhv
        {
            List = list, Title = title.format(), Cooltime = cooltime, CooltimeValue = cooltimeValue, StackValue = stack.format(),
            ModelAni = model.add(new Animator(new Clip("idle", 1), Motion.pop("levelUp", 0.85f))), ModelIcon = icon.add(new UI2DSpriteBhv()), ModelFxLvUp = scraps,
            DescView = view, DescText = desc, SlotOrderButton = order, SlotOrderTitle = slot.format(),
            LevelUp = levelUp, LevelUpExecute = levelUp, LevelUpGemValue = gems, MaxLevel = maxLevel, Lock = locked, LockDesc = lockDesc.format(),
        });
    }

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
        DescText.Text = isLocked || isMax ? spell.currentText : spell.nextText;
    }

    protected override void onCreate()
    {
        // The spell order is changed in a window over this one.
        this.updateUIOnUpdate(true);
        LocalDurationFormat.withUnits(cooltime.format);
        LevelUpExecute.onClick(onLevelUpClicked);
        SlotOrderButton.onClick(() => Node.findAbove<PlayPopup>()?.popupSpellOrderWin());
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
            SystemUIMgr.Inst.useGemConfirm.gem(spell.levelUpPrice.toInt32()).onYes(() => FocusedSpellObj.levelUp(onLevelUpResult)).hideOnYes(true).show();
        else SpellWin.notices?.showResult(code);
    }

    void onLevelUpResult(QueryResult result)
    {
        if (!result.isSuccess)
        {
            SpellWin.notices?.showResultOf(result);
            return;
        }
        SpellWin.playLevelUpAni();
        ModelAni.play("levelUp");
        ModelFxLvUp.play();
        SoundManager.Inst.playFx(levelUpSound);
        updateUI();
    }
}
