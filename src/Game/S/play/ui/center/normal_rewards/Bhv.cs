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

    internal Bhv()
    {
        Gold = row("gold", out var gold);
        Population = row("people", out var population);
        Influence = row("town_defense", out var influence);
        Population.Active = Influence.Active = false;
        Rows = new(rowStep) { Box = new(325, 166, 150, 0), Children = [Gold, Population, Influence] };
        Con = new("Con") { Children = [Rows], Components = [ConAni = new(rise)] };
        (GoldValue, PopulationValue, InfluenceValue) = (gold, population, influence);
        (goldText, populationText, influenceText) = (gold.amount("v"), population.amount("v"), influence.number("v"));
        new Node("NormalRewards") { Children = [Con] }.add(this);
    }

    public Node Con { get; }

    /// <summary>Always shown.</summary>
    public Node Gold { get; }

    public FormatLabel GoldValue { get; }

    public Node Population { get; }

    public FormatLabel PopulationValue { get; }

    public Node Influence { get; }

    public FormatLabel InfluenceValue { get; }

    public Column Rows { get; }

    public Animator ConAni { get; }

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
        ConAni.Speed = PlayBhv.passingSpeed;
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
