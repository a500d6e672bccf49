/*
 * Turns a clip into stereo samples, a chunk at a time. Begin arms it; each Mix then works out
 * which frames of the chunk sound and passes them to Sound, which sets gains and step and leaves
 * the samples to Copy or Stretch. The gains reached so far stay in left and right, so the next
 * chunk ramps on from there. Once IsOver is set, the clip is let go and Begin can arm it again.
 */
namespace Vantrel.Audio;

/// <summary>One sound inside the mixer. Changed and mixed under the mixer's lock.</summary>
sealed class Playback
{
    const int MaxStep = 16;

    /// <summary>
    /// Shared by all playbacks, which the mixer's lock permits. Sized for the largest step and two
    /// channels, with a few frames to spare for blending.
    /// </summary>
    static readonly float[] scratch = new float[(SoundMixer.ChunkFrames * MaxStep + 4) * 2];

    readonly ClipReader reader = new();
    LoopRegion region;
    float left, right;

    public MixerGroup? Group;
    public float Volume = 1, Pitch = 1, Pan;
    public bool Loops, IsPaused;

    /// <summary>In frames of the clip.</summary>
    public double Position;

    /// <summary>On the mixer's clock; the end belongs to what follows.</summary>
    public long Start, End = long.MaxValue;

    /// <summary>Fades out within the next chunk, then leaves the mixer.</summary>
    public bool IsReleased;

    public bool IsOver { get; private set; } = true;

    /// <summary>False until its first sample is heard.</summary>
    public bool HasBegun { get; private set; }

    /// <param name="resumes">It was paused in the middle, and rises out of silence.</param>
    public void Begin(AudioClip clip, LoopRegion loop, double position, long start, bool resumes)
    {
        reader.Clip = clip;
        region = loop;
        Position = position;
        Start = start;
        // An end that isn't after this start would silence the sound at once; a later one still
        // counts.
        if (End <= start) End = long.MaxValue;
        // When resumed, the gains ramp up from where FadeOut left them instead of jumping to their
        // targets.
        HasBegun = resumes;
        IsPaused = false;
        IsOver = false;
    }

    /// <summary>Adds what sounds from this moment of the clock on to left and right samples.</summary>
    public void Mix(Span<float> target, long now)
    {
        if (IsPaused || IsReleased) FadeOut(target);
        else
        {
            var count = target.Length / 2;
            // With Start 100 frames ahead, the first 100 frames of the chunk stay untouched.
            var from = (int)Math.Clamp(Start - now, 0, count);
            var to = (int)Math.Clamp(End - now, 0, count);
            if (from < to) Sound(target[(2 * from)..(2 * to)], Volume);
            IsOver |= End <= now + count;
        }
        if (IsOver)
        {
            reader.Clip = null;
            End = long.MaxValue;
        }
    }

    /// <summary>A cut would click. What was heard while fading comes again after a pause.</summary>
    void FadeOut(Span<float> target)
    {
        if (HasBegun && (left != 0 || right != 0))
        {
            var position = Position;
            Sound(target, 0);
            Position = position;
        }
        IsOver |= IsReleased;
    }

    void Sound(Span<float> target, float volume)
    {
        // Pan weakens just the far side: 0.5 gives half on the left and all on the right.
        var toLeft = volume * Math.Min(1, 1 - Pan);
        var toRight = volume * Math.Min(1, 1 + Pan);
        if (!HasBegun)
        {
            // A fresh sound starts at its target gains, so its attack isn't softened by a ramp.
            left = toLeft;
            right = toRight;
        }
        HasBegun = true;

        var clip = reader.Clip!;
        var step = Math.Min((double)Pitch * clip.Rate / SoundMixer.Rate, MaxStep);
        // A pitch of 0 or less holds the position, so the sound doesn't reach its end by itself.
        if (step <= 0) return;
        var count = target.Length / 2;
        // With 100 frames left and a step of 1.5, 67 are written; the position then passes the end
        // and the sound is over.
        if (!Loops) count = (int)Math.Min(count, Math.Ceiling((clip.Frames - Position) / step));
        if (count > 0)
        {
            var gain = new GainRamp(left, right, toLeft, toRight, count);
            if (step == 1 && Position == Math.Floor(Position)) Copy(target[..(2 * count)], gain);
            else Stretch(target[..(2 * count)], step, gain);
        }
        left = toLeft;
        right = toRight;
        Position += count * step;
        if (Loops) Position = region.Wrap(Position);
        else if (Position >= clip.Frames) IsOver = true;
    }

    void Copy(Span<float> target, GainRamp gain)
    {
        var channels = reader.Clip!.Channels;
        var source = scratch.AsSpan(0, target.Length / 2 * channels);
        reader.Read((long)Position, source, Loops ? region : null);
        for (int i = 0, at = 0; i < target.Length; i += 2, at += channels)
        {
            target[i] += source[at] * gain.Left;
            target[i + 1] += source[at + channels - 1] * gain.Right;
            gain.Advance();
        }
    }

    void Stretch(Span<float> target, double step, GainRamp gain)
    {
        var channels = reader.Clip!.Channels;
        var first = (long)Position;
        var at = Position - first;
        // Each output frame blends two source frames, hence the 2: from 0.25, four frames at a
        // step of 1.5 reach 4.75 and need source frames 0 to 5.
        var needed = (int)(at + (target.Length / 2 - 1) * step) + 2;
        var source = scratch.AsSpan(0, needed * channels);
        reader.Read(first, source, Loops ? region : null);
        for (var i = 0; i < target.Length; i += 2)
        {
            var frame = (int)at;
            var share = (float)(at - frame);
            var l = source[frame * channels];
            var r = source[frame * channels + channels - 1];
            target[i] += (l + (source[(frame + 1) * channels] - l) * share) * gain.Left;
            target[i + 1] += (r + (source[(frame + 1) * channels + channels - 1] - r) * share) * gain.Right;
            gain.Advance();
            at += step;
        }
    }
}
