namespace Vantrel.Content.Sound;

/// <summary>Finds what stands out from its kind, be it music or a sound, within an archive.</summary>
static class LoudnessCheck
{
    /// <summary>Fewer than these are no kind to stand out from.</summary>
    const int Few = 4;

    const int MusicSeconds = 15;

    /// <summary>In LU, up or down from the middle one.</summary>
    const float MusicRange = 3, SoundRange = 8;

    /// <exception cref="ContentException">One does.</exception>
    public static void Run(IReadOnlyList<(Score Score, Recording Recording)> played)
    {
        Check(played.Where(IsMusic), Loudness.Overall, MusicRange);
        Check(played.Where(static one => !IsMusic(one)), Loudness.LoudestMoment, SoundRange);
    }

    static bool IsMusic((Score Score, Recording Recording) one) =>
        one.Score.Loops && one.Recording.Samples.Length > 2 * MusicSeconds * Synth.Rate;

    static void Check(IEnumerable<(Score Score, Recording Recording)> kind, Func<float[], float> measure, float range)
    {
        var sounds = kind.Select(one => (one.Score, Level: measure(one.Recording.Samples)))
            .OrderBy(static sound => sound.Level).ToList();
        if (sounds.Count < Few) return;
        var middle = sounds[sounds.Count / 2].Level;
        foreach (var (score, level) in sounds)
            if (Math.Abs(level - middle) > range)
                throw score.Mistake($"{score.Name} has {level:F0} LUFS, where others of its kind have {middle:F0}");
    }
}
