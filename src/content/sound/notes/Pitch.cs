namespace Vantrel.Content.Sound;

/// <summary>Names of pitches: "c4" is the middle C, "f#3", "bb4".</summary>
static class Pitch
{
    const string Steps = "c d ef g a b"; // a place for each half tone

    public static float Read(string name)
    {
        var (step, length) = ReadStep(name);
        return int.TryParse(name.AsSpan(length), out var octave) ? 12 * (octave + 1) + step
            : throw new FormatException($"expected a note such as c4, f#3 or bb4, found \"{name}\"");
    }

    /// <summary>The half tone above C, and how many signs tell it.</summary>
    public static (int Step, int Length) ReadStep(string name)
    {
        var step = name.Length > 0 && name[0] != ' ' ? Steps.IndexOf(char.ToLowerInvariant(name[0])) : -1;
        if (step < 0) throw new FormatException($"expected a note, found \"{name}\"");
        return name.Length == 1 ? (step, 1) : name[1] switch
        {
            '#' => (step + 1, 2),
            'b' => (step - 1, 2),
            _ => (step, 1),
        };
    }
}
