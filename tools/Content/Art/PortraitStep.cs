using Content.Packing;

namespace Content.Art;

/// <summary>Skins and companions as windows show them: the first moment of their idle clip, as "PATH/portrait".</summary>
public sealed class PortraitStep : IStep
{
    /// <summary>Pixels for a unit of the drawing: sharp on a large screen.</summary>
    const float density = 3;

    static readonly (string Folder, string Path)[] kinds = [("hero_skin", "g/hero_skin/"), ("companion", "play/companion/")];

    public IEnumerable<Piece> pieces(Sources sources) =>
        from kind in kinds
        from drawing in sources.below("art/figures/" + kind.Folder, ".svg")
        let poses = Puppet.posesOf(sources, drawing)
        select new Piece($"portrait {kind.Folder}/{drawing.Name}", [drawing, .. poses], o => pack(new(drawing, poses), $"{kind.Path}{drawing.Name}/portrait", o));

    static void pack(Puppet puppet, string path, PieceOutput output)
    {
        var idle = puppet.Clips.FirstOrDefault(clip => clip.Name == "idle") ?? puppet.Clips[0];
        puppet.posed(idle, 0);
        var picture = Picture.paint(puppet.Svg.Box, density, Edge.Empty, canvas => puppet.draw(canvas, part => part == "shadow"));
        Atlas.pack([picture], output);
        output.sprite(new()
        {
            Path = path,
            Page = picture.Page,
            Region = new(picture.X, picture.Y, picture.Width, picture.Height),
            Size = new Vector2(picture.Width, picture.Height) / density,
            Density = density,
            Pivot = new(0.5f, 0.5f),
        });
    }
}
