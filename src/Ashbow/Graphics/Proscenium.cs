namespace Ashbow;

/// <summary>
/// The theatre around the stage, for windows that are wider or higher than it. Each of its sides is a canvas of its
/// own, as large as the stage's and next to it. The cloth goes on behind the posts, which throw a shadow on it.
/// </summary>
sealed class Proscenium
{
    static readonly float width = Camera.CanvasSize.X, height = Camera.CanvasSize.Y;

    const float postWidth = 24, hemHeight = 48, pelmetHeight = 56, apronHeight = 32;

    public Canvas Left { get; } = new()
    {
        Children =
        [
            tiles("cloth", new(0, 0, width, height - hemHeight)),
            tiles("hem", new(0, height - hemHeight, width, hemHeight)),
            tiles("post", new(width - postWidth, 0, postWidth, height)),
        ],
    };

    public Canvas Right { get; } = new()
    {
        Children =
        [
            tiles("cloth", new(0, 0, width, height - hemHeight)),
            tiles("hem", new(0, height - hemHeight, width, hemHeight)),
            tiles("post", new(0, 0, postWidth, height), mirrored: true),
        ],
    };

    public Canvas Above { get; } = new()
    {
        Children = [tiles("cloth", new(0, 0, width, height - pelmetHeight)), tiles("pelmet", new(0, height - pelmetHeight, width, pelmetHeight))],
    };

    public Canvas Below { get; } = new()
    {
        Children = [tiles("apron", new(0, 0, width, apronHeight)), tiles("boards", new(0, apronHeight, width, height - apronHeight))],
    };

    static Image tiles(string name, Rect box, bool mirrored = false) => new() { Path = "kit/bar_" + name, Box = box, Tiled = true, FlipX = mirrored };
}
