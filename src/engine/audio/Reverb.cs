/*
 * Adds a room's echo to stereo samples in place. Process lets Prepare turn changed settings into
 * gains and delays, then sends each frame, as one mono sample, through Colour into a delay line.
 * Reflect reads that line at a few early moments; the tail is read from it at its own delay and
 * goes through Smear and Ring. The lines carry sound from call to call, so the caller must go on
 * with silent samples while IsRinging holds, or the tail is cut off.
 */
using System.Runtime.Intrinsics;

namespace Vantrel.Audio;

/// <summary>
/// A room around a group: some early reflections, then eight delay lines that feed each other until the sound has died.
/// </summary>
sealed class Reverb
{
    const float Nothing = -10000;

    /// <summary>
    /// No two lengths share a factor, so the lines' repeats seldom coincide. Ring counts on exactly
    /// eight.
    /// </summary>
    static readonly int[] lineLengths = [1123, 1361, 1559, 1823, 2081, 2339, 2621, 2897];
    static readonly int[] reflectionTimes = [0, 347, 613, 881, 1201, 1567];
    static readonly int[] smearTimes = [142, 379];

    /// <summary>
    /// Indexed by ReverbSetting, so the order must match. Room starts at Nothing, so a new reverb
    /// passes sound unchanged.
    /// </summary>
    readonly float[] settings = [0, Nothing, Nothing, 0, 1, 1, -2602, 0, 200, 0.011f, 5000, 250, 0, 0];
    readonly DelayLine before = new(SoundMixer.Rate / 2);
    readonly DelayLine[] smears = Array.ConvertAll(smearTimes, static time => new DelayLine(time));
    readonly DelayLine[] lines = Array.ConvertAll(lineLengths, static length => new DelayLine(length));
    /// <summary>A number for each line: all are worked out at once.</summary>
    Vector256<float> lineGains, lineDamps, lineStates;
    float dry, early, late, smear, lowState, highState, lowShare, highShare, lowGain, highGain;
    int reflectDelay, reverbDelay, ringing;
    volatile bool isChanged = true;

    public float this[ReverbSetting setting]
    {
        get => settings[(int)setting];
        set
        {
            settings[(int)setting] = value;
            // Set after the value, while Prepare clears it before reading, so a change made
            // meanwhile is taken up on the next call.
            isChanged = true;
        }
    }

    /// <summary>Something of what went in may still be heard.</summary>
    public bool IsRinging => ringing > 0;

    public void Process(Span<float> samples)
    {
        if (isChanged) Prepare();
        if (early == 0 && late == 0)
        {
            if (dry != 1)
                foreach (ref var sample in samples) sample *= dry;
            return;
        }
        ringing -= samples.Length / 2;
        // The tail falls 60 dB in each decay time, so after two it is some 120 dB down. Any sound
        // starts the count anew.
        if (samples.ContainsAnyExcept(0f)) ringing = (int)(2 * this[ReverbSetting.DecayTime] * SoundMixer.Rate);
        for (var i = 0; i < samples.Length; i += 2)
        {
            var input = Colour((samples[i] + samples[i + 1]) * 0.5f);
            before.Write(input);
            var (left, right) = Reflect();
            var (tailLeft, tailRight) = Ring(Smear(before.Read(reverbDelay)));
            samples[i] = samples[i] * dry + left * early + tailLeft * late;
            samples[i + 1] = samples[i + 1] * dry + right * early + tailRight * late;
        }
    }

    /// <summary>Weakens the highs and lows that the room swallows.</summary>
    float Colour(float input)
    {
        // Each state follows the input slowly and so keeps its lows; the input less highState is
        // the highs. Gains of 1 change nothing.
        highState += highShare * (input - highState);
        lowState += lowShare * (input - lowState);
        return input + (highGain - 1) * (input - highState) + (lowGain - 1) * lowState;
    }

    (float Left, float Right) Reflect()
    {
        float left = 0, right = 0;
        for (var i = 0; i < reflectionTimes.Length; i += 2)
        {
            left += before.Read(reflectDelay + reflectionTimes[i]);
            right += before.Read(reflectDelay + reflectionTimes[i + 1]);
        }
        return (left, right);
    }

    float Smear(float input)
    {
        foreach (var line in smears)
        {
            // Must be read before Write replaces it. Feeding back and forward by the same share
            // spreads a click in time but keeps the strength of each frequency.
            var delayed = line.Oldest;
            var fed = input - smear * delayed;
            line.Write(fed);
            input = delayed + smear * fed;
        }
        return input;
    }

