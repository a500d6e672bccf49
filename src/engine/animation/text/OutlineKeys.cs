/*
 * Turns the words of an outline line into typed values. ReadCurves collects timed keys with
 * ReadTime and ReadValue, then hands them to Curve.Through once for each number in a value.
 * ReadValue chooses between truth values, ReadColor and ReadNumbers by how the text begins or
 * reads, and ReadCall takes a name with an optional argument apart. Text that doesn't fit is
 * thrown as a mistake at its word, or at the line when there are no keys.
 */
using System.Globalization;
using Vantrel.Templates;

namespace Vantrel.Animation;

/// <summary>Reads words of the form "time=value".</summary>
static class OutlineKeys
{
    /// <summary>The words from an index on as curves, one for each number of a value.</summary>
    /// <param name="widen">Brings short forms of a value to their full length.</param>
    public static Curve[] ReadCurves(this OutlineLine line, int index, Func<float[], float[]>? widen = null)
    {
        var shape = CurveShape.Linear;
        var keys = new List<(float Time, float[] Value)>();
        foreach (var word in line.Words.Skip(index))
        {
            if (word.Value.Length == 0)
            {
                // A word without a value can only name the shape, and only ahead of the first key,
                // as in "smooth 0=1 2=3".
                if (keys.Count > 0 || !Enum.TryParse(word.Name, true, out shape))
                    throw word.Mistake($"expected time=value, found \"{word.Name}\"");
                continue;
            }
            var time = word.ReadTime();
            var value = word.ReadValue();
            // Widened before the lengths are compared, so short and full forms may be mixed in one
            // line.
            if (widen is not null) value = widen(value);
            // Equal times pass, which lets a value jump at one moment.
            if (keys.Count > 0 && time < keys[^1].Time) throw word.Mistake("expected a later time than the one before");
            if (keys.Count > 0 && value.Length != keys[0].Value.Length)
                throw word.Mistake(
                    $"expected {keys[0].Value.Length} numbers as in the first key, found {value.Length}");
            keys.Add((time, value));
        }
        if (keys.Count == 0) throw line.Mistake("expected at least one time=value");
        // Truth values have nothing in between, so they step whatever shape was named. The last
        // word is a key here, since a word without a value is refused after the first one.
        if (line.Words[^1].Value is "true" or "false") shape = CurveShape.Step;
        var curves = new Curve[keys[0].Value.Length];
        // Curve i takes number i of each key: values 1, 2 at time 0 and 3, 4 at time 1 give one
        // curve from 1 to 3 and one from 2 to 4. The equal lengths checked above keep the index in
        // range.
        for (var i = 0; i < curves.Length; i++)
            curves[i] = Curve.Through(shape, keys.Select(key => (key.Time, key.Value[i])).ToArray());
        return curves;
    }

    public static float ReadTime(this TemplateWord word) => word.ReadSeconds(word.Name);

    /// <summary>
    /// The text is passed separately from the word, so that a part of a word can be read while the
    /// mistake still points at the whole. NaN is refused too, as it fails the comparison with 0.
    /// </summary>
    public static float ReadSeconds(this TemplateWord word, string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out var number) && number >= 0
            ? number
            : throw word.Mistake($"expected seconds, found \"{text}\"");

    /// <summary>One to four numbers, a colour, or true and false as 1 and 0.</summary>
    public static float[] ReadValue(this TemplateWord word)
    {
        if (word.Value is "true" or "false") return [word.Value == "true" ? 1 : 0];
        // A leading "#" marks a colour, which gives four numbers; the rest must be one to four
        // plain numbers.
        if (!word.Value.StartsWith('#')) return word.ReadNumbers(1, 4);
        var color = word.ReadColor();
        return [color.R, color.G, color.B, color.A];
    }

    public static Color ReadColor(this TemplateWord word) =>
        Color.TryParse(word.Value, out var color)
            ? color
            : throw word.Mistake($"expected a colour, found \"{word.Value}\"");

    public static float[] ReadNumbers(this TemplateWord word, int least, int most)
    {
        try
        {
            return TextValue.Numbers(word.Value, least, most);
        }
        catch (FormatException fault)
        {
            // Thrown again through the word, which adds the place that the parser doesn't know.
            throw word.Mistake(fault.Message);
        }
    }

    /// <summary>"Name" or "Name(argument)".</summary>
    public static (string Name, string? Argument) ReadCall(this TemplateWord word)
    {
        var open = word.Value.IndexOf('(');
        if (word.Value.Length == 0 || (open >= 0 && !word.Value.EndsWith(')')))
            throw word.Mistake(
                $"expected time=Name or time=Name(argument), found \"{word.Name}{(word.Value.Length > 0 ? "=" : "")}{word.Value}\"");
        // For "Play(door)" the bracket is at 4, so the name is "Play" and the argument "door",
        // without the closing bracket. A plain "Play" has a null argument.
        return open < 0 ? (word.Value, null) : (word.Value[..open], TextValue.Unquote(word.Value[(open + 1)..^1]));
    }
}
