namespace Vantrel.Audio;

public enum SoundEncoding : byte
{
    /// <summary>16 bits a sample.</summary>
    Plain,
    /// <summary>4 bits a sample, with some noise.</summary>
    Compact,
}
