using Assets.Lib.text;

namespace Assets.S.play.ui.center.resource_roulette;

/// <summary>Decides by what the gold of a run is multiplied: a board that spins, and a table of the chances.</summary>
public sealed class Bhv : UiBhv
{
    readonly List<RouletteElement> elements = [];

    internal Bhv() => new Node("ResourceRoulette") { Children = [Con = new("Con") { Children = [Board = new board.Bhv(), ProbTable = new prob_table.Bhv()] }] }.add(this);

    public Node Con { get; }

    public prob_table.Bhv ProbTable { get; }

    public board.Bhv Board { get; }

    public IReadOnlyList<RouletteElement> Elements => elements;

    public Bhv visibleProbTable(bool on)
    {
        ProbTable.visible(on);
        return this;
    }

    public Bhv visibleBoard(bool on)
    {
        Board.visible(on);
        return this;
    }

    public Bhv addElement(int id, string title, int perMille)
    {
        elements.Add(new(id, title, PercentFormat.perMille(perMille), perMille));
        return this;
    }

    public Bhv addElement(int id, string title, string prob)
    {
        elements.Add(new(id, title, prob));
        ProbTable.updateUI();
        return this;
    }

    public RouletteElement? findElement(int id) => elements.find(id, static (element, id) => element.id == id);

    /// <summary>None when there is no such outcome.</summary>
    public RouletteElement? updateElement(int id, string title, int perMille)
    {
        var element = findElement(id);
        element?.set(title, perMille);
        return element;
    }

    public Bhv resetElements()
    {
        elements.Clear();
        return this;
    }

    public override void updateUI()
    {
        ProbTable.updateUI();
        Board.updateUI();
    }
}
