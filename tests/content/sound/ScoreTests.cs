/*
 * Checks the way from score text to sound: Score.Read turns text into tracks of notes, Synth.Play
 * renders a score to samples, and Loudness and LoudnessCheck judge the result. The first tests
 * look at notes and messages only, the later ones at rendered samples. Samples are interleaved
 * left and right, so a frame number is doubled to index them.
 */
using Vantrel.Content.Sound;

namespace Vantrel.Tests;

public class ScoreTests
{
    [Fact]
    public void PhrasesRepeatsAndChordsBecomeNotes()
    {
        // A length carries over to the notes behind it, so d4+f4 also lasts 0.5. One run fills a
        // beat, two of them and the rest of 2 put bb3 at beat 4.
        var score = Read("""
            a
              phrases
                run play="c4/0.5 d4+f4!"
              one
                notes play="x2 ( run ) r/2 bb3/1"
              two
                chords play="C/2 A7:c#" low=c3 steps="0 2 - ." every=1
            """);
        Assert.Equal(
            [(0, 0.5f, 60), (0.5f, 0.5f, 62), (0.5f, 0.5f, 65), (1, 0.5f, 60), (1.5f, 0.5f, 62), (1.5f, 0.5f, 65),
                (4, 1, 58)],
            score.Tracks[0].Notes.Select(static note => (note.Start, note.Length, (int)note.Pitch)));
        // C has its e above; the second chord goes on with what was held, and rests.
        Assert.Equal([(0, 1, 36), (1, 2, 52)],
            score.Tracks[1].Notes.Select(static note => ((int)note.Start, (int)note.Length, (int)note.Pitch)));
    }

    [Theory]
    [InlineData("a speed=3", "x.score(1): speed: unknown word for a score")]
    [InlineData("a loop=4 length=4", "x.score(1): a looping piece needs length=… in beats, after its loop")]
    [InlineData("a\n  b colour=3", "x.score(2): instruments have no \"colour\"")]
    [InlineData("a\n  b partials=1:high", "x.score(2): partials: The input string 'high' was not in a correct format.")]
    [InlineData("a\n  b\n    notes play=\"h4\"", "x.score(3): expected a note, found \"h4\"")]
    [InlineData("a\n  phrases\n    p play=\"c4 p\"\n  b\n    notes play=p", "x.score(5): phrase \"p\" uses itself")]
    [InlineData("a\n  b\n    chords play=\"Cmaj13\"", "x.score(3): unknown chord \"Cmaj13\"")]
    public void MistakesAreToldWithTheirPlace(string text, string expected) =>
        Assert.Equal(expected, Assert.Throws<ContentException>(() => Read(text)).Message);

    [Fact]
    public void ALoopGoesOnAsItBegan()
    {
        var recording = Synth.Play(Read("""
            a tempo=240 length=12 loop=4 room=0.5 ease=0.005
              string wave=pluck release=0.4 room=0.3 echo=0.3
                notes play="c4 e4 g4 c5 e5 g4 c5 g4 e4 g4 c4 c5"
              pipe attack=0.1 breath=0.1 vibrato=0.2
                notes play="r/4 e5/6 g5/2"
            """));
        // At tempo 240 four beats last a second, so the 12 - 4 = 8 looped beats are 2 seconds of
        // 48000 frames.
        Assert.Equal(2 * 48000, recording.LoopEnd - recording.LoopStart);
        Assert.True(recording.Samples.Max(MathF.Abs) is > 0.1f and < 1);
        // What leads to the end is what led to the beginning.
        for (var i = 2; i < 4000; i++)
            Assert.Equal(recording.Samples[2 * recording.LoopStart - i], recording.Samples[2 * recording.LoopEnd - i],
                0.0005f);
    }

    [Fact]
    public void StringsAreInTune()
    {
        var samples = Synth.Play(Read("a room=0\n  b wave=pluck decay=4\n    notes play=\"a5/4\"")).Samples;
        // 880 periods a second: a whole number of them lies in each tenth.
        double same = 0, power = 0;
        // Compares the left channel with itself 9600 samples, or 4800 frames, later, which is 88
        // periods. A string half a percent off would slip by 0.44 of a period and make the sum
        // negative; decay alone only lowers it.
        for (var i = 9600; i < 19200; i += 2)
        {
            same += samples[i] * samples[i + 9600];
            power += samples[i] * samples[i];
        }
        Assert.InRange(same / power, 0.5, 1);
    }

    [Fact]
    public void LoudnessIsTheEars()
    {
        // The standard's own example: a full tone of 997 Hz on one side has -3.01 LUFS.
        Assert.Equal(-3.01f, Loudness.Overall(Tone(997)), 0.05f);
        // The same amplitude at 60 Hz must measure lower, because the weighting takes away low
        // frequencies.
        Assert.InRange(Loudness.Overall(Tone(60)), -7, -4);

        static float[] Tone(float frequency) => [.. Enumerable.Range(0, 2 * 4 * Synth.Rate).Select(i =>
            i % 2 == 0 ? MathF.Sin(MathF.Tau * frequency * (i / 2) / Synth.Rate) : 0)];
    }

    [Fact]
    public void WhatStandsOutFromItsKindIsTold()
    {
        var scores = Score.Read(string.Concat(Enumerable.Range(0, 5).Select(static i =>
            $"s{i} level={(i == 3 ? -10 : -25)}\n  b\n    notes play=\"c4/1\"\n")), "x.score", static node => node);
        var fault = Assert.Throws<ContentException>(() =>
            LoudnessCheck.Run([.. scores.Select(static score => HeardScore.Of(score, Synth.Play(score)))]));
        Assert.Equal("x.score(10): s3 has -10 LUFS, where others of its kind have -25", fault.Message);
    }

    static Score Read(string text) => Assert.Single(Score.Read(text, "x.score", static node => node));
}
