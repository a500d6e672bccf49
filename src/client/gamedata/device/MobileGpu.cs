/*
 * Turns the renderer name and version text that the graphics driver reports into a rating from 0
 * to 3 and a yes or no. Rate picks the family by the start of the name, or by "Mali" anywhere in
 * it, lets that family's method compute a raw score and cuts it at Best. A known family with an
 * unreadable model gets 0, and only an unknown family gets −1. IsModern works apart from this: a
 * text of one word is not modern, and an ES version that can't be parsed counts as modern.
 */
namespace Tessary;

/// <summary>Rates the graphics processors of phones by their names.</summary>
public static class MobileGpu
{
    /// <summary>
    /// The family methods may go beyond this, so Rate has to cut: an Adreno 640 scores 5.
    /// </summary>
    const int Best = 3;

    /// <summary>
    /// Lower case, because they are compared with the words that Rate has lowered.
    /// </summary>
    static readonly string[] powerVRSeries = ["g6", "gx6", "ge7", "gt7", "ge8", "gt8", "gt9", "gm9"];

    /// <summary>Power of one core. The first text that the name holds counts.</summary>
    static readonly (string Series, int Power)[] maliSeries =
    [
        ("T6", 17), ("T72", 7), ("T76", 17), ("T7", 7), ("T82", 10), ("T83", 20), ("T86", 12), ("T88", 22), ("T8", 10),
        ("G3", 10), ("G5", 10), ("G71", 20), ("G72", 30), ("G76", 40), ("G7", 20),
    ];

    /// <summary>0 for the weakest to 3; −1 for a name of no known family.</summary>
    public static int Rate(string name)
    {
        var words = name.ToLowerInvariant().Split(' ');
        if (words[0].StartsWith("adreno", StringComparison.Ordinal)) return Math.Min(RateAdreno(words), Best);
        if (words[0].StartsWith("powervr", StringComparison.Ordinal)) return Math.Min(RatePowerVR(words), Best);
        // Looks in the name as it came, since "Mali" and the texts of maliSeries have capitals.
        return name.Contains("Mali", StringComparison.Ordinal) ? Math.Min(RateMali(name, words), Best) : -1;
    }

    /// <summary>Whether the graphics interface is newer than OpenGL ES 3.0.</summary>
    public static bool IsModern(string version) => version.ToLowerInvariant().Split(' ') switch
    {
        [_] => false,
        [var api, "es", var number, ..] when api.StartsWith("opengl", StringComparison.Ordinal) =>
            !float.TryParse(number, CultureInfo.InvariantCulture, out var release) || release > 3,
        _ => true,
    };

    static int RateAdreno(string[] words)
    {
        if (!TryGetModel(words[^1], out var model)) return 0;
        var inSeries = model % 100;
        // Older series need a higher number for the same rating and stop earlier: 330 gives 30 /
        // 40 = 0, 530 gives 30 / 12 = 2, 618 gives 18 / 8 = 2.
        return (model / 100) switch
        {
            < 3 => 0,
            3 => Math.Min(inSeries / 40, 1),
            4 => Math.Min(inSeries / 18, 1),
            5 => Math.Min(inSeries / 12, 2),
            6 => inSeries / 8,
            _ => inSeries / 4,
        };
    }

    static int RatePowerVR(string[] words)
    {
        var rate = 0;
        foreach (var word in words.AsSpan(1))
        {
            if (word.StartsWith("sgx", StringComparison.Ordinal)) break;
            // The last three digits count: "ge8320" gives 320 / 280 = 1. A later matching word
            // replaces the rate.
            if (Array.Exists(powerVRSeries, series => word.StartsWith(series, StringComparison.Ordinal))
                && TryGetModel(word, out var model))
                rate = model / 280;
        }
        return rate;
    }

    static int RateMali(string name, string[] words)
    {
        var cores = 1;
        foreach (var word in words.AsSpan(1))
        {
            // Counts down so that "mp12" is found as 12 before "mp1" can match it.
            for (var count = 20; count > 0; count--)
            {
                if (!word.Contains($"mp{count}", StringComparison.Ordinal)) continue;
                cores = count;
                break;
            }
        }
        var known = Array.Find(maliSeries, entry => name.Contains(entry.Series, StringComparison.Ordinal));
        // "Mali-T880 MP12" gives 22 * 12 / 120 = 2. An unlisted series has power 3 and comes to 0
        // even with 20 cores.
        return (known.Series is null ? 3 : known.Power) * cores / 120;
    }

    /// <summary>The number that a name's last three characters make.</summary>
    static bool TryGetModel(string word, out int model)
    {
        model = 0;
        return word.Length >= 3
            && int.TryParse(word.AsSpan(word.Length - 3), NumberStyles.None, CultureInfo.InvariantCulture, out model);
    }
}
