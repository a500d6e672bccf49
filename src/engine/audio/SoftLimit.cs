namespace Vantrel.Audio;

/// <summary>Presses together what is too loud; cut off, it would crackle.</summary>
static class SoftLimit
{
    const float Knee = 0.85f;

    public static float Apply(float sample)
    {
        var over = MathF.Abs(sample) - Knee;
        return over <= 0 ? sample : MathF.CopySign(Knee + (1 - Knee) * MathF.Tanh(over / (1 - Knee)), sample);
    }
}
