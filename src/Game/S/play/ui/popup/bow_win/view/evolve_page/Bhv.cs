using Assets.Lib.text;

namespace Assets.S.play.ui.popup.bow_win.view.evolve_page;

/// <summary>The bow that souls turn this one into.</summary>
public sealed class Bhv : UiBhv
{
    /// <summary>Of everything that says that the bow evolves.</summary>
    public static readonly Color EvolveColor = new(0.78f, 0.58f, 1);

    const float largestModel = 92;

    public required Node Desc { get; init; }
    public required Node NextEvolution { get; init; }
    public required Node Evolve { get; init; }
    public required Node MaxEvolve { get; init; }
    public required FormatLabel NextEvolutionTitle { get; init; }
    public required Image NextEvolutionModelImg { get; init; }
    public required FormatLabel NextEvolutionDamage { get; init; }
    public required FormatLabel NextEvolutionDamageUp { get; init; }

    /// <summary>It never fails.</summary>
    public required FormatLabel Prob { get; init; }

    public required Label SoulValue { get; init; }
    public required Button Execute { get; init; }
    public required Image ExecuteBg { get; init; }

    /// <summary>The smith improves the bow by herself; she has to stop first.</summary>
    public required Button Stop { get; init; }

    public required FormatLabel MaxEvolveTitle { get; init; }

    public Color ExecuteActiveBgColor { get; init; } = Color.White;
    public Color ExecuteInactiveBgColor { get; init; } = Color.hex("B4AEC0");

    BigIntShortValue damage => field ??= new(new FormatLabelCore(NextEvolutionDamage, "v"));
    BigIntShortValue damageUp => field ??= new(new FormatLabelCore(NextEvolutionDamageUp, "v"));
    BigIntShortValue price => field ??= new(new LabelCore(SoulValue), "N0");

    internal static Bhv layout()
    {
        const float left = 122, right = 370;
        Label title, damage, gain, prob, souls, maxTitle;
        Node desc, next, evolve, max;
        Image icon;
        Button execute, stop;
        var root = new Node("EvolvePage")
        {
            Children =
            [
                desc = Style.paragraph(("ui.bow", 10305, "Souls turn your bow into the next, much stronger one. It stays yours for good."), new(386, 102, 380, 0), 12, Ink.Soft, step: 17),
                next = Style.hollow(new(384, 156, 384, 118),
                    Style.showcase(new(8, 8, 102, 102), new Widget { Box = new(51, 51, 0, 0), Children = [icon = new()] }),
                    Style.text(("ui.bow", 10301, "Next bow"), left, 18, 11, Ink.Soft),
                    title = Style.title("{v}", left, 38, 17, width: right - left),
                    Style.rule(left, 54, right - left),
                    Style.text(("ui.bow", 10303, "Attack"), left, 71, 12, Ink.Soft, width: 60),
                    damage = Style.title("{v}", left + 64, 71, 15),
                    gain = Style.title("+{v}", right, 71, 15, Ink.Good, TextAlign.Right),
                    Style.text(("ui.bow", 10304, "Chance to succeed"), left, 97, 12, Ink.Soft),
                    prob = Style.title("{v}", right, 97, 15, align: TextAlign.Right)),
                evolve = new()
                {
                    Children =
                    [
                        execute = Style.price(Cost.soul, ("ui.bow", 10311, "Evolve"), new(384, 290, 384, 54), out souls, 20),
                        stop = Style.button(Card.moss, ("ui.bow", 10203, "Improving: press to stop"), new(384, 290, 384, 54), 16),
                    ],
                },
                max = Style.hollow(new(384, 156, 384, 118),
                    Style.title(("ui.bow", 10313, "The greatest bow of all"), 192, 46, 18, align: TextAlign.Center, width: 364),
                    maxTitle = Style.text(("ui.bow", 10401, "Evolution {c} / {m}"), 192, 76, 13, Ink.Soft, TextAlign.Center)),
            ],
        };
        return root.add(new Bhv
        {
            Desc = desc, NextEvolution = next, Evolve = evolve, MaxEvolve = max, NextEvolutionTitle = title.format(), NextEvolutionModelImg = icon,
            NextEvolutionDamage = damage.format(), NextEvolutionDamageUp = gain.format(), Prob = prob.format(), SoulValue = souls,
            Execute = execute, ExecuteBg = execute.Node.find<Image>(includeInactive: true)!, Stop = stop, MaxEvolveTitle = maxTitle.format(),
        });
    }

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

        var isWorking = view.Bhv.work is { isWorking: true };
        Execute.Node.Active = !isWorking;
        Stop.Node.Active = isWorking;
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
