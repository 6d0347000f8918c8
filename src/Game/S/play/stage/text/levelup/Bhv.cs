using Assets.G.textmp;

namespace Assets.S.play.stage.text.levelup;

/// <summary>A companion has risen: it flies up over the bar of his life and stays there for a while.</summary>
public sealed class Bhv : text.Bhv
{
    static readonly Clip triumph = new Clip("show", 1.6f)
        .during(0, 0.2f, Ease.OutBack).scale(0.4f, 1)
        .during(0, 0.35f, Ease.OutBack).y(20, 100)
        .during(1.3f, 1.6f).alpha(1, 0);

    internal Bhv() : base(saffron, 20, triumph) => Text.add(new TableText { TableName = "ui.play", TextID = 100011 });
}
