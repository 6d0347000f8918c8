namespace Assets.G.console.button;

/// <summary>Belongs to developers: it hides itself as soon as a screen shows it, and nothing brings it back.</summary>
public sealed class Bhv : UiBhv
{
    public Bhv() => new Node { Children = [Button = Style.button(Card.step, "Log", new(716, 436, 72, 32))] }.add(this);

    public Button Button { get; }

    protected override void onCreate() => Button.Node.Active = false;
}
