using System.Text;
using Vantrel.Content.Build;

namespace Vantrel.Content.Sound;

/// <summary>
/// Writes the sounds of one file as WAV files, for the ears and instruments of whoever composes them,
/// and tells how loud they are.
/// </summary>
static class SoundPreview
{
    public static void Write(string file, BuildScope scope, string folder)
    {
        Directory.CreateDirectory(folder);
        foreach (var score in Score.Read(File.ReadAllText(file), file, scope.Flatten))
        {
            var recording = Synth.Play(score);
            Write(recording, Path.Combine(folder, score.Name + ".wav"));
            var samples = recording.Samples;
            var seconds = samples.Length / 2f / Synth.Rate;
            Console.WriteLine($"{score.Name}: {seconds:F1} s, {Loudness.Overall(samples):F1} LUFS, "
                + $"{Loudness.LoudestMoment(samples):F1} at most");
        }
    }

    static void Write(Recording recording, string path)
    {
        // The loop comes twice, so that its joint is heard.
        var samples = recording.LoopEnd == 0 ? recording.Samples
            : [.. recording.Samples[..(2 * recording.LoopEnd)],
                .. recording.Samples[(2 * recording.LoopStart)..(2 * recording.LoopEnd)]];
        using var writer = new BinaryWriter(File.Create(path));
        writer.Write(Encoding.ASCII.GetBytes("RIFF"));
        writer.Write(36 + samples.Length * 2);
        writer.Write(Encoding.ASCII.GetBytes("WAVEfmt "));
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)2);
        writer.Write(Synth.Rate);
        writer.Write(Synth.Rate * 4);
        writer.Write((short)4);
        writer.Write((short)16);
        writer.Write(Encoding.ASCII.GetBytes("data"));
        writer.Write(samples.Length * 2);
        foreach (var sample in samples) writer.Write((short)(Math.Clamp(sample, -1, 1) * short.MaxValue));
    }
}
