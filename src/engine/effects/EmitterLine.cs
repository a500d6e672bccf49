/*
 * Turns one emitter line and the lines below it into an EmitterData. Read first checks the words
 * after the name and files them in a dictionary; the helpers then look each setting up there and
 * give a default where it is absent. Size and colour come from the lines below instead, through
 * Curves. The sprite is the one setting that must be given.
 */
using Vantrel.Animation;
using Vantrel.Templates;

namespace Vantrel.Effects;

/// <summary>Reads one emitter.</summary>
sealed class EmitterLine(OutlineLine line)
{
    static readonly string[] numbers =
    [
        "on", "off", "from", "until", "burst", "rate", "life", "speed", "direction", "spread", "drag", "pull", "at",
        "area", "turn", "spin",
    ];
    static readonly string[] switches = ["glow", "aligned", "stays"];

    /// <summary>
    /// Filled by Read before a helper looks into it. An instance serves one Read: a second would
    /// meet its own words as duplicates.
    /// </summary>
    readonly Dictionary<string, TemplateWord> words = [];

    public EmitterData Read()
    {
        foreach (var word in line.Words.Skip(2))
        {
            // Having a value decides which list counts: "rate=5" and "glow" pass, a bare "rate" or
            // "glow=1" is refused.
            if (word.Name != "sprite" && Array.IndexOf(word.Value.Length > 0 ? numbers : switches, word.Name) < 0)
                throw word.Mistake($"expected sprite, {string.Join(", ", numbers)}, each with \"=\", "
                    + $"or {string.Join(", ", switches)}, found \"{word.Name}\"");
            if (!words.TryAdd(word.Name, word)) throw word.Mistake($"a second \"{word.Name}\"");
        }
        // Read ahead because the default of Until hangs on both: endless with a rate, otherwise
        // equal to From. With burst=20 and from=0.5 the emitter gives its burst at 0.5 seconds and
        // stops in the same step.
        var rate = Number("rate", 0);
        var from = Number("from", 0);
        return new EmitterData
        {
            Name = line.Name,
            SpriteName = words.TryGetValue("sprite", out var sprite)
                ? TextValue.Unquote(sprite.Value)
                : throw line.Mistake("expected sprite=name"),
            Glows = words.ContainsKey("glow"),
            Aligned = words.ContainsKey("aligned"),
            Stays = words.ContainsKey("stays"),
            On = words.TryGetValue("on", out var on) ? EffectReader.ReadNumber(on, on.Value) : 0,
            Off = ReadMask(),
            From = from,
            Until = Number("until", rate > 0 ? float.PositiveInfinity : from),
            Burst = (int)Number("burst", 0),
            Rate = rate,
            Life = Range("life", 1),
            Speed = Range("speed", 0),
            Direction = Number("direction", 90),
            Spread = Number("spread", 360),
            Drag = Number("drag", 0),
            Pull = Pair("pull"),
            Offset = Pair("at"),
            Area = Pair("area"),
            Turn = Range("turn", 0),
            Spin = Range("spin", 0),
            Size = Curves("size", 1) is [var size] ? size : Curve.Constant(1),
            Color = Curves("color", 4),
        };
    }

    float Number(string name, float missing) =>
        words.TryGetValue(name, out var word) ? word.ReadNumbers(1, 1)[0] : missing;

    Vector2 Pair(string name) =>
        words.TryGetValue(name, out var word) ? new Vector2(word.ReadNumbers(2, 2)) : Vector2.Zero;

    /// <summary>
    /// A single number serves as both ends, since ends[^1] is then ends[0], and Pick returns it
    /// without a draw.
    /// </summary>
    FloatRange Range(string name, float missing)
    {
        if (!words.TryGetValue(name, out var word)) return new FloatRange(missing, missing);
        var ends = word.ReadNumbers(1, 2);
        return new FloatRange(ends[0], ends[^1]);
    }

    uint ReadMask()
    {
        if (!words.TryGetValue("off", out var word)) return 0;
        var mask = 0u;
        // Subtraction binds tighter than the shift, so "2,7" sets bits 1 and 6, which makes 66. An
        // empty part, as in "2,", is refused by ReadNumber.
        foreach (var part in word.Value.Split(',')) mask |= 1u << EffectReader.ReadNumber(word, part) - 1;
        return mask;
    }

    /// <summary>
    /// Empty when no such line is below: Read then takes a constant size of 1, and Emitter draws in
    /// white.
    /// </summary>
    Curve[] Curves(string name, int parts)
    {
        if (line.Lines.Find(below => below.Head == name) is not { } found) return [];
        var curves = found.ReadCurves(1);
        return curves.Length == parts
            ? curves
            : throw found.Mistake($"{name} takes {parts} numbers, found {curves.Length}");
    }
}
