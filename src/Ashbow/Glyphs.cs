using System.Runtime.InteropServices;
using Raylib_cs;

namespace Ashbow;

/// <summary>Draws letters that no packed text has, such as those of a name, from the outline fonts in the content.</summary>
sealed unsafe class Glyphs(Resources resources) : IGlyphSource
{
    readonly Dictionary<string, OutlineFont?> fonts = [];

    public GlyphPicture? picture(string font, int code)
    {
        if (!fonts.TryGetValue(font, out var outlines))
            fonts[font] = outlines = resources.bytes(font + "_outlines") is { } bytes ? new(bytes) : null;
        return outlines?.picture(code);
    }

    sealed class OutlineFont(byte[] file)
    {
        /// <summary>Raylib sizes a font by its line height, and counts a letter's top from the ascent.</summary>
        readonly (int Height, int Ascent, int UnitsPerEm) measures = read(file);

        public GlyphPicture? picture(int code)
        {
            var lineHeight = (int)MathF.Round((float)DistanceField.PictureEm * measures.Height / measures.UnitsPerEm);
            var ascent = (int)((float)lineHeight / measures.Height * measures.Ascent);
            GlyphInfo* glyph;
            fixed (byte* data = file) glyph = Raylib.LoadFontData(data, file.Length, lineHeight, &code, 1, FontType.Default);
            if (glyph == null) return null;
            try
            {
                var image = glyph->Image;
                if (image.Data == null || image.Width <= 0) return null;
                var coverage = new byte[image.Width * image.Height];
                Marshal.Copy((nint)image.Data, coverage, 0, coverage.Length);
                return new(coverage, image.Width, image.Height, glyph->OffsetX, ascent - glyph->OffsetY);
            }
            finally { Raylib.UnloadFontData(glyph, 1); }
        }

        /// <summary>Height and ascent from the table "hhea", units from "head"; all numbers in the file are big-endian.</summary>
        static (int, int, int) read(byte[] file)
        {
            var (hhea, head) = (table(file, "hhea"u8), table(file, "head"u8));
            int ascent = number(file, hhea + 4), descent = number(file, hhea + 6);
            return (ascent - descent, ascent, number(file, head + 18));
        }

        static int table(byte[] file, ReadOnlySpan<byte> name)
        {
            for (var entry = 12; entry < 12 + 16 * number(file, 4); entry += 16)
                if (file.AsSpan(entry, 4).SequenceEqual(name)) return number(file, entry + 8) << 16 | (ushort)number(file, entry + 10);
            throw new InvalidDataException("The font lacks a table.");
        }

        static short number(byte[] file, int at) => System.Buffers.Binary.BinaryPrimitives.ReadInt16BigEndian(file.AsSpan(at));
    }
}
