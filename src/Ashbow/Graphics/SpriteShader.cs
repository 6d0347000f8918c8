using System.Text;
using Raylib_cs;

namespace Ashbow;

/// <summary>
/// The program of the graphics card that draws every rectangle: sprite.vert and sprite.frag. A card has one that
/// can do everything. A processor that draws by itself pays for each line whether it is needed or not, so there a
/// batch takes a program that can do just what its rectangles need.
/// </summary>
sealed unsafe class SpriteShader : IDisposable
{
    readonly bool drawsByProcessor;
    readonly Program?[] programs = new Program?[(int)DrawNeeds.All + 1];

    public SpriteShader(bool drawsByProcessor)
    {
        this.drawsByProcessor = drawsByProcessor;
        programs[(int)DrawNeeds.All] = new(DrawNeeds.All, MostPages);
    }

    public int MostPages => drawsByProcessor ? 1 : DrawBatches.MostPages;

    /// <summary>Makes the next rectangles be drawn with it.</summary>
    public void enable(DrawNeeds needs, float pixelsPerUnit) =>
        (programs[(int)(drawsByProcessor ? needs : DrawNeeds.All)] ??= new(needs, MostPages)).enable(pixelsPerUnit);

    public void Dispose()
    {
        foreach (var program in programs) program?.Dispose();
    }

    sealed class Program : IDisposable
    {
        readonly uint id;
        readonly int pixelsPerUnit;

        public Program(DrawNeeds needs, int pages)
        {
            string has(DrawNeeds need) => needs.HasFlag(need) ? "1" : "0";
            var head = $"""
                #version 330
                #define PAGES {pages}
                #define CLIP {has(DrawNeeds.Clip)}
                #define EFFECTS {has(DrawNeeds.Effects)}
                #define SHRUNK {has(DrawNeeds.Shrunk)}
                #define LETTERS {has(DrawNeeds.Letters)}
                #define PICTURES {has(DrawNeeds.Pictures)}
                const int Text = {SpriteInstance.Text}, RadialFill = {SpriteInstance.RadialFill};

                """;
            fixed (byte* vertex = source(head, "sprite.vert"))
            fixed (byte* fragment = source(head, "sprite.frag"))
                id = Rlgl.LoadShaderCode((sbyte*)vertex, (sbyte*)fragment);
            if (id == 0 || id == Rlgl.GetShaderIdDefault()) throw new GraphicsException("The graphics driver can't run the game's shader (OpenGL 3.3 is needed).");

            pixelsPerUnit = uniform("pixelsPerUnit\0"u8);
            Rlgl.EnableShader(id);
            var canvas = Camera.CanvasSize;
            Rlgl.SetUniform(uniform("canvas\0"u8), &canvas, (int)ShaderUniformDataType.Vec2, 1);
            var slots = stackalloc int[pages];
            for (var i = 0; i < pages; i++) slots[i] = i;
            Rlgl.SetUniform(uniform("pages\0"u8), slots, (int)ShaderUniformDataType.Int, pages);
        }

        public void enable(float scale)
        {
            Rlgl.EnableShader(id);
            Rlgl.SetUniform(pixelsPerUnit, &scale, (int)ShaderUniformDataType.Float, 1);
        }

        public void Dispose() => Rlgl.UnloadShaderProgram(id);

        int uniform(ReadOnlySpan<byte> name)
        {
            fixed (byte* p = name) return Rlgl.GetLocationUniform(id, (sbyte*)p);
        }

        /// <summary>Ends in a zero, as the driver's interface wants it.</summary>
        static byte[] source(string head, string name)
        {
            using var reader = new StreamReader(typeof(SpriteShader).Assembly.GetManifestResourceStream(name)!);
            return Encoding.ASCII.GetBytes($"{head}{reader.ReadToEnd()}\0");
        }
    }
}

/// <summary>The machine can't draw the game; the message is for the player.</summary>
sealed class GraphicsException(string message) : Exception(message);
