namespace Vantrel.Audio;

/// <summary>The last samples that were written.</summary>
sealed class DelayLine(int length)
{
    readonly float[] samples = new float[length];
    int at;

    /// <summary>The next one takes its place.</summary>
    public float Oldest => samples[at];

    public void Write(float sample)
    {
        samples[at] = sample;
        if (++at == samples.Length) at = 0;
    }

    /// <summary>A delay of 1 is the last one written; the length is the most.</summary>
    public float Read(int delay)
    {
        var index = at - delay;
        return samples[index < 0 ? index + samples.Length : index];
    }
}
