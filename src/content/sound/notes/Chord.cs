namespace Vantrel.Content.Sound;

/// <summary>A chord by its name: "D", "F#m7", "Asus4", "G:b" with another bass.</summary>
readonly struct Chord(int root, int bass, int[] kind)
{
    static readonly Dictionary<string, int[]> kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["6"] = [0, 4, 7, 9],
        ["m6"] = [0, 3, 7, 9],
        ["sus2"] = [0, 2, 7],
        ["sus4"] = [0, 5, 7],
        ["add9"] = [0, 2, 4, 7],
        ["madd9"] = [0, 2, 3, 7],
        ["dim"] = [0, 3, 6],
        ["5"] = [0, 7],
    };

    public int ToneCount => kind.Length;

    public static Chord Read(string name)
    {
        var parts = name.Split(':');
        var (root, length) = Pitch.ReadStep(parts[0]);
        if (!kinds.TryGetValue(parts[0][length..], out var kind))
            throw new FormatException($"unknown chord \"{name}\"");
        return new Chord(root, parts.Length > 1 ? Pitch.ReadStep(parts[1]).Step : root, kind);
    }

    /// <summary>
    /// 0 is the bass, in the octave below the lowest pitch; then the tones from there up, whatever the chord.
    /// </summary>
    public float Tone(int index, int lowest)
    {
        if (index == 0) return Above(lowest - 12, bass);
        var (octave, tone) = Math.DivRem(index - 1, kind.Length);
        Span<int> tones = stackalloc int[kind.Length];
        for (var i = 0; i < tones.Length; i++) tones[i] = Above(lowest, root + kind[i]);
        tones.Sort();
        return tones[tone] + 12 * octave;
    }

    static int Above(int lowest, int step) => lowest + ((step - lowest) % 12 + 12) % 12;
}
