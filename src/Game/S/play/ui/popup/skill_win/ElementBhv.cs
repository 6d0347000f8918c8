using Assets.Framework.res;
using Assets.game.tables;
using Assets.G.dynamic_asset;
using Assets.G.gui;
using Assets.Lib.sound;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.skill_win;

/// <summary>
/// A row of the window: what a thing does, its level, and on the right what the player can do for it. Each page puts
/// its own buttons there.
/// </summary>
public abstract class ElementBhv : UiBhv
{
    /// <summary>Widths of rows.</summary>
    protected const float wide = 722, besideGroups = 670;

    static readonly Clip idle = new("idle", 1);

    static readonly Clip levelUp = new Clip("levelUp", 0.35f)
        .at("Model").scale([(0, 1), (0.08f, 1.1f, Ease.Out), (0.22f, 1, Ease.InOut)])
        .at("Level").scale([(0, 1), (0.08f, 1.2f, Ease.Out), (0.22f, 1, Ease.InOut)])
        .at("Flash").color(Color.hex("FFE9A8FF"), Color.hex("FFE9A800"));

    /// <summary>Over the neighbours.</summary>
    const int scrapsDepth = 30;

    readonly LevelStepSelector? step;
    readonly LevelCaption levelCaption;

    /// <summary>Few of the many rows ever need them.</summary>
    FxSpriteAnimationPool? scraps;

    /// <param name="step">None for what rises by single levels.</param>
    protected ElementBhv(float width, string? title, SpriteAssetHandle? icon, UnlockCondition unlock, LevelStepSelector? step)
    {
        const float height = 124;
        Image picture;
        Widget model, flash;
        Label level, simpleLevel, lockDesc;
        // What rises by single levels has no chooser, and its words take that room.
        var (middle, wordWidth) = step == null ? (width - 80, width - 282) : (width - 111, width - 340);
        Style.row(new(0, 0, width, height),
            flash = Style.fill(Color.Clear, new(2, 2, width - 4, height - 5)),
            model = Style.plate("", new(14, 14, 92, 92), out picture, 0.85f),
            Title = Style.title(title ?? "", 122, 22, 16, width: width - 290),
            new Widget
            {
                Name = "Level", Box = new(width - 16, 22, 0, 0),
                Children =
                [
                    level = Style.title(("ui.skill", 10204, "Lv {c} / {m}"), 0, 0, 13, Ink.Soft, TextAlign.Right, 150),
                    simpleLevel = Style.title(("ui.skill", 10205, "Lv {c}"), 0, 0, 13, Ink.Soft, TextAlign.Right, 150),
                ],
            },
            Style.slate(new(122, 40, wordWidth, 68), Desc = Style.paragraph("", new(14, 0, wordWidth - 28, 68), 13, Ink.Bone, step: 18)),
            Multiply = Style.button(Card.step, "", new(width - 206, 50, 54, 44), 15),
            MaxLevel = Style.amount(Style.piece("tick", new(-14, -13, 28, 26)), Style.title(("ui.skill", 10206, "Highest level"), 0, 0, 14, Ink.Good), middle, 73),
            Lock = new() { Children = [Style.icon("lock", middle, 61, 28), lockDesc = Style.title("", middle, 88, 12, Ink.Soft, TextAlign.Center, 150)] })
            .add(this);
        (model.Name, flash.Name) = ("Model", "Flash");
        Desc.Pivot = new(0, 0.5f);
        (Level, SimpleLevel, LockDesc) = (level.format(), simpleLevel.format(), lockDesc.format());
        this.step = step;
        levelCaption = new(Level, SimpleLevel);
        MultiplyText = Multiply.Node.find<Label>(includeInactive: true)!;
        ModelIcon = picture.add(new UI2DSpriteBhv { Asset = icon });
        ModelAni = Node.add(new Animator(idle, levelUp));
        StageLockCaption.fill(LockDesc, unlock, "ui.skill", 15001);
    }

    public Label Title { get; }
    public Label Desc { get; }
    public FormatLabel Level { get; }

    /// <summary>Of what has no highest level.</summary>
    public FormatLabel SimpleLevel { get; }

    public Node MaxLevel { get; }
    public Node Lock { get; }
    public FormatLabel LockDesc { get; }
    public Animator ModelAni { get; }
    public UI2DSpriteBhv ModelIcon { get; }

    /// <summary>Chooses how many levels one press buys.</summary>
    public Button Multiply { get; }

    public Label MultiplyText { get; }

    public Color LockedTitleColor { get; init; } = Ink.Soft;
    public Color ActiveTitleColor { get; init; } = Ink.Dark;

    public SkillWin SkillWin => field ??= Node.findAbove<SkillWin>()!;

    protected abstract int successSound { get; }

    protected override void onCreate()
    {
        this.updateUIOnUpdate(true);
        Multiply.onClick(() => step?.cycleStep());
    }

    /// <summary>A ticket on the row's right.</summary>
    protected Button ticket(Cost cost, Caption what, out Label price)
    {
        var button = Style.price(cost, what, new(((Widget)Node).Width - 144, 50, 130, 44), out price, 16);
        Node.addChild(button.Node);
        return button;
    }

    /// <summary>What every page shows alike: it is locked, or can't rise any more, or can.</summary>
    protected void showState(bool isLocked, bool isMaxLevel, bool canLevelUp)
    {
        Lock.Active = isLocked;
        Title.Color = isLocked ? LockedTitleColor : ActiveTitleColor;
        ModelIcon.Comp.Alpha = isLocked ? 0.45f : 1;
        MaxLevel.Active = !isLocked && isMaxLevel;
        // With five levels or less there is nothing to choose.
        Multiply.Node.Active = canLevelUp && step != null && step.isStepAllowed(5);
        if (Multiply.Node.Active) MultiplyText.Text = step!.stepLabel ?? "";
    }

    protected void showLevel(bool shown, long now, long most) => levelCaption.show(shown, now, most);

    protected void onResult(QueryResult result)
    {
        if (!result.isSuccess)
        {
            PlayBhv.Notices?.showResultOf(result);
            return;
        }
        SkillWin.conAni.play("levelUp");
        ModelAni.play("levelUp");
        if (scraps == null) Node.addChild(IconFx.layer("level_up", new(-10, -10, 140, 140), out scraps, scrapsDepth));
        scraps.play();
        SoundManager.Inst.playFx(successSound);
        updateUI();
    }
}
