/*
 * Plays clips through the software mixer and examines the samples that come out. The constructor
 * hooks SoundMixer.Listener, which collects one channel in heard; each Step of 1/60 second adds
 * 800 samples at 48000 per second. Tests start a source, step far enough and compare heard by
 * index, so a test that steps before it plays has to clear the list first. Count gives clips whose
 * samples tell their own position, Constant gives a flat level that shows gains and edges.
 */
using Vantrel.Audio;

namespace Vantrel.Tests.Audio;

public class SoundTests : EngineTest
{
    readonly List<float> heard = [];
    readonly AudioSource source;

    public SoundTests()
    {
        source = new SceneObject("sound").Add<AudioSource>();
        SoundMixer.Listener = samples =>
        {
            // Samples come interleaved in pairs, so a step of two keeps the first channel and one
            // entry in heard is one frame.
            for (var i = 0; i < samples.Length; i += 2) heard.Add(samples[i]);
        };
    }

    [Fact]
    public void AnIntroAndItsLoopJoinWithoutAGap()
    {
        // The clip counts its frames, so that each sample tells where it comes from.
        const int intro = 10_001, end = 24_007;
        var clip = Count(30_000);
        var second = SceneObject.Copy(source);
        source.Clip = second.Clip = clip;
        var start = SoundMixer.Now;
        var next = start + (double)intro / SoundMixer.Rate;
        source.PlayAt(start);
        source.SetEnd(next);
        // The copy takes the first loop because source is still busy with the intro; from then on
        // the two take turns.
        AudioSource[] players = [second, source];
        for (var turn = 0; turn < 4; turn++)
        {
            players[turn & 1].PlayAt(next);
            players[turn & 1].Time = (float)intro / SoundMixer.Rate;
            next += (double)(end - intro) / SoundMixer.Rate;
            players[turn & 1].SetEnd(next);
            while (SoundMixer.Now < next - 0.1) Step();
        }
        for (var i = 0; i < 60_000; i++)
            Assert.Equal(i < end ? i : intro + (i - intro) % (end - intro), (int)MathF.Round(heard[i] * 32768));
    }

    [Fact]
    public void ALoopInsideAClipHasNoGap()
    {
        const int intro = 10_001, end = 24_007;
        source.Clip = Count(30_000);
        source.Loops = true;
        // The bounds pass through float seconds and still have to land on the exact frames.
        source.Loop = (intro / (float)SoundMixer.Rate, end / (float)SoundMixer.Rate);
        source.Play();
        // 80 steps give 64,000 samples, enough for the 60,000 compared.
        Step(80);
        for (var i = 0; i < 60_000; i++)
            Assert.Equal(i < end ? i : intro + (i - intro) % (end - intro), (int)MathF.Round(heard[i] * 32768));
    }

    [Fact]
    public void TooLoudASumIsNotCutOff()
    {
        foreach (var level in new[] { 0.4f, 0.4f, 0.4f })
        {
            var other = SceneObject.Copy(source);
            other.Clip = Constant(level, 4800);
            other.Play();
        }
        Step();
        // Three times 0.4 would be 1.2; the mixer has to bring the sum below 1 while keeping it
        // loud.
        Assert.InRange(heard[^1], 0.95f, 0.999f);
    }

    [Fact]
    public void StartsAndEndsAreExactToTheSample()
    {
        source.Clip = Constant(0.5f, 48000);
        source.PlayAt(0.1);
        source.SetEnd(0.15);
        // A source that waits for its start time already counts as playing.
        Assert.True(source.IsPlaying);
        Step(12);
        Assert.False(source.IsPlaying);
        // At 48000 per second, 0.1 is frame 4800 and 0.15 is frame 7200, which is the first silent
        // one.
        Assert.Equal((4800, 7199), (heard.FindIndex(Sounds), heard.FindLastIndex(Sounds)));
        Assert.Equal(0, source.Time);

        // The end set above mustn't carry over: the clip lasts a second and should still play
        // after these 0.2 seconds.
        source.Play();
        Step(12);
        Assert.True(source.IsPlaying);
        Assert.Equal(0.2f, source.Time, 0.001f);
    }

