namespace Vantrel.Content.Sound;

interface ITone
{
    void SetFrequency(float frequency);

    /// <summary>The next samples, in place of what was there.</summary>
    void Play(Span<float> samples);
}
