using Assets.Lib.text;

namespace Assets.S.play.ui.popup.bow_win.view.evolve_page;

/// <summary>The bow that souls turn this one into.</summary>
public sealed class Bhv : UiBhv
{
    /// <summary>Of everything that says that the bow evolves.</summary>
    public static readonly Color EvolveColor = new(0.78f, 0.58f, 1);

    const float largestModel = 92;

    readonly BigIntShortValue laterPrice;

    internal Bhv()
    {
        const float left = 122, right = 370;
        Label laterSouls;
        new Node("EvolvePage")
        {
            Children =
            [
                Desc = Style.paragraph(("ui.bow", 10305, "Souls turn your bow into the next, much stronger one. It stays yours for good."), new(386, 102, 380, 0), 12, Ink.Soft, step: 17),
                NextEvolution = Style.hollow(new(384, 156, 384, 118),
                    Style.showcase(new(8, 8, 102, 102), new Widget { Box = new(51, 51, 0, 0), Children = [NextEvolutionModelImg = new()] }),
                    Style.text(("ui.bow", 10301, "Next bow"), left, 18, 11, Ink.Soft),
                    NextEvolutionTitle = Style.title("{v}", left, 38, 17, width: right - left).format(),
                    LaterPrice = Style.amount(Style.icon("soul", 0, 0, 24), laterSouls = Style.title("", 0, 0, 15), right, 36, ArrangeAlign.right),
                    Style.rule(left, 54, right - left),
                    Style.text(("ui.bow", 10303, "Attack"), left, 71, 12, Ink.Soft, width: 60),
                    NextEvolutionDamage = Style.title("{v}", left + 64, 71, 15).format(),
                    NextEvolutionDamageUp = Style.title("+{v}", right, 71, 15, Ink.Good, TextAlign.Right).format(),
                    Style.text(("ui.bow", 10304, "Chance to succeed"), left, 97, 12, Ink.Soft),
                    Prob = Style.title("{v}", right, 97, 15, align: TextAlign.Right).format()),
                Evolve = new()
                {
                    Children =
                    [
                        Execute = Style.price(Cost.soul, ("ui.bow", 10311, "Evolve"), new(384, 290, 384, 54), out var souls, 20),
                        Stop = Style.button(Card.moss, ("ui.bow", 10203, "Improving: press to stop"), new(384, 290, 384, 54), 16),
                    ],
                },
                MaxEvolve = Style.hollow(new(384, 156, 384, 118),
                    Style.title(("ui.bow", 10313, "The greatest bow of all"), 192, 46, 18, align: TextAlign.Center, width: 364),
                    MaxEvolveTitle = Style.text(("ui.bow", 10401, "Evolution {c} / {m}"), 192, 76, 13, Ink.Soft, TextAlign.Center).format()),
            ],
        }.add(this);
        SoulValue = souls;
        laterSouls.paidIn(Cost.soul);
        laterPrice = laterSouls.amount();
        ExecuteBg = Execute.Node.find<Image>(includeInactive: true)!;
    }

    public Node Desc { get; }
    public Node NextEvolution { get; }
    public Node Evolve { get; }
    public Node MaxEvolve { get; }
    public FormatLabel NextEvolutionTitle { get; }
    public Image NextEvolutionModelImg { get; }
    public FormatLabel NextEvolutionDamage { get; }
    public FormatLabel NextEvolutionDamageUp { get; }

    /// <summary>It never fails.</summary>
    public FormatLabel Prob { get; }

    public Label SoulValue { get; }
    public Button Execute { get; }
    public Image ExecuteBg { get; }

    /// <summary>The smith improves the bow by herself; she has to stop first.</summary>
    public Button Stop { get; }

    /// <summary>What the next bow costs, while no ticket says so.</summary>
    public Node LaterPrice { get; }

    public FormatLabel MaxEvolveTitle { get; }

    public Color ExecuteActiveBgColor { get; init; } = Color.White;
    public Color ExecuteInactiveBgColor { get; init; } = Color.hex("B4AEC0");

    BigIntShortValue damage => field ??= NextEvolutionDamage.amount("v");
    BigIntShortValue damageUp => field ??= NextEvolutionDamageUp.amount("v");
    BigIntShortValue price => field ??= SoulValue.amount();

    public override void updateUI()
    {
        var bow = view.Bhv.bow;
        var next = bow.isMaxEvolve ? null : bow.nextGrade;
        MaxEvolve.Active = next == null;
        Desc.Active = NextEvolution.Active = Evolve.Active = next != null;
        if (next == null) return;

        NextEvolutionTitle.assignFree("v", next.textRow?.name);
        NextEvolutionTitle.updateUI();
        view.Bhv.showModel(NextEvolutionModelImg, next.sprite, largestModel);
        var after = bow.view.nextEvolutionAttackPower.primary;
        damage.set(after / BigIntConst.Thousand);
        NextEvolutionDamage.updateUI();
        damageUp.set((after - bow.view.attackPower.primary) / BigIntConst.Thousand);
        NextEvolutionDamageUp.updateUI();
        price.set(bow.costs.evolveCost);
        laterPrice.set(bow.costs.evolveCost);

        var isWorking = view.Bhv.work is { isWorking: true };
        Execute.Node.Active = !isWorking;
        Stop.Node.Active = LaterPrice.Active = isWorking;
        ExecuteBg.Color = view.Bhv.work is { isCooldownOver: false } ? ExecuteInactiveBgColor : ExecuteActiveBgColor;
    }

    protected override void onCreate()
    {
        this.updateUIOnUpdate(true);
        Prob.assignFree("v", "100%");
        Prob.updateUI();
        Execute.onClick(onExecuteClicked);
        Stop.onClick(onStopClicked);
        var most = view.Bhv.bow.getMaxEvolveLevel().ToString();
        MaxEvolveTitle.assignFree("c", most);
        MaxEvolveTitle.assignFree("m", most);
        MaxEvolveTitle.updateUI();
    }

    void onExecuteClicked()
    {
        view.Bhv.work?.onEvolvePressed();
        updateUI();
    }

    void onStopClicked()
    {
        view.Bhv.work?.stopWork();
        updateUI();
    }
}
