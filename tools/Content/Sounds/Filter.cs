namespace Content.Sounds;

/// <summary>Splits a sound into what lies below, around and above a frequency, which may move meanwhile.</summary>
struct Filter(float frequency, float sharpness)
{
    float g = tangent(frequency), state1, state2;
    readonly float k = 1 / sharpness;

    public void move(float frequency) => g = tangent(frequency);

    public (float Low, float Band, float High) next(float x)
    {
        var high = (x - (g + k) * state1 - state2) / (1 + g * (g + k));
        var band = g * high + state1;
        var low = g * band + state2;
        state1 = band + g * high;
        state2 = low + g * band;
        return (low, band * k, high);
    }

    static float tangent(float frequency) => MathF.Tan(MathF.PI * Math.Clamp(frequency, 10, 0.46f * Synth.Rate) / Synth.Rate);
}