    [Fact]
    public void PitchStretchesAndLoopsGoOn()
    {
        source.Clip = Count(4800);
        source.Pitch = 2;
        source.Play();
        Step(2);
        Assert.Equal(200, heard[100] * 32768, 0.01f);
        Assert.Equal(1600 * 2 / 48000f, source.Time, 0.001f);
        // Two steps used up 3200 of the 4800 frames at double speed, so the third reaches the end
        // exactly.
        Step();
        Assert.False(source.IsPlaying);

        heard.Clear();
        source.Pitch = 0.5f;
        source.Loops = true;
        source.Play();
        Step(18);
        Assert.True(source.IsPlaying);
        // At half speed one round takes 9600 samples. 101 samples into the second round is clip
        // position 50.5, halfway between two samples, so this checks the interpolation across a
        // loop too.
        Assert.Equal(50.5f, heard[9600 + 101] * 32768, 0.01f);
    }

    [Fact]
    public void APauseHoldsThePlaceAndNoChangeClicks()
    {
        source.Clip = Constant(0.5f, 96000);
        source.Play();
        Step(3);
        source.Pause();
        var place = source.Time;
        Step(3);
        Assert.False(source.IsPlaying);
        Assert.Equal(place, source.Time);
        Assert.Equal(0, heard[^1]);
        source.Unpause();
        Step(3);
        Assert.True(source.IsPlaying);
        Assert.Equal(0.5f, heard[^1]);
        source.Volume = 0.1f;
        Step();
        source.Stop();
        Step();
        Assert.Equal(0, heard[^1]);
        // A jump from 0.5 to silence must be spread over at least 50 samples. The very first
        // sample has no predecessor and isn't checked.
        for (var i = 1; i < heard.Count; i++) Assert.InRange(heard[i] - heard[i - 1], -0.01f, 0.01f);
    }

