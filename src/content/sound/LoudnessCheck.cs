namespace Vantrel.Content.Sound;

/// <summary>Finds what stands out from its kind, be it music or a sound, within an archive.</summary>
static class LoudnessCheck
{
    /// <summary>Fewer than these are no kind to stand out from.</summary>
    const int Few = 4;

    /// <summary>In LU, up or down from the middle one.</summary>
    const float MusicRange = 3, SoundRange = 8;

    /// <exception cref="ContentException">One does.</exception>
    public static void Run(IEnumerable<HeardScore> heard)
    {
        foreach (var kind in heard.GroupBy(static one => one.IsMusic).OrderByDescending(static kind => kind.Key))
            Check(kind, kind.Key ? MusicRange : SoundRange);
    }

    static void Check(IEnumerable<HeardScore> kind, float range)
    {
        var sounds = kind.OrderBy(static sound => sound.Level).ToList();
        if (sounds.Count < Few) return;
        var middle = sounds[sounds.Count / 2].Level;
        foreach (var (score, _, level) in sounds)
            if (Math.Abs(level - middle) > range)
                throw score.Mistake($"{score.Name} has {level:F0} LUFS, where others of its kind have {middle:F0}");
    }
}

/// <param name="Level">In LUFS.</param>
readonly record struct HeardScore(Score Score, bool IsMusic, float Level)
{
    const int MusicSeconds = 15;

    public static HeardScore Of(Score score, Recording recording)
    {
        var isMusic = score.Loops && recording.Samples.Length > 2 * MusicSeconds * Synth.Rate;
        return new HeardScore(score, isMusic,
            isMusic ? Loudness.Overall(recording.Samples) : Loudness.LoudestMoment(recording.Samples));
    }
}
