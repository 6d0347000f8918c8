using Assets.G.gui;

namespace Assets.G.ui.style;

public static partial class Style
{
    /// <summary>A slate that the player writes on; the caption stands there while it is empty.</summary>
    public static TextInput input(Rect box, Caption caption, int characterLimit, bool multiLine = false)
    {
        const float edge = 10;
        var label = multiLine
            ? paragraph("", new(edge, edge, box.Width - 2 * edge, box.Height - 2 * edge), 14, Ink.Bone)
            : text("", edge, box.Height / 2, 14, Ink.Bone, width: box.Width - 2 * edge);
        var field = slate(box, label);
        field.add(new HitShape());
        var input = field.add(new TextInput(label) { CharacterLimit = characterLimit, MultiLine = multiLine, DefaultText = caption.Text });
        if (caption.Table != "") field.add(new TableInput { DT_TableName = caption.Table, DT_TextID = caption.Id });
        return input;
    }
}
