namespace Vantrel.Audio;

/// <summary>
/// Mixes all that plays into one stereo signal and counts its frames: that count is the clock which sounds are
/// scheduled by. The device asks for samples from a thread of its own.
/// </summary>
public static class SoundMixer
{
    /// <summary>Frames in a second.</summary>
    public const int Rate = 48000;

    internal const int ChunkFrames = 256;

    /// <summary>Seconds that are made up for without a device. A longer absence is let go.</summary>
    const int LongestGap = 10;


    internal static readonly Lock Gate = new();

    static readonly List<Playback> playing = [];
    static readonly Stack<Playback> spares = new();
    static readonly List<AudioMixer> mixers = [];
    static readonly float[] unheard = new float[ChunkFrames * 2];
    static long mixed;
    static double owed, lastReal;

    /// <summary>Seconds of sound since the start, up to the next sample to be mixed.</summary>
    public static double Now => (double)Interlocked.Read(ref mixed) / Rate;

    /// <summary>Set while a device asks for the samples; otherwise the frames keep the clock going.</summary>
    public static bool HasDevice { get; set; }

    /// <summary>All sounds and the clock stand.</summary>
    public static bool IsPaused { get; set; }

    /// <summary>Hears what is mixed without a device: left and right samples.</summary>
    public static Action<ReadOnlySpan<float>>? Listener { get; set; }

    internal static long ToFrame(double seconds) => (long)Math.Round(seconds * Rate);

    /// <summary>Fills the target with the next left and right samples.</summary>
    public static void Mix(Span<float> target)
    {
        if (IsPaused)
        {
            target.Clear();
            return;
        }
        lock (Gate)
            for (; target.Length > 0; target = target[Math.Min(target.Length, ChunkFrames * 2)..])
                MixChunk(target[..Math.Min(target.Length, ChunkFrames * 2)]);
    }

    static void MixChunk(Span<float> target)
    {
        target.Clear();
        foreach (var sound in playing)
            sound.Mix(sound.Group is { } group ? group.Use()[..target.Length] : target, mixed);
        RemoveFinished();
        foreach (var mixer in mixers)
            for (var i = mixer.Groups.Count - 1; i >= 0; i--) mixer.Groups[i].Flush(target);
        foreach (ref var sample in target) sample = SoftLimit.Apply(sample);
        Interlocked.Add(ref mixed, target.Length / 2);
    }

    static void RemoveFinished()
    {
        for (var i = playing.Count - 1; i >= 0; i--)
        {
            var sound = playing[i];
            if (!sound.IsOver) continue;
            playing.RemoveAt(i);
            if (sound.IsReleased) spares.Push(sound);
        }
    }

    internal static Playback TakeSpare()
    {
        if (!spares.TryPop(out var spare)) return new Playback();
        spare.IsReleased = false;
        return spare;
    }

    /// <summary>Once a frame.</summary>
    internal static void Step()
    {
        owed = Math.Min(owed + (Time.Real - lastReal) * Rate, LongestGap * Rate);
        lastReal = Time.Real;
        if (HasDevice) owed = 0;
        while (owed >= 1)
        {
            var samples = unheard.AsSpan(0, (int)Math.Min(owed, ChunkFrames) * 2);
            owed -= samples.Length / 2;
            Mix(samples);
            Listener?.Invoke(samples);
        }
    }

    internal static void Add(Playback sound)
    {
        if (!playing.Contains(sound)) playing.Add(sound);
    }

    internal static void Add(AudioMixer mixer)
    {
        lock (Gate) mixers.Add(mixer);
    }

    internal static void Remove(AudioMixer mixer)
    {
        lock (Gate) mixers.Remove(mixer);
    }

    internal static void Reset()
    {
        lock (Gate)
        {
            playing.Clear();
            mixers.Clear();
            mixed = 0;
        }
        owed = 0;
        lastReal = 0;
        Listener = null;
        IsPaused = false;
    }
}
