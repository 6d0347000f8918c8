using Assets.Lib.text;

namespace Assets.S.play.ui.center.normal_rewards;

/// <summary>What a victory brought. It comes with one motion, at whose end it hides itself.</summary>
public sealed class Bhv : UiBhv
{
    const float rowStep = 31;

    static readonly Clip rise = new Clip("show", 1.75f)
        .y([(0, -18), (0.25f, 2, Ease.Out), (0.35f, 0, Ease.InOut), (1.5f, 0), (1.75f, 12, Ease.In)])
        .alpha([(0, 0), (0.15f, 1), (1.5f, 1), (1.75f, 0)]);

    readonly BigIntShortValue goldText, populationText;
    readonly LongValue influenceText;

    public Bhv(FormatLabel gold, FormatLabel population, FormatLabel influence)
    {
        (GoldValue, PopulationValue, InfluenceValue) = (gold, population, influence);
        goldText = new(new FormatLabelCore(gold, "v"));
        populationText = new(new FormatLabelCore(population, "v"));
        influenceText = new(new FormatLabelCore(influence, "v"));
    }

    public required Node Con { get; init; }

    /// <summary>Always shown.</summary>
    public required Node Gold { get; init; }

    public FormatLabel GoldValue { get; }

    public required Node Population { get; init; }

    public FormatLabel PopulationValue { get; }

    public required Node Influence { get; init; }

    public FormatLabel InfluenceValue { get; }

    public required Grid Rows { get; init; }

    public Animator ConAni => field ??= Con.get<Animator>()!;

    internal static Bhv layout()
    {
        var gold = row("gold", out var goldValue);
        var population = row("people", out var populationValue);
        var influence = row("town_defense", out var influenceValue);
        population.Active = influence.Active = false;
        var rows = new Grid { Box = new(325, 166, 150, 0), StepX = 150, StepY = rowStep, Children = [gold, population, influence] };
        var con = new Node("Con") { Children = [rows], Components = [new Animator(rise)] };
        return new Node("NormalRewards") { Children = [con] }.add(new Bhv(goldValue, populationValue, influenceValue)
        {
            Con = con, Rows = rows, Gold = gold, Population = population, Influence = influence,
        });
    }

    public Bhv gold(BigInt amount)
    {
        goldText.set(amount);
        return this;
    }

    /// <summary>Its row is there only when people have come.</summary>
    public Bhv population(BigInt amount)
    {
        Population.Active = !amount.isZero;
        if (Population.Active) populationText.set(amount);
        return this;
    }

    /// <summary>Its row is there only when influence was won.</summary>
    public Bhv influence(long amount)
    {
        Influence.Active = amount > 0;
        if (Influence.Active) influenceText.set(amount);
        return this;
    }

    public bool showWithAni()
    {
        // A panel that is still up has new amounts to show.
        if (!show()) updateUI();
        ConAni.play("show");
        return true;
    }

    public override void updateUI()
    {
        GoldValue.updateUI();
        if (Population.Active) PopulationValue.updateUI();
        if (Influence.Active) InfluenceValue.updateUI();
        Rows.arrange();
    }

    protected override void onFrame(float dt)
    {
        if (ConAni is { StateName: "show", NormalizedTime: >= 1 }) hide();
    }

    protected override void onReset() => Population.Active = Influence.Active = false;

    static Widget row(string icon, out FormatLabel value)
    {
        var number = Style.title("+{v}", 0, 0, 16, Ink.Bone);
        value = number.format();
        return Style.tag(new(0, 0, 150, 27), Style.amount(Style.icon(icon, 0, 0, 24), number, 75, 13));
    }
}
