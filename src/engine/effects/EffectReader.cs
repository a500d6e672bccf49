/*
 * Turns the text of an effect into an EffectData. Kind bundles the steps for an asset: decode the
 * bytes as UTF-8 and read them, link the sprites by name afterwards, or fall back to
 * EffectData.Missing. Read goes through the top lines in order, makes the triggers itself and
 * hands each emitter line, with the lines below it, to EmitterLine, which comes back to ReadNumber
 * for its trigger numbers. Anything unexpected is thrown as a Mistake of the word or line where it
 * was found.
 */
using System.Text;
using Vantrel.Animation;
using Vantrel.Templates;

namespace Vantrel.Effects;

/// <summary>
/// Reads effects: a line "effect" for the whole, "trigger number name", and "emitter name" with "size" and "color" over
/// the particles' lives (0 to 1) below it. Lengths are in units.
/// </summary>
public static class EffectReader
{
    public static AssetKind Kind { get; } = AssetKind.InSteps("effect",
        static source => Read(Encoding.UTF8.GetString(source.Bytes), source.Name),
        static (source, data) => data.Link(source.Find<Sprite>),
        static () => EffectData.Missing);

    /// <summary>The sprites are still to be linked.</summary>
    /// <exception cref="ContentException">With the line and what was expected.</exception>
    public static EffectData Read(string text, string fileName)
    {
        var emitters = new List<EmitterData>();
        var triggers = new List<EffectTrigger>();
        // Null means not given: EffectData then works out length and ending from its emitters, so
        // a written 0 differs from none.
        float? length = null;
        float? ending = null;
        var radius = 1f;
        var loops = false;
        var isWhole = false;
        foreach (var line in Outline.Read(text, fileName))
        {
            switch (line.Head)
            {
                case "effect":
                    foreach (var word in line.Words.Skip(1))
                    {
                        switch (word.Name)
                        {
                            case "length": length = word.ReadSeconds(word.Value); break;
                            case "ending": ending = word.ReadSeconds(word.Value); break;
                            case "radius": radius = word.ReadNumbers(1, 1)[0]; break;
                            case "loop": loops = true; break;
                            case "whole": isWhole = true; break;
                            default:
                                throw word.Mistake(
                                    $"expected length, ending, radius, loop or whole, found \"{word.Name}\"");
                        }
                    }
                    break;
                case "trigger":
                    triggers.Add(ReadTrigger(line));
                    break;
                case "emitter":
                    emitters.Add(new EmitterLine(line).Read());
                    break;
                default:
                    throw line.Mistake($"expected effect, trigger or emitter, found \"{line.Head}\"");
            }
        }
        return new EffectData([.. emitters], [.. triggers], length, ending, radius, loops) { IsWhole = isWhole };
    }

    static EffectTrigger ReadTrigger(OutlineLine line)
    {
        // Words[0] is "trigger" itself, so the number and name are words 1 and 2, and options
        // start at 3.
        if (line.Words.Count < 3) throw line.Mistake("expected a number and a name after \"trigger\"");
        Color? tint = null;
        foreach (var word in line.Words.Skip(3))
            tint = word.Name == "tint"
                ? word.ReadColor()
                : throw word.Mistake($"expected tint=#colour, found \"{word.Name}\"");
        return new EffectTrigger(ReadNumber(line.Words[1], line.Words[1].Name), line.Words[2].Name, tint);
    }

    /// <summary>
    /// Numbers stay within 1 to 32 because each becomes bit n − 1 of a 32-bit mask. C# takes shift
    /// counts modulo 32, so 33 would land on the bit of trigger 1. 0 is refused too: in
    /// EmitterData.On it means the effect's own start.
    /// </summary>
    public static int ReadNumber(TemplateWord word, string text) =>
        int.TryParse(text, out var number) && number is >= 1 and <= EffectTrigger.Most
            ? number
            : throw word.Mistake($"expected a trigger from 1 to {EffectTrigger.Most}, found \"{text}\"");
}
