using Assets.game.user.companion;
using Assets.Lib.text;
using Assets.S.play.ui.common;
using TouchSound = Assets.G.gui.sound.Bhv;

namespace Assets.S.play.ui.popup.companion_view_win.trait_page.element;

/// <summary>A trait that the player can choose, as high as its description.</summary>
public sealed class Bhv : UiBhv
{
    /// <summary>Below the description, for the price.</summary>
    const int lowerMargin = 50;

    internal Bhv(CompanionTrait trait)
    {
        const float width = 470, height = 100;
        var row = Style.row(new(0, 0, width, height),
            SelectedBg = Style.piece("row_selected", new(0, 0, width, height)),
            Style.title(trait.info.textRow?.name ?? "", 16, 18, 15, width: 260),
            Level = Style.text(("ui.companion", 1030201, "Lv {c} / {m}"), width - 16, 18, 13, Ink.Soft, TextAlign.Right, 160).format(),
            SimpleLevel = Style.text(("ui.companion", 1030202, "Lv {c}"), width - 16, 18, 13, Ink.Soft, TextAlign.Right, 160).format(),
            DescBg = Style.slate(new(10, 34, width - 20, 34)),
            Desc = Style.paragraph("", new(22, 42, width - 44, 0), 13, Ink.Bone),
            State = new Widget
            {
                Box = new(0, 0, width, 0),
                Children =
                [
                    Soul = Style.amount(Style.icon("soul", 0, 0, 26), SoulValue = Style.title("", 0, 0, 16), 16, 0, ArrangeAlign.left),
                    MaxLevel = new() { Children = [Style.piece("tick", new(14, -13, 28, 26)), Style.title(("ui.companion", 1030203, "Highest level"), 46, 0, 14, Ink.Good)] },
                    Lock = new() { Children = [Style.icon("lock", 28, 0, 26), LockDesc = Style.text("", 46, 0, 13, Ink.Soft).format()] },
                ],
            });
        SoulValue.paidIn(Cost.soul);
        row.Pivot = new(0.5f, 1);
        row.add(new HoverLight((Image)row, (Image)SelectedBg));
        TraitObj = trait;
        row.add(this);
        StageLockCaption.fill(LockDesc, trait.unlockCondition, "ui.companion", 10001);
    }

    public CompanionTrait TraitObj { get; }

    public Widget SelectedBg { get; }
    public FormatLabel Level { get; }
    public FormatLabel SimpleLevel { get; }
    public Label Desc { get; }
    public Widget DescBg { get; }

    /// <summary>Stands under the description and holds price or reason.</summary>
    public Widget State { get; }

    public Node Soul { get; }
    public Label SoulValue { get; }
    public Node MaxLevel { get; }
    public Node Lock { get; }
    public FormatLabel LockDesc { get; }

    public bool isSelected => traitPage.SelectedObj == TraitObj;

    Widget guiWidget => (Widget)Node;

    trait_page.Bhv traitPage => field ??= Node.findAbove<trait_page.Bhv>()!;

    LevelCaption levelCaption => field ??= new(Level, SimpleLevel);
    BigIntShortValue souls => field ??= SoulValue.amount();

    public override void updateUI()
    {
        SelectedBg.Active = isSelected;
        levelCaption.show(true, TraitObj.getLevel(), TraitObj.getMaxLevel());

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
        Node.add(new TouchSound { eID = G.gui.sound.UISoundID.Menu_Select_00 });
    }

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
