using Assets.game.local;

namespace Assets.S.title;

/// <summary>What the title looks out of: curtains, footlights, and the game's name above.</summary>
static class TitleFrame
{
    const float passed = 0.45f;

    /// <summary>It grows past the edges of the picture, as if the player went in, and the name is pulled up.</summary>
    static readonly Clip pass = new Clip("pass", passed)
        .scale([(0, 1), (passed, 1.6f, Ease.In)])
        .alpha([(0, 1), (0.25f, 1), (passed, 0)])
        .field<Widget>((frame, way) => frame.Active = way < 1, [(0, 0), (passed, 1)])
        .at("name").y([(0, 0), (0.25f, 200, Ease.In)]);

    public static Image curtains()
    {
        var picture = new Image { Box = new(0, 0, 800, 480), Path = $"title/bg/{LanguageMgr.Inst.language}" };
        if (picture.Sprite == null) picture.Path = "title/bg/en";
        return picture;
    }

    /// <summary>The last that is seen of the title, in the scene that follows it.</summary>
    public static Widget passing() => new() { Box = new(0, 0, 800, 480), Children = [curtains(), NameSign.build()], Components = [new Animator(pass)] };
}
