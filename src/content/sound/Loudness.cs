namespace Vantrel.Content.Sound;

/// <summary>
/// How loud a recording is to the ear, in LUFS: bass counts for less and treble for more, as in ITU-R BS.1770.
/// </summary>
static class Loudness
{
    /// <summary>In which the ear adds up what it hears.</summary>
    const float WindowSeconds = 0.4f;

    /// <summary>Moments this far below the mean are pauses.</summary>
    const double Gate = 10;

    /// <summary>Of the loudest moment; negative infinity for silence.</summary>
    public static float LoudestMoment(float[] samples) => (float)ToLevel(Moments(samples).Max());

    /// <summary>Of the whole, without its pauses.</summary>
    public static float Overall(float[] samples)
    {
        var moments = Moments(samples);
        var gate = moments.Average() / Math.Pow(10, Gate / 10);
        return (float)ToLevel(moments.Where(moment => moment >= gate).Average());
    }

    static double ToLevel(double power) => -0.691 + 10 * Math.Log10(power);

    /// <summary>The power of windows that overlap by three quarters.</summary>
    static double[] Moments(float[] samples)
    {
        var step = (int)(WindowSeconds / 4 * Synth.Rate) * 2;
        var powers = new double[Math.Max(1, samples.Length / step)];
        for (var side = 0; side < 2; side++)
        {
            var shelf = Biquad.HighShelf;
            var pass = Biquad.HighPass;
            for (var i = side; i < samples.Length; i += 2)
            {
                var heard = pass.Next(shelf.Next(samples[i]));
                powers[Math.Min(i / step, powers.Length - 1)] += heard * heard;
            }
        }
        var moments = new double[Math.Max(1, powers.Length - 3)];
        for (var i = 0; i < moments.Length; i++)
            moments[i] = powers[i..Math.Min(i + 4, powers.Length)].Sum() / (2 * step);
        return moments;
    }

    /// <summary>The filters of the standard, for 48,000 samples a second.</summary>
    struct Biquad(double b0, double b1, double b2, double a1, double a2)
    {
        double x1, x2, y1, y2;

        /// <summary>The head, which is in the way of high tones.</summary>
        public static Biquad HighShelf =>
            new(1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585);

        public static Biquad HighPass => new(1, -2, 1, -1.99004745483398, 0.99007225036621);

        public double Next(double x)
        {
            var y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
            x2 = x1;
            x1 = x;
            y2 = y1;
            y1 = y;
            return y;
        }
    }
}
