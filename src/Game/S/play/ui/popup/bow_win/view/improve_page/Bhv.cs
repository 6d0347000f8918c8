using Assets.game.hero;
using Assets.game.user;
using Assets.G.gui;
using Assets.G.ui.tool.bhv;
using Assets.Lib.text;
using Assets.S.play.ui.common;

namespace Assets.S.play.ui.popup.bow_win.view.improve_page;

/// <summary>What the next improvement gives and costs, how the smith goes about it, and her hammer.</summary>
public sealed class Bhv : UiBhv
{
    /// <summary>Improvements after which the player may choose the method.</summary>
    const int methodLevel = 5;

    const int methodHelp = 30001;

    /// <summary>Text of the first method; the others follow.</summary>
    const int methodText = 10012;

    readonly PriceInk goldInk;

    internal Bhv()
    {
        const float right = 370;
        new Node("ImprovePage")
        {
            Children =
            [
                Style.hollow(new(384, 108, 384, 80),
                    Style.text(("ui.bow", 10101, "Attack from improving"), 14, 20),
                    AtkPowPValue = Style.title("{v}%", right, 20, 16, align: TextAlign.Right).format(),
                    AtkPowPValueUp = Style.title("{v}% [3F5A26]+{u}%[-]", right, 20, 16, align: TextAlign.Right).format(),
                    Style.rule(12, 40, 360),
                    Style.text(("ui.bow", 10102, "Chance to succeed"), 14, 60),
                    Prob = Style.title("{v}", right, 60, 16, align: TextAlign.Right).format()),
                Desc = Style.paragraph(("ui.bow", 10103, "Each success makes the bow stronger. If a try fails, only the gold is gone."), new(386, 208, 380, 0), 13, Ink.Soft, step: 20),
                Method = new()
                {
                    Children =
                    [
                        Style.text(("ui.bow", 10021, "Method"), 386, 211, 12, Ink.Soft),
                        MethodCurrent = Style.button(Card.step, "", new(384, 224, 336, 38), 15),
                    ],
                },
                Help = ShowHelpConfirm.mark(methodHelp, 750, 244, 34).Node,
                Execute = hammer(new(384, 290, 384, 54), out var idle, out var auto, out var gold, out goldInk),
                MaxImprove = Style.hollow(new(384, 290, 384, 54), Style.title(("ui.bow", 10204, "This bow can't be improved further."), 192, 27, 14, Ink.Soft, TextAlign.Center, 364)),
            ],
        }.add(this);
        var method = MethodCurrent.Node.find<Label>(includeInactive: true)!;
        MethodCurrentTitle = method.add(new TableLabel());
        // One of several, like the numbers beside such an arrow.
        method.Parent!.addChild(Stepper.arrow(148, 0));
        (GoldValue, ExecuteBg, ExecuteAutoBg) = (gold, idle, auto);
    }

    public Node Desc { get; }
    public Node Method { get; }
    public Button MethodCurrent { get; }
    public TableLabel MethodCurrentTitle { get; }
    public Node Help { get; }
    public FormatLabel AtkPowPValue { get; }
    public FormatLabel AtkPowPValueUp { get; }
    public FormatLabel Prob { get; }
    public Label GoldValue { get; }

    /// <summary>Starts the work and, while it goes on, stops it.</summary>
    public Button Execute { get; }

    public Image ExecuteBg { get; }
    public Image ExecuteAutoBg { get; }
    public Node MaxImprove { get; }

    public Color MethodActiveTitleColor { get; init; } = Ink.Bone;
    public Color MethodInactiveTitleColor { get; init; } = Color.hex("C4C1DC");
    public Color ExecuteActiveBgColor { get; init; } = Color.White;
    public Color ExecuteInactiveBgColor { get; init; } = Color.hex("B9AE9E");

    LongValue power => field ??= AtkPowPValue.number("v");
    LongValue powerBefore => field ??= AtkPowPValueUp.number("v");
    LongValue powerGain => field ??= AtkPowPValueUp.number("u");
    PerBillionValue chance => field ??= Prob.percent("v");
    BigIntShortValue price => field ??= GoldValue.amount();

