using Vantrel.Audio;

namespace Vantrel.Content.Sound;

/// <summary>Renders scores to stereo samples.</summary>
public static class Synth
{
    /// <summary>The mixer's own, so that it plays them as they are.</summary>
    public const int Rate = SoundMixer.Rate;

    /// <returns>Left and right alternate.</returns>
    public static float[] Render(Score score)
    {
        var beat = 60 / score.Tempo;
        var end = score.Length > 0 ? score.Length * beat : score.Tracks
            .SelectMany(track => track.Notes.Select(note => (note.Start + note.Length) * beat + track.Instrument.Release))
            .DefaultIfEmpty(0).Max();
        var samples = new float[(int)(end * Rate) * 2];
        foreach (var (instrument, notes) in score.Tracks)
        {
            var track = new float[samples.Length];
            foreach (var note in notes) AddNote(track, instrument, note, beat, wraps: score.LoopStart == 0);
            AddEcho(track, instrument.Echo, beat * 0.375f);
            for (var i = 0; i < samples.Length; i++) samples[i] += track[i];
        }
        Limit(samples);
        return samples;
    }

    static void AddNote(float[] target, Instrument instrument, Note note, float beat, bool wraps)
    {
        var held = note.Length * beat * 0.95f;
        var count = (int)((held + instrument.Release) * Rate);
        var first = (int)(note.Start * beat * Rate);
        var frames = target.Length / 2;
        var voice = new Voice(instrument, note.Pitch);
        var left = instrument.Volume * note.Loudness * Math.Min(1, 1 - instrument.Pan);
        var right = instrument.Volume * note.Loudness * Math.Min(1, 1 + instrument.Pan);
        for (var i = 0; i < count; i++)
        {
            var at = first + i;
            // The tail of a looping piece sounds into its beginning.
            if (at >= frames && wraps) at -= frames;
            if (at >= frames) break;
            var sample = voice.Next(i / (float)count) * instrument.Envelope(i / (float)Rate, held) * 0.4f;
            target[at * 2] += sample * left;
            target[at * 2 + 1] += sample * right;
        }
    }

    static void AddEcho(float[] track, float share, float seconds)
    {
        if (share <= 0) return;
        var delay = (int)(seconds * Rate) * 2;
        // The echo changes sides.
        for (var i = delay; i < track.Length; i++) track[i] += track[(i - delay) ^ 1] * share;
    }

    static void Limit(float[] samples)
    {
        for (var i = 0; i < samples.Length; i++) samples[i] = MathF.Tanh(samples[i]);
    }
}
