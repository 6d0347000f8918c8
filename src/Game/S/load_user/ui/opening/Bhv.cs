using Assets.S.title;

namespace Assets.S.load_user.ui.opening;

/// <summary>
/// The last that is seen of the title: its frame grows past the edges of the picture, as if the player went in, and the
/// name is pulled up.
/// </summary>
public sealed class Bhv : UiBhv
{
    const float passed = 0.45f;

    static readonly Clip pass = new Clip("pass", passed)
        .scale([(0, 1), (passed, 1.6f, Ease.In)])
        .alpha([(0, 1), (0.25f, 1), (passed, 0)])
        .field<Widget>((frame, way) => frame.Active = way < 1, [(0, 0), (passed, 1)])
        .at("name").y([(0, 0), (0.25f, 200, Ease.In)]);

    internal Bhv() => new Widget
    {
        Box = new(0, 0, 800, 480), Children = [title.ui.Bhv.curtains(), NameSign.build()], Components = [new Animator(pass)],
    }.add(this);
}
