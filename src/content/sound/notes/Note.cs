namespace Vantrel.Content.Sound;

/// <summary>Start and length in beats, pitch in half tones with 69 = 440 Hz.</summary>
public record struct Note(float Start, float Length, float Pitch, float Loudness);
