/*
 * Plays 32 looping voices and gives the time the mixer needs as a share of the length of the sound
 * it makes. Run sets up the voices, and Mix draws the sound block by block without stepping the
 * engine.
 */
using System.Diagnostics;
using Vantrel.Audio;

namespace Vantrel.Bench;

public static class MixerBenchmark
{
    const int Voices = 32, Seconds = 20;

    public static IEnumerable<(string name, double value, string unit)> Run()
    {
        Engine.Start();
        var music = new short[SoundMixer.Rate * 4];
        for (var i = 0; i < music.Length; i++) music[i] = (short)(8000 * Math.Sin(i * 0.01));
        var file = SoundFile.Write(music, 2, SoundMixer.Rate, SoundEncoding.Compact, streamed: true);
        for (var i = 0; i < Voices; i++)
        {
            var source = new SceneObject("voice").Add<AudioSource>();
            source.Clip = SoundFile.Read(file);
            source.Loops = true;
            // Even if all peaks meet, 8000 × 0.1 × 32 = 25,600 stays within a short's range.
            source.Volume = 0.1f;
            // Half of them need to be stretched.
            source.Pitch = i % 2 == 0 ? 1 : 1.1f;
            source.Play();
        }
        // A second of sound unmeasured, to keep first calls out of the time.
        Mix(1);
        var start = Stopwatch.GetTimestamp();
        Mix(Seconds);
        var busy = Stopwatch.GetElapsedTime(start).TotalSeconds;
        // Half a second of work for 20 seconds of sound gives 2.5 %.
        yield return ($"audio-{Voices}-voices", busy / Seconds * 100, "% of a core");
        Engine.Start();
    }

    static void Mix(int seconds)
    {
        // A hundredth of a second in two channels, overwritten by each block.
        var samples = new float[SoundMixer.Rate / 100 * 2];
        for (var i = 0; i < seconds * 100; i++) SoundMixer.Mix(samples);
    }
}
