using Assets.game.user.companion;
using Assets.Lib.text;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.companion_view_win.trait_page.element;

/// <summary>A trait that the player can choose, as high as its description.</summary>
public sealed class Bhv : UiBhv
{
    /// <summary>From here on a highest level means nothing to the player.</summary>
    const long endless = 1_000_000;

    /// <summary>Below the description, for the price.</summary>
    const int lowerMargin = 50;

    public required CompanionTrait TraitObj { get; init; }

    public required Widget SelectedBg { get; init; }
    public required FormatLabel Level { get; init; }
    public required FormatLabel SimpleLevel { get; init; }
    public required Label Desc { get; init; }
    public required Widget DescBg { get; init; }

    /// <summary>Stands under the description and holds price or reason.</summary>
    public required Widget State { get; init; }

    public required Node Soul { get; init; }
    public required Label SoulValue { get; init; }
    public required Node MaxLevel { get; init; }
    public required Node Lock { get; init; }
    public required FormatLabel LockDesc { get; init; }

    public bool isSelected => traitPage.SelectedObj == TraitObj;

    Widget guiWidget => (Widget)Node;

    trait_page.Bhv traitPage => field ??= Node.findAbove<trait_page.Bhv>()!;

    LongValue level => field ??= new(new FormatLabelCore(Level, "c"), "N0");
    LongValue mostLevel => field ??= new(new FormatLabelCore(Level, "m"), "N0");
    LongValue simpleLevel => field ??= new(new FormatLabelCore(SimpleLevel, "c"), "N0");
    BigIntShortValue souls => field ??= new(new LabelCore(SoulValue), "N0");

    internal static Bhv layout(CompanionTrait trait)
    {
        const float width = 470, height = 100;
        Image selected;
        Widget descBg, state;
        Node soul, maxLevel, locked;
        Label level, simpleLevel, desc, soulValue, lockDesc;
        var row = Style.row(new(0, 0, width, height),
            selected = Style.piece("row_selected", new(0, 0, width, height)),
            Style.title(trait.info.textRow?.name ?? "", 16, 18, 15, width: 260),
            level = Style.text(("ui.companion", 1030201, "Level {c} / {m}"), width - 16, 18, 13, Ink.Soft, TextAlign.Right, 160),
            simpleLevel = Style.text(("ui.companion", 1030202, "Level {c}"), width - 16, 18, 13, Ink.Soft, TextAlign.Right, 160),
            descBg = Style.slate(new(10, 34, width - 20, 34)),
            desc = Style.paragraph("", new(22, 42, width - 44, 0), 13, Ink.Bone),
            state = new Widget
            {
                Box = new(0, 0, width, 0),
                Children =
                [
                    soul = Style.amount(Style.icon("soul", 0, 0, 26), soulValue = Style.title("", 0, 0, 16), 16, 0, ArrangeAlign.left),
                    maxLevel = new() { Children = [Style.piece("tick", new(14, -13, 28, 26)), Style.title(("ui.companion", 1030203, "Highest level"), 46, 0, 14, Ink.Good)] },
                    locked = new() { Children = [Style.icon("lock", 28, 0, 26), lockDesc = Style.text("", 46, 0, 13, Ink.Soft)] },
                ],
            });
        row.Pivot = new(0.5f, 1);
        row.add(new HoverLight((Image)row, selected));
        var element = row.add(new Bhv
        {
            TraitObj = trait, SelectedBg = selected, Level = level.format(), SimpleLevel = simpleLevel.format(), Desc = desc, DescBg = descBg,
            State = state, Soul = soul, SoulValue = soulValue, MaxLevel = maxLevel, Lock = locked, LockDesc = lockDesc.format(),
        });
        StageLockCaption.fill(element.LockDesc, trait.unlockCondition, "ui.companion", 10001);
        return element;
    }

    public override void updateUI()
    {
        SelectedBg.Active = isSelected;
        var isEndless = TraitObj.getMaxLevel() >= endless;
        SimpleLevel.Node.Active = isEndless;
        Level.Node.Active = !isEndless;
        if (isEndless)
        {
            simpleLevel.set(TraitObj.getLevel());
            SimpleLevel.updateUI();
        }
        else
        {
            level.set(TraitObj.getLevel());
            mostLevel.set(TraitObj.getMaxLevel());
            Level.updateUI();
        }

        var (isLocked, isMax) = (TraitObj.isLocked, TraitObj.isMaxLevel);
        Desc.Text = isMax && !isLocked ? TraitObj.getDescription() : TraitObj.getPreviewDescription();
        fitHeight();
        Lock.Active = isLocked;
        MaxLevel.Active = !isLocked && isMax;
        Soul.Active = !isLocked && !isMax;
        if (Soul.Active) souls.set(TraitObj.levelUpCost.getCost());
    }

    protected override void onCreate()
    {
        this.updateUIOnUpdate(true);
        Node.touches().Tapped += () => traitPage.select(TraitObj);
    }

    protected override void onFrame(float dt) => fitHeight();

    void fitHeight()
    {
        var height = Desc.Height - Desc.Y + lowerMargin;
        if (height == guiWidget.Height) return;
        guiWidget.Height = SelectedBg.Height = height;
        DescBg.Height = Desc.Height + 16;
        State.Box = State.Box with { Y = height - 22 };
        traitPage.traits.onElementUpdateSize();
    }
}