    [Fact]
    public void SwitchingTheObjectOffEndsTheSound()
    {
        source.Clip = Constant(0.5f, 96000);
        source.Play();
        source.Owner.Active = false;
        Assert.False(source.IsPlaying);
        source.Play();
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void GroupsShareVolumeAndReverb()
    {
        var mixer = (AudioMixer)LoadMixer();
        Assert.True(mixer.Set("SeVolume", -20) && mixer.Set("MasterVolume", -20));
        Assert.False(mixer.Set("NoVolume", 0) || mixer.TryGet("NoVolume", out _));
        source.Clip = Constant(0.5f, 2400);
        source.Group = mixer.FindGroup("Se");
        heard.Clear();
        source.Play();
        Step(6);
        // Volumes are in decibels and add up along the parents: -40 in all is a factor of 0.01,
        // and 0.5 becomes 0.005.
        Assert.Equal(0.005f, heard[2000], 0.0001f);
        Assert.Equal(0, heard[2400]);

        Assert.True(mixer.Set("SeVolume", 0) && mixer.Set("MasterVolume", 0));
        Assert.True(mixer.Set("Se.SFX.Room", -1000) && mixer.Set("Se.SFX.DecayTime", 1)
            && mixer.Set("Se.SFX.Reverb", 0));
        Assert.True(mixer.TryGet("Se.SFX.HFReference", out var reference) && reference == 5000);
        heard.Clear();
        source.Play();
        Step(180);
        // The clip ends after 2400 samples, so both windows hold only reverb. About two seconds
        // lie between them, in which it must get at least 500 times fainter, some 54 decibels.
        Assert.InRange(Loudness(4800, 9600), 0.001f, 0.2f);
        Assert.InRange(Loudness(100_000, 105_000), 0, Loudness(4800, 9600) / 500);
    }

    [Theory]
    [InlineData(SoundEncoding.Plain, 0)]
    [InlineData(SoundEncoding.Compact, 0.01f)]
    public void SoundsSurviveTheirFile(SoundEncoding encoding, float error)
    {
        var samples = new short[2 * 5000];
        // The integer division gives both channels of a frame the same time; i & 1 then sets the
        // second one radian ahead, so that swapped channels would be noticed.
        for (var i = 0; i < samples.Length; i++) samples[i] = (short)(20000 * Math.Sin((i & 1) + i / 2 * 0.05));
        var file = SoundFile.Write(samples, 2, 48000, encoding, streamed: true, loop: (100, 4000));
        var clip = SoundFile.Read(file);
        Assert.True(clip is { Channels: 2, Frames: 5000, Rate: 48000, IsStreamed: true, Loop: (100, 4000) });
        source.Clip = clip;
        source.Play();
        Step(7);
        double sum = 0;
        for (var i = 0; i < 5000; i++) sum += Math.Pow(heard[i] - samples[2 * i] / 32768f, 2);
        // The root mean square of the difference: zero for Plain, which must be exact, while
        // Compact may lose a little.
        Assert.InRange(Math.Sqrt(sum / 5000), 0, error);
        Assert.Throws<InvalidDataException>(() => SoundFile.Read(file[..^1000]));
    }

    [Fact]
    public void SoundsPlayFromTheFileOfAClosedArchive()
    {
        var writer = new ArchiveWriter();
        // Puts other bytes ahead of the sound, so that reading from the start of the archive's
        // content would go wrong.
        writer.Add("before", "text", [1, 2, 3]);
        var samples = Enumerable.Range(0, 90_000).Select(static i => (short)(i % 15_000)).ToArray();
        writer.Add("music", "sound", SoundFile.Write(samples, 1, SoundMixer.Rate, SoundEncoding.Plain, true));
        var file = new MemoryStream();
        writer.Write(file);
        var opening = Archives.OpenAsync("test", () => file);
        Step();
        var music = opening.Archive!.Get<AudioClip>("music");
        opening.Close(withAssets: false);

        var second = new SceneObject("second").Add<AudioSource>();
        source.Clip = music;
        second.Clip = music;
        source.Play();
        second.Play();
        // Frame 48,000 holds 3000 and the start holds 0, so the two sources need different parts
        // of the same streamed clip at once.
        second.Time = 1;
        heard.Clear();
        Step(7);
        for (var i = 0; i < 5000; i++) Assert.Equal((samples[i] + samples[48_000 + i]) / 32768f, heard[i], 1e-4f);
    }

    [Fact]
    public void WaveFilesAreRead()
    {
        // A stereo file of 24 bits with a chunk of odd length in between, which is followed by a
        // padding byte. The sizes of zero in the header mustn't matter.
        byte[] wave = [.. "RIFF\0\0\0\0WAVEfmt "u8, 16, 0, 0, 0, 1, 0, 2, 0, 0x80, 0xBB, 0, 0, 0, 0, 0, 0, 6, 0, 24, 0,
            .. "LIST"u8, 1, 0, 0, 0, 9, 0, .. "data"u8, 6, 0, 0, 0, 99, 1, 2, 99, 0xFE, 0xFF];
        var (samples, channels, rate) = WaveFile.Read(wave);
        Assert.Equal((2, 48000), (channels, rate));
        // The lowest of the three bytes, 99, is dropped: 99, 1, 2 gives 0x0201 and 99, 0xFE, 0xFF
        // gives -2.
        Assert.Equal([0x0201, -2], samples);
        Assert.Throws<InvalidDataException>(() => WaveFile.Read(wave.AsSpan(0, 40)));
    }

    static DataAsset LoadMixer()
    {
        var writer = new ArchiveWriter();
        writer.Add("mixer", "data", """
            { "asset": "AudioMixer", "groups": [{ "Name": "Master" }, { "Name": "Se", "Parent": "Master", "Reverb": true }] }
            """u8.ToArray());
        var file = new MemoryStream();
        writer.Write(file);
        var opening = Archives.OpenAsync("test", () => file);
        Step();
        return opening.Archive!.Get<AudioMixer>("mixer")!;
    }

    /// <summary>
    /// Frame i holds the value i, which comes out of the mixer as i / 32768. Keep frames within
    /// 32,768, since the cast to short wraps beyond that.
    /// </summary>
    static AudioClip Count(int frames) =>
        new(Enumerable.Range(0, frames).Select(static i => (short)i).ToArray(), 1, SoundMixer.Rate);

    /// <summary>
    /// The value must stay below 1, which would no longer fit a short.
    /// </summary>
    static AudioClip Constant(float value, int frames) =>
        new(Enumerable.Repeat((short)(value * 32768), frames).ToArray(), 1, SoundMixer.Rate);

    static bool Sounds(float sample) => sample != 0;

    /// <summary>
    /// The root mean square of heard from one index up to, but not including, the other.
    /// </summary>
    float Loudness(int from, int to) => MathF.Sqrt(heard.Take(new Range(from, to)).Average(static s => s * s));
}