    (float Left, float Right) Ring(float input)
    {
        var own = lines;
        var ends = lineGains * Vector256.Create(own[0].Oldest, own[1].Oldest, own[2].Oldest, own[3].Oldest,
            own[4].Oldest, own[5].Oldest, own[6].Oldest, own[7].Oldest);
        var states = lineStates = ends + lineDamps * (lineStates - ends);
        // Every other line is heard on the right.
        var first = states.GetLower();
        var second = states.GetUpper();
        var sides = first + SecondPair(first) + second + SecondPair(second);
        var left = sides[0];
        var right = sides[1];
        // Each line gets what it gave, less its share of all: nothing is lost or won on the way.
        var fed = Vector256.Create(input) + states - Vector256.Create((left + right) * 2 / own.Length);
        for (var i = 0; i < own.Length; i++) own[i].Write(fed[i]);
        return (left, right);
    }

    static Vector128<float> SecondPair(Vector128<float> four) => Vector128.Shuffle(four, Vector128.Create(2, 3, 2, 3));

    void Prepare()
    {
        isChanged = false;
        var room = Gain(this[ReverbSetting.Room]);
        dry = Gain(this[ReverbSetting.DryLevel]);
        // Divided by the three reflections a side, as the tail below is by its four lines a side.
        early = room * Gain(this[ReverbSetting.Reflections]) / 3;
        late = room * Gain(this[ReverbSetting.Reverb]) / 4;
        highGain = Gain(this[ReverbSetting.RoomHF]);
        lowGain = Gain(this[ReverbSetting.RoomLF]);
        highShare = Share(this[ReverbSetting.HFReference]);
        lowShare = Share(this[ReverbSetting.LFReference]);
        reflectDelay = Delay(this[ReverbSetting.ReflectDelay]);
        reverbDelay = Delay(this[ReverbSetting.ReflectDelay] + this[ReverbSetting.ReverbDelay]);
        // Both are per cent: 100 and 50 give 0.35. The limit of 0.7 keeps the feedback in Smear
        // below 1, so it dies away.
        smear = 0.7f * Math.Clamp(this[ReverbSetting.Diffusion] * this[ReverbSetting.Density] / 10000, 0, 1);

        var decay = Math.Clamp(this[ReverbSetting.DecayTime], 0.1f, 20);
        var highDecay = decay * Math.Clamp(this[ReverbSetting.DecayHFRatio], 0.1f, 2);
        for (var i = 0; i < lines.Length; i++)
        {
            // A line as long as a tenth of the decay time gets 10^-0.3, about 0.5, for each pass.
            var gain = GainAfter(lineLengths[i], decay);
            lineGains = lineGains.WithElement(i, gain);
            // A ratio of 1 or more gives 0, no damping; a lower one lets the highs fade faster.
            lineDamps = lineDamps.WithElement(i,
                Math.Clamp(1 - GainAfter(lineLengths[i], highDecay) / gain, 0, 0.9f));
        }
    }

    /// <summary>A sound has died when it is down by 60 dB.</summary>
    static float GainAfter(int frames, float decay) => MathF.Pow(10, -3f * frames / (decay * SoundMixer.Rate));

    /// <summary>
    /// A level of -2000 gives 0.1. At Nothing the result is exactly 0, which Process tests to skip
    /// the room.
    /// </summary>
    static float Gain(float level) => level <= Nothing ? 0 : MathF.Pow(10, level / 2000);

    static float Share(float frequency) => 1 - MathF.Exp(-2 * MathF.PI * frequency / SoundMixer.Rate);

    /// <summary>
    /// DelayLine.Read takes 1 as the newest sample, while 0 would give the oldest. The limit of 0.4
    /// leaves a tenth of a second of the line for reflectionTimes.
    /// </summary>
    static int Delay(float seconds) => 1 + (int)(Math.Clamp(seconds, 0, 0.4f) * SoundMixer.Rate);
}

/// <summary>
/// Levels in hundredths of a decibel, times in seconds, references in hertz, the last two in per cent.
/// </summary>
enum ReverbSetting
{
    DryLevel, Room, RoomHF, RoomLF, DecayTime, DecayHFRatio, Reflections, ReflectDelay, Reverb, ReverbDelay,
    HFReference, LFReference, Diffusion, Density,
}
