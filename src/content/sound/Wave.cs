namespace Vantrel.Content.Sound;

public enum Wave
{
    /// <summary>A sum of sines, as the instrument lists them.</summary>
    Partials,
    Saw,
    Square,
    Noise,
    /// <summary>A string that was plucked.</summary>
    Pluck,
}
