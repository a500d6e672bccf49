using System.Text.Json;
using Vantrel.Audio;
using Vantrel.Content.Sound;

namespace Vantrel.Content.Build;

/// <summary>Scores are played once, at build time. Beside a piece that loops lies "nameLoop", which tells where.</summary>
sealed class SoundKind : ISourceKind
{
    /// <summary>Longer ones are kept small and read while they play.</summary>
    const float SecondsOfMusic = 15;

    public string Extension => ".score";

    public bool IsNamedByPath => true;

    public IEnumerable<AssetItem> Compile(BuildScope scope, IReadOnlyList<SourceFile> files)
    {
        var scores = files.SelectMany(static file => Score.Read(file.Text, file.Place)).ToList();
        var sounds = new byte[scores.Count][];
        Parallel.For(0, scores.Count, i => sounds[i] = Play(scores[i]));
        for (var i = 0; i < scores.Count; i++)
        {
            yield return new AssetItem(scores[i].Name, "sound", sounds[i]);
            if (scores[i].LoopStart >= 0) yield return LoopOf(scores[i]);
        }
    }

    static byte[] Play(Score score)
    {
        var samples = Array.ConvertAll(Synth.Render(score), static value => (short)(Math.Clamp(value, -1, 1) * short.MaxValue));
        var isMusic = samples.Length > Synth.Rate * 2 * SecondsOfMusic;
        return SoundFile.Write(samples, channels: 2, Synth.Rate, isMusic ? SoundEncoding.Compact : SoundEncoding.Plain, streamed: isMusic);
    }

    static AssetItem LoopOf(Score score) => new(score.Name + "Loop", "data", JsonSerializer.SerializeToUtf8Bytes(new
    {
        asset = "LoopRegionAsset",
        introBoundary = score.LoopStart * 60 / score.Tempo,
        loopingBoundary = score.Length * 60 / score.Tempo,
    }));
}
