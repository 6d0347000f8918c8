using Engine;
using Raylib_cs;

namespace Ashbow;

/// <summary>Keeps a texture for each page of letters. One byte a texel; the shader reads the red part.</summary>
sealed class GlyphTextures(GlyphPages pages)
{
    readonly List<uint> textures = [];

    /// <summary>Copies what changed since the last frame. Call it after the frame was collected and before it is drawn.</summary>
    public unsafe void update()
    {
        for (var i = 0; i < pages.Count; i++)
        {
            var page = pages[i];
            if (!page.HasChanged) continue;
            var rows = page.takeChanges();
            fixed (byte* texels = page.Texels)
            {
                if (i == textures.Count) textures.Add(load(texels));
                else
                {
                    var top = rows.Start.Value;
                    Rlgl.UpdateTexture(textures[i], 0, top, GlyphPage.Size, rows.End.Value - top, PixelFormat.UncompressedGrayscale, texels + top * GlyphPage.Size);
                }
            }
        }
    }

    /// <summary>The texture for a page number from <see cref="GlyphPages.First"/> on.</summary>
    public uint texture(int page) => textures[page - GlyphPages.First];

    static unsafe uint load(byte* texels)
    {
        var texture = Rlgl.LoadTexture(texels, GlyphPage.Size, GlyphPage.Size, PixelFormat.UncompressedGrayscale, 1);
        const int minFilter = 0x2801, magFilter = 0x2800, linear = 0x2601;
        Rlgl.TextureParameters(texture, minFilter, linear);
        Rlgl.TextureParameters(texture, magFilter, linear);
        return texture;
    }
}
