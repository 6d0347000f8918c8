namespace Engine;

/// <summary>A number that is drawn anew each time, from one value to another: <c>Speed = (60, 120)</c>.</summary>
public readonly record struct Between(float Min, float Max)
{
    public static implicit operator Between(float value) => new(value, value);

    public static implicit operator Between((float Min, float Max) range) => new(range.Min, range.Max);

    public float draw(RandomSource random) => Min == Max ? Min : random.nextFloat(Min, Max);
}
