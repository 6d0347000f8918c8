/*
 * Renders each drawing below art/program at several sizes and writes it as a plain PNG, a Windows
 * .ico and a macOS .icns. Every picture is drawn anew from the vectors by png, so none is a scaled
 * copy of another. The methods ico and icns only wrap finished PNG bytes in their containers, and
 * need all of them at once because their heads hold sizes known only after encoding.
 */
using System.Buffers.Binary;
using System.Text;
using Content.Packing;
using SkiaSharp;

namespace Content.Art;

/// <summary>The program's own picture: "program/icon" for its window, and a file of its own for each system that wants one.</summary>
public sealed class IconStep : IStep
{
    const int windowSize = 128;

    static readonly int[] windowsSizes = [16, 24, 32, 48, 64, 256];

    static readonly (string Kind, int Size)[] macSizes = [("ic07", 128), ("ic08", 256), ("ic09", 512), ("ic10", 1024)];

    public IEnumerable<Piece> pieces(Sources sources) =>
        from file in sources.below("art/program", ".svg")
        select new Piece("program/" + file.Name, [file], output => pack(new(file), output));

    static void pack(SvgReader svg, PieceOutput output)
    {
        output.file("program/icon", png(svg, windowSize));
        output.file(Packer.Beside + "ashbow.ico", ico([.. windowsSizes.Select(size => (size, png(svg, size)))]));
        output.file(Packer.Beside + "ashbow.icns", icns([.. macSizes.Select(one => (one.Kind, png(svg, one.Size)))]));
    }

    static byte[] png(SvgReader svg, int size)
    {
        using var bitmap = new SKBitmap(size, size);
        using var canvas = new SKCanvas(bitmap);
        // The scale comes from the width alone, so a square drawing is what fills the bitmap: a
        // box 64 units wide gives 4 for size 256.
        canvas.Scale(size / svg.Box.Width);
        svg.drawing().draw(canvas);
        canvas.Flush();
        using var data = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    static byte[] ico(IReadOnlyList<(int Size, byte[] Png)> pictures)
    {
        var file = new MemoryStream();
        var writer = new BinaryWriter(file);
        foreach (var head in (ReadOnlySpan<short>)[0, 1, (short)pictures.Count]) writer.Write(head);
        // Offsets count from the start of the file, past the 6 bytes of the head and 16 for each
        // entry. With six pictures the first PNG begins at 102.
        var at = 6 + 16 * pictures.Count;
        foreach (var (size, png) in pictures)
        {
            // 256 is written as 0; then no palette, one plane, 32 bits a pixel.
            foreach (var part in (ReadOnlySpan<byte>)[(byte)size, (byte)size, 0, 0, 1, 0, 32, 0]) writer.Write(part);
            writer.Write(png.Length);
            writer.Write(at);
            at += png.Length;
        }
        // The pictures must follow in the order of their entries, as the offsets were summed in
        // that order.
        foreach (var (_, png) in pictures) writer.Write(png);
        return file.ToArray();
    }

    static byte[] icns(IReadOnlyList<(string Kind, byte[] Png)> pictures)
    {
        var file = new MemoryStream();
        void head(string kind, int length)
        {
            Span<byte> number = stackalloc byte[4];
            // The stored length includes the 8 bytes of kind and length themselves, and is
            // big-endian.
            BinaryPrimitives.WriteInt32BigEndian(number, length + 8);
            file.Write(Encoding.ASCII.GetBytes(kind));
            file.Write(number);
        }
        // Each picture counts with its own head of 8 bytes; the local function adds the 8 of the
        // file's head.
        head("icns", pictures.Sum(picture => picture.Png.Length + 8));
        foreach (var (kind, png) in pictures)
        {
            head(kind, png.Length);
            file.Write(png);
        }
        return file.ToArray();
    }
}
