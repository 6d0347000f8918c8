namespace Tests.Engine.Drawing;

public sealed class RuleStateTests : IDisposable
{
    static readonly WorldValue<int> shared = new();

    readonly TestWorld test = new();

    public void Dispose() => test.Dispose();

    [Theory]
    [InlineData(nameof(Counter.Private), true)]
    [InlineData(nameof(Counter.Nested), true)]
    [InlineData(nameof(shared), true)]
    [InlineData("place", true)]
    [InlineData("", false)]
    public void A_change_while_drawing_is_found(string what, bool isFound)
    {
        var counter = new Counter();
        var stage = new Meddler(() =>
        {
            if (what == nameof(Counter.Private)) counter.Private++;
            if (what == nameof(Counter.Nested)) counter.Nested[1].Add(3);
            if (what == nameof(shared)) shared.Value++;
            if (what == "place") counter.Node.X++;
        });
        test.load(new Node { Children = [stage, new Camera { Sees = stage }, new Node("counter") { Components = [counter] }] });
        shared.Value = 1;

        var before = RuleState.of(test.World);
        new DrawList().collect(test.World);
        Assert.Equal(isFound, RuleState.of(test.World).changeSince(before) != null);
    }

    sealed class Counter : Component
    {
        public int Private;
        public readonly List<int>[] Nested = [[1], [2]];
    }

    sealed class Meddler(Action change) : Node
    {
        protected internal override void draw(DrawList list, in Matrix3x2 place) => change();
    }
}
