/*
 * Turns scores into sound assets by playing them with Synth. Compile reads all scores of the
 * group, plays them, compares their loudness and only then hands out the items. Write picks the
 * encoding by length, and LoopOf adds the loop's bounds for scores that loop.
 */
using System.Text.Json;
using Vantrel.Audio;
using Vantrel.Content.Sound;

namespace Vantrel.Content.Build;

/// <summary>
/// Scores are played once, at build time. Beside a piece that loops lies "nameLoop", which tells where.
/// </summary>
sealed class SoundKind : ISourceKind
{
    /// <summary>Longer ones are kept at a quarter of their size; longer ones still count as music.</summary>
    const float SecondsOfPlain = 1.5f, SecondsOfMusic = 15;

    public const string FileExtension = ".score";

    public string Extension => FileExtension;

    public bool IsNamedByPath => true;

    public IEnumerable<AssetItem> Compile(BuildScope scope, IReadOnlyList<SourceFile> files)
    {
        var scores = files.SelectMany(file => Score.Read(file.Text, file.Place, scope.Flatten)).ToList();
        var played = BuildWork.LongestFirst(scores, Synth.CountSamples, Play);
        // The check takes the whole group at once, so all scores must have been played.
        LoudnessCheck.Run(played.Select(static one => one.Loudness));
        return played.SelectMany(static one => one.Items);
    }

    static (AssetItem[] Items, HeardScore Loudness) Play(Score score)
    {
        var recording = Synth.Play(score);
        var sound = new AssetItem(score.Name, "sound", Write(recording));
        return (score.Loops ? [sound, LoopOf(score.Name, recording)] : [sound], HeardScore.Of(score, recording));
    }

    static byte[] Write(Recording recording)
    {
        // Clamping comes first because a value beyond 1 wouldn't fit a short; 1 becomes 32767 and
        // -1 becomes -32767.
        var samples = Array.ConvertAll(recording.Samples,
            static value => (short)(Math.Clamp(value, -1, 1) * short.MaxValue));
        // Samples of both channels lie in one array, hence the half.
        var seconds = samples.Length / 2f / Synth.Rate;
        // Exactly 1.5 seconds stays plain; 5 seconds are compact but not streamed; 20 are both.
        var encoding = seconds > SecondsOfPlain ? SoundEncoding.Compact : SoundEncoding.Plain;
        return SoundFile.Write(samples, channels: 2, Synth.Rate, encoding, streamed: seconds > SecondsOfMusic,
            (recording.LoopStart, recording.LoopEnd));
    }

    /// <summary>
    /// Bounds are told in seconds, not in samples.
    /// </summary>
    static AssetItem LoopOf(string name, Recording recording) =>
        new(name + "Loop", "data", JsonSerializer.SerializeToUtf8Bytes(new
        {
            asset = "LoopRegionAsset",
            introBoundary = recording.LoopStart / (float)Synth.Rate,
            loopingBoundary = recording.LoopEnd / (float)Synth.Rate,
        }));
}
