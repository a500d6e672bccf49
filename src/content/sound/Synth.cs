/*
 * Turns a score into samples in which left and right alternate. Play fills one buffer per track,
 * where each player of a note is a Voice of its own, mixed in at the note's start; the track's
 * echo follows, and a share of it goes to the room. Hall then adds the room and Master sets the
 * level. Only what doesn't loop is trimmed, as the loop points count on the full length. Seeds
 * come from the order of tracks and notes, so moving one gives others new seeds.
 */
using System.Buffers;
using System.Numerics;
using System.Runtime.InteropServices;
using Vantrel.Audio;

namespace Vantrel.Content.Sound;

/// <summary>Plays scores.</summary>
public static class Synth
{
    /// <summary>The mixer's own, so that it plays them as they are.</summary>
    public const int Rate = SoundMixer.Rate;

    /// <summary>What is held between two notes of a line, as a share of the first.</summary>
    const float Held = 0.97f;

    /// <summary>How many its players play, which tells the work that it is.</summary>
    public static long CountSamples(Score score) => (long)score.Tracks.Sum(track =>
        track.Instrument.Voices * track.Notes.Sum(static note => note.Length) * 60 / score.Tempo * Rate);

    public static Recording Play(Score score)
    {
        var beat = 60 / score.Tempo * Rate;
        var tail = (int)(TailOf(score) * Rate);
        var end = score.Length > 0 ? (int)MathF.Round(score.Length * beat)
            : (int)(score.Tracks.SelectMany(static track => track.Notes)
                .Max(static note => note.Start + note.Length) * beat);
        // A loop begins its second turn inside the recording: there the tails of the first sound as they will each
        // time.
        var turn = score.Loops ? end - (int)MathF.Round(score.LoopStart * beat) : 0;
        var mix = new float[2 * (end + tail)];
        var room = new float[mix.Length];
        var seed = 1u;
        var own = new float[mix.Length];
        foreach (var track in score.Tracks)
        {
            // The echo reads back what lies in here, so nothing of the track before may remain.
            own.AsSpan().Clear();
            Play(track, score, turn, seed++, own);
            for (var i = 0; i < own.Length; i++)
            {
                mix[i] += own[i];
                room[i] += own[i] * track.Instrument.Room;
            }
        }
        Hall.AddTo(mix, room, score.Room);
        Master.Level(mix, score);
        if (!score.Loops) mix = Master.Trim(mix);
        // With length 64 and loop 16, the loop runs from beat 16 to beat 64, both later by the
        // tail: by then the notes before it have died away and its second turn has begun.
        return new Recording(mix, score.Loops ? end - turn + tail : 0, score.Loops ? end + tail : 0);
    }

    static float TailOf(Score score) =>
        score.Room + 0.2f
            + score.Tracks.Max(static track => track.Instrument.Release + (track.Instrument.Echo > 0 ? 2 : 0));

    static void Play(Track track, Score score, int turn, uint seed, float[] target)
    {
        var beat = 60 / score.Tempo * Rate;
        for (var i = 0; i < track.Notes.Count; i++)
        {
            var note = track.Notes[i];
            var noteSeed = seed * 9973 + (uint)i;
            var chance = new NoiseSource(noteSeed);
            var start = (int)MathF.Round(note.Start * beat) + (int)((chance.Next() + 1) * score.Ease * Rate);
            note = note with { Loudness = note.Loudness * (1 + 6 * score.Ease * chance.Next()) };
            Add(track.Instrument, note, start, note.Start >= score.LoopStart ? turn : 0, note.Length * beat / Rate,
                noteSeed, target);
        }
        AddEcho(target, track.Instrument.Echo, (int)(beat * 0.75f));
    }

    /// <param name="turn">After which it sounds again; 0 for once.</param>
    static void Add(Instrument instrument, Note note, int start, int turn, float length, uint seed, float[] target)
    {
        var frames = MemoryMarshal.Cast<float, Vector2>(target.AsSpan());
        var held = length * Held;
        var players = (int)instrument.Voices;
        for (var player = 0; player < players; player++)
        {
            // Three players get -1, 0 and 1, which spreads both their places and their pitches.
            var side = players == 1 ? 0 : 2f * player / (players - 1) - 1;
            var pan = Math.Clamp(instrument.Pan + side * 0.7f, -1, 1);
            var level = instrument.Volume * note.Loudness / MathF.Sqrt(players);
            // The squares of both sides add up to the level squared wherever the pan lies, so
            // moving a player keeps its power.
            var sides = level * new Vector2(MathF.Sqrt((1 - pan) / 2), MathF.Sqrt((1 + pan) / 2));
            var total = held + instrument.Release;
            var voice = new Voice(instrument, note.Pitch + side * instrument.Detune / 100, note.Loudness, total,
                seed + (uint)player * 31);
            var buffer = ArrayPool<float>.Shared.Rent((int)(total * Rate));
            // A rented array may be longer than asked for, hence the cut; a note that starts past
            // the end gets an empty span.
            var samples = buffer.AsSpan(0, Math.Clamp(frames.Length - start, 0, (int)(total * Rate)));
            voice.Play(samples);
            instrument.Shape(samples, held);
            // Without a turn the step is the whole buffer, which ends the loop after one go.
            for (var at = start; at < frames.Length; at += turn > 0 ? turn : frames.Length)
                Mix(samples, sides, frames[at..]);
            ArrayPool<float>.Shared.Return(buffer);
        }
    }

    static void Mix(ReadOnlySpan<float> samples, Vector2 sides, Span<Vector2> target)
    {
        if (samples.Length > target.Length) samples = samples[..target.Length];
        for (var i = 0; i < samples.Length; i++) target[i] += samples[i] * sides;
    }

    /// <summary>Each echo comes from the other side.</summary>
    static void AddEcho(float[] track, float share, int delay)
    {
        if (share <= 0) return;
        // Going forwards, it reads samples that already hold echoes, so these echo again, scaled
        // by the share each time. With a delay of 100, sample 200 on the left takes sample 1 on
        // the right.
        for (var i = 2 * delay; i < track.Length; i++) track[i] += track[(i - 2 * delay) ^ 1] * share;
    }
}
