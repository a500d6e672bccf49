using System.Globalization;

namespace Vantrel.Content.Sound;

/// <summary>
/// One sine of a tone: its pitch relative to the tone's, and the seconds in which it dies by itself, if it does.
/// </summary>
public readonly record struct Partial(float Ratio, float Level, float Decay)
{
    /// <summary>
    /// "1:1:0.8, 3.9:0.3:0.2": ratio, level and decay; sines without a decay last as long as the note.
    /// </summary>
    public static Partial[] ReadAll(string text) => Array.ConvertAll(text.Split(','), static part =>
    {
        var numbers = Array.ConvertAll(part.Split(':'),
            static number => float.Parse(number, CultureInfo.InvariantCulture));
        return new Partial(numbers[0], numbers.Length > 1 ? numbers[1] : 1,
            numbers.Length > 2 ? numbers[2] : float.PositiveInfinity);
    });
}
