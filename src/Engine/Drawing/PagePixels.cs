namespace Engine;

/// <summary>The pixels of an atlas page: red, green, blue, alpha, rows from the top, colour not multiplied by alpha.</summary>
public sealed record PagePixels(int Width, int Height, byte[] Pixels);
