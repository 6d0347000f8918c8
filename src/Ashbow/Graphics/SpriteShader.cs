using Raylib_cs;

namespace Ashbow;

/// <summary>The program of the graphics card that draws every rectangle: sprite.vert and sprite.frag.</summary>
sealed unsafe class SpriteShader : IDisposable
{
    readonly uint id;

    public SpriteShader()
    {
        fixed (byte* vertex = read("sprite.vert"))
        fixed (byte* fragment = read("sprite.frag"))
            id = Rlgl.LoadShaderCode((sbyte*)vertex, (sbyte*)fragment);
        if (id == 0 || id == Rlgl.GetShaderIdDefault()) throw new GraphicsException("The graphics driver can't run the game's shader (OpenGL 3.3 is needed).");

        Rlgl.EnableShader(id);
        var canvas = Camera.CanvasSize;
        Rlgl.SetUniform(uniform("canvas\0"u8), &canvas, (int)ShaderUniformDataType.Vec2, 1);
        var slots = stackalloc int[DrawBatches.MostPages];
        for (var i = 0; i < DrawBatches.MostPages; i++) slots[i] = i;
        Rlgl.SetUniform(uniform("pages\0"u8), slots, (int)ShaderUniformDataType.Int, DrawBatches.MostPages);
        Rlgl.DisableShader();
    }

    public void enable() => Rlgl.EnableShader(id);

    public void Dispose() => Rlgl.UnloadShaderProgram(id);

    int uniform(ReadOnlySpan<byte> name)
    {
        fixed (byte* p = name) return Rlgl.GetLocationUniform(id, (sbyte*)p);
    }

    /// <summary>The source, ending in a zero as the driver's interface wants it.</summary>
    static byte[] read(string name)
    {
        using var source = typeof(SpriteShader).Assembly.GetManifestResourceStream(name)!;
        var text = new byte[source.Length + 1];
        source.ReadExactly(text.AsSpan(0, text.Length - 1));
        return text;
    }
}

/// <summary>The machine can't draw the game; the message is for the player.</summary>
sealed class GraphicsException(string message) : Exception(message);
