using System.Runtime.InteropServices;
using Raylib_cs;

namespace Ashbow;

/// <summary>A buffer of the graphics card for the rectangles of one batch.</summary>
sealed unsafe class InstanceBuffer : IDisposable
{
    const int glFloat = 0x1406, glByte = 0x1401;

    readonly uint array = Rlgl.LoadVertexArray();
    readonly uint corners;
    uint buffer;
    int capacity;

    public InstanceBuffer()
    {
        Rlgl.EnableVertexArray(array);
        ReadOnlySpan<float> square = [0, 0, 1, 0, 1, 1, 0, 0, 1, 1, 0, 1];
        fixed (float* p = square) corners = Rlgl.LoadVertexBuffer(p, square.Length * sizeof(float), false);
        Rlgl.SetVertexAttribute(0, 2, glFloat, false, 0, 0);
        Rlgl.EnableVertexAttribute(0);
        Rlgl.DisableVertexArray();
    }

    /// <summary>One call for all rectangles.</summary>
    public void draw(ReadOnlySpan<SpriteInstance> instances)
    {
        if (instances.Length > capacity) grow(instances.Length);
        fixed (SpriteInstance* p = instances) Rlgl.UpdateVertexBuffer(buffer, p, instances.Length * sizeof(SpriteInstance), 0);
        Rlgl.EnableVertexArray(array);
        Rlgl.DrawVertexArrayInstanced(0, 6, instances.Length);
        Rlgl.DisableVertexArray();
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(array);
        Rlgl.UnloadVertexBuffer(corners);
        if (buffer != 0) Rlgl.UnloadVertexBuffer(buffer);
    }

    void grow(int count)
    {
        if (buffer != 0) Rlgl.UnloadVertexBuffer(buffer);
        capacity = Math.Max(1024, (int)System.Numerics.BitOperations.RoundUpToPowerOf2((uint)count));
        Rlgl.EnableVertexArray(array);
        buffer = Rlgl.LoadVertexBuffer(null, capacity * sizeof(SpriteInstance), true);
        // The numbers are the locations in sprite.vert.
        attribute(1, 4, glFloat, nameof(SpriteInstance.Corner));
        attribute(2, 2, glFloat, nameof(SpriteInstance.AxisY));
        attribute(3, 4, glFloat, nameof(SpriteInstance.Uv));
        attribute(4, 4, glFloat, nameof(SpriteInstance.Clip));
        attribute(5, 4, glFloat, nameof(SpriteInstance.TexSt));
        attribute(6, 4, glByte, nameof(SpriteInstance.Color));
        attribute(7, 4, glByte, nameof(SpriteInstance.Add));
        attribute(8, 2, glFloat, nameof(SpriteInstance.Page));
        attribute(9, 4, glFloat, nameof(SpriteInstance.Extra));
        Rlgl.DisableVertexArray();
    }

    static void attribute(uint location, int parts, int type, string field)
    {
        Rlgl.SetVertexAttribute(location, parts, type, type == glByte, sizeof(SpriteInstance), (int)Marshal.OffsetOf<SpriteInstance>(field));
        Rlgl.EnableVertexAttribute(location);
        Rlgl.SetVertexAttributeDivisor(location, 1);
    }
}
