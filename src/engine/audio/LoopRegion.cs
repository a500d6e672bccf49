namespace Vantrel.Audio;

/// <summary>The frames of a clip that repeat; the end belongs to what follows.</summary>
readonly record struct LoopRegion(int Start, int End)
{
    /// <summary>In seconds; an end of 0 leaves it to the clip. What makes no sense gives the whole clip.</summary>
    public static LoopRegion Of(AudioClip clip, float start, float end)
    {
        var (first, last) = end > 0 ? (ToFrame(clip, start), ToFrame(clip, end)) : clip.Loop;
        last = Math.Min(last, clip.Frames);
        return first >= 0 && first < last ? new LoopRegion(first, last) : new LoopRegion(0, clip.Frames);
    }

    public long Wrap(long frame) => frame < End ? frame : Start + (frame - Start) % (End - Start);

    public double Wrap(double frame) => frame < End ? frame : Start + (frame - Start) % (End - Start);

    static int ToFrame(AudioClip clip, float seconds) => (int)Math.Round((double)seconds * clip.Rate);
}