    /// <summary>A price ticket with two faces: at rest, and while the smith works by herself.</summary>
    static Button hammer(Rect box, out Image idle, out Image auto, out Label gold, out PriceInk ink)
    {
        var face = new Rect(0, 0, box.Width, box.Height);
        var middle = 36 + (box.Width - 36) / 2;
        Widget contents;
        var root = new Widget
        {
            Box = box,
            Children =
            [
                idle = Style.piece("price_gold", face, Style.text(("ui.bow", 10201, "Improve"), middle, 16, 13, align: TextAlign.Center, width: box.Width - 44)),
                auto = Style.piece("price_auto", face, Style.text(("ui.bow", 10203, "Improving: press to stop"), middle, 16, 13, Ink.Bone, TextAlign.Center, box.Width - 44)),
                contents = new() { Box = face, Children = [Style.icon("gold", 18, 27, 30), gold = Style.title("", middle, 35.6f, 20, align: TextAlign.Center, width: box.Width - 44)] },
            ],
        };
        ink = gold.paidIn(Cost.gold)!;
        root.add(new CardLook(idle, contents, "kit/price_disabled", ink));
        root.add(new CardLook(auto, contents, "kit/price_disabled"));
        root.add(new G.gui.sound.Bhv { eID = G.gui.sound.UISoundID.Click_Standard_01 });
        return root.add(new Button());
    }

    public override void updateUI()
    {
        var bow = view.Bhv.bow;
        updateMethod(bow);
        updateWork(bow);
        updatePower(bow);
    }

    protected override void onCreate()
    {
        this.updateUIOnUpdate(true);
        MethodCurrent.onClick(onMethodClicked);
        Execute.onClick(onExecuteClicked);
    }

    void updateMethod(BowSection bow)
    {
        var canChoose = bow.getImproveLevel() >= methodLevel || bow.getEvolveLevel() != 0 || UserDataHolder.user.reincarnation.reincarnationCount != 0;
        Desc.Active = !bow.isMaxImprove && !canChoose;
        Method.Active = Help.Active = !bow.isMaxImprove && canChoose;
        if (!Method.Active) return;
        var method = bow.getImproveMethod();
        MethodCurrentTitle.changeTable("ui.bow", methodText + method);
        MethodCurrentTitle.Label.Color = method == BowSection.LegendaryMethod && !bow.forge.isForgeBuffActive ? MethodInactiveTitleColor : MethodActiveTitleColor;
    }

    void updateWork(BowSection bow)
    {
        MaxImprove.Active = bow.isMaxImprove;
        Prob.Node.Active = Execute.Node.Active = !bow.isMaxImprove;
        if (bow.isMaxImprove) return;
        chance.set(Math.Min(bow.view.improveChance.primary, RateMath.PerBillion.Certain));
        Prob.updateUI();
        price.set(bow.costs.improveCost);
        var isWorking = view.Bhv.work is { isWorking: true };
        ExecuteBg.Active = !isWorking;
        ExecuteAutoBg.Active = isWorking;
        goldInk.Enabled = !isWorking;
        if (isWorking) GoldValue.Color = Ink.Bone;
        ExecuteBg.Color = view.Bhv.work is { canUseImproveButton: false } ? ExecuteInactiveBgColor : ExecuteActiveBgColor;
    }

    void updatePower(BowSection bow)
    {
        var (level, canImprove) = (bow.getImproveLevel(), bow.canImprove);
        AtkPowPValue.Node.Active = !canImprove;
        AtkPowPValueUp.Node.Active = canImprove;
        if (canImprove)
        {
            powerBefore.set(percent(level));
            powerGain.set(percent(level + 1) - percent(level));
            AtkPowPValueUp.updateUI();
        }
        else
        {
            power.set(percent(level));
            AtkPowPValue.updateUI();
        }

        static long percent(int levels) => BowView.improveBonusPermille(levels).toInt64() / 10;
    }

    void onMethodClicked()
    {
        PlayBhv.Inst?.HelpTriggerCtrl.trigger(methodHelp);
        var bow = view.Bhv.bow;
        bow.setImproveMethod((bow.getImproveMethod() + 1) % (BowSection.LegendaryMethod + 1));
        if (bow.getImproveMethod() == BowSection.LegendaryMethod && !bow.forge.isForgeBuffActive) view.Bhv.work?.showBuffOffer();
        view.Bhv.work?.stopWork();
        updateUI();
    }

    void onExecuteClicked()
    {
        view.Bhv.work?.onImprovePressed();
        updateUI();
    }
}
