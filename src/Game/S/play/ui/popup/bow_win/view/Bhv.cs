using Assets.game.hero;
using Assets.game.user;
using Assets.G.gui;
using Assets.Lib.jobs;
using Assets.Lib.text;
using Assets.S.play.manager;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.bow_win.view;

/// <summary>The bow with its numbers, what the forge does to it, and the page beside it.</summary>
public sealed class Bhv : UiBhv
{
    /// <summary>Larger bows are drawn smaller.</summary>
    const float largestModel = 150;

    static readonly Clip[] modelMotions =
    [
        new("idle", 1),
        new Clip("impSuccess", 0.3f).scale([(0, 1), (0.08f, 1.2f, Ease.Out), (0.3f, 1, Ease.InOut)]).angle([(0, 0), (0.08f, -5, Ease.Out), (0.3f, 0, Ease.InOut)]),
        new Clip("impFail", 0.45f).x([(0, 0), (0.05f, -16), (0.13f, 13), (0.22f, -9), (0.32f, 5), (0.45f, 0)]).angle([(0, 0), (0.05f, 7), (0.13f, -6), (0.22f, 4), (0.45f, 0)]),
        new Clip("evolveSuccess", 0.55f).scale([(0, 0.2f), (0.3f, 1.25f, Ease.Out), (0.55f, 1, Ease.InOut)]).angle([(0, 180), (0.3f, 0, Ease.Out)]),
    ];

    internal Bhv()
    {
        Node labels;
        working_icon.Bhv working;
        new Node("View")
        {
            Children =
            [
                Style.sheet(new(16, 88, 344, 288)),
                Style.showcase(new(32, 108, 312, 190)),
                Model = new Widget { Box = new(188, 206, 0, 0), Children = [ModelIcon = new()] },
                IconFx.layer("level_up", new(68, 86, 240, 240), out var fx),
                TitleBg = Style.notice(new(98, 97, 180, 30), TitleText = Style.title("", 90, 15, 15, align: TextAlign.Center, width: 160)),
                working = new working_icon.Bhv(60, 270),
                labels = new Widget { Box = new(276, 256, 0, 0) },
                .. number(0, ("ui.bow", 10402, "Attack"), out var power),
                .. number(1, ("ui.bow", 10205, "Improved"), out var improved),
                .. number(2, ("ui.bow", 10211, "Evolved"), out var evolved),
                Style.sheet(new(368, 88, 416, 288)),
                ImprovePage = new improve_page.Bhv(),
                EvolvePage = new evolve_page.Bhv(),
            ],
        }.add(this);
        Model.add(new Animator(modelMotions));
        (ApUp, WorkingIcons, ModelFxLvUp) = (floating(labels), [working], fx);
        (AP, ImproveLevel, EvolveLevel) = (power.format(), improved.format(), evolved.format());
    }

    /// <summary>Carries the bow and its motions.</summary>
    public Node Model { get; }

    /// <summary>What the attack power has gained.</summary>
    public FloatingLabels ApUp { get; }

    public working_icon.Bhv[] WorkingIcons { get; }
    public Widget TitleBg { get; }
    public Label TitleText { get; }
    public Image ModelIcon { get; }
    public FxSpriteAnimationPool ModelFxLvUp { get; }
    public FormatLabel AP { get; }
    public FormatLabel ImproveLevel { get; }
    public FormatLabel EvolveLevel { get; }
    public improve_page.Bhv ImprovePage { get; }
    public evolve_page.Bhv EvolvePage { get; }

    public BowWin BowWin => field ??= Node.findAbove<BowWin>()!;

    public Animator modelAni => field ??= Model.get<Animator>()!;

    internal static BowSection bow => UserDataHolder.user.hero.bow;

    /// <summary>None while the window is shown alone.</summary>
    internal static BowWorkCtrl? work => SingleJob<BowWorkCtrl>.instance;

    BigIntShortValue power => field ??= AP.amount("v", "N0");
    LongValue improveLevel => field ??= ImproveLevel.number("v");
    LongValue evolveLevel => field ??= EvolveLevel.number("v");

    static IEnumerable<Node> number(int column, Caption caption, out Label value)
    {
        var x = 84 + 104 * column;
        Node[] parts = [Style.text(caption, x, 317, 11, Ink.Soft, TextAlign.Center, 98), value = Style.title("{v}", x, 339, 19, align: TextAlign.Center, width: 98)];
        if (column == 0) return parts;
        var rule = Style.rule(x - 71, 330, 38);
        rule.Angle = 90;
        return [.. parts, rule];
    }

    static FloatingLabels floating(Node root)
    {
        var labels = new Label[6];
        for (var i = 0; i < labels.Length; i++)
        {
            labels[i] = new() { Size = 15, Style = FontStyle.Heavy, Align = TextAlign.Center, Outline = new(Ink.Edge), Depth = 30 };
            root.addChild(labels[i]);
        }
        root.add(new AnimatedLabelPool { Labels = labels, Interval = 3 });
        return root.add(new FloatingLabels());
    }

    /// <summary>The first icon of this kind that can be seen.</summary>
    public working_icon.Bhv? getWorkingIcon(working_icon.WorkingType type)
    {
        foreach (var icon in WorkingIcons)
            if (icon.isShown && icon.Type == type) return icon;
        return null;
    }

    public override void updateUI()
    {
        var shown = bow;
        TitleText.Text = shown.currentGrade.textRow?.name ?? "";
        showModel(ModelIcon, shown.currentGrade.sprite, largestModel);
        power.set(shown.view.displayAttackPower);
        AP.updateUI();
        improveLevel.set(shown.getImproveLevel());
        ImproveLevel.updateUI();
        evolveLevel.set(shown.getEvolveLevel());
        EvolveLevel.updateUI();
        updateWorkingIcons();
    }

    public void updateWorkingIcons()
    {
        var isWorking = work is { isWorking: true };
        for (var i = 0; i < WorkingIcons.Length; i++)
        {
            var icon = WorkingIcons[i];
            icon.visible(isWorking && i == 0);
            if (!isWorking || i > 0) continue;
            icon.workImproving();
            if (!work!.isImproving) icon.keepDisabled();
            else if (icon.isDisablePlaying) icon.playIdle();
        }
    }

    /// <summary>Shows a bow in its own size, or as large as <paramref name="most"/> allows. Bows are much higher than wide.</summary>
    internal static void showModel(Image image, Sprite? sprite, float most)
    {
        if (image.Sprite == sprite) return;
        image.Sprite = sprite;
        image.fitPicture();
        var longer = Math.Max(image.Width, image.Height);
        if (longer <= most) return;
        (image.Width, image.Height) = (image.Width * most / longer, image.Height * most / longer);
    }

    protected override void onFrame(float dt) => updateWorkingIcons();
}
