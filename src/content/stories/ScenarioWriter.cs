/*
 * Builds a scenario file in memory. Each Add appends a record of code, parameter count and
 * parameters to one stream, while its texts go to a shared pool and leave their places in the
 * record. ToFile joins two headers, the language table, the records in the order of the Add calls,
 * an end mark and the pool.
 */
using System.Numerics;
using System.Text;
using Ovrane.Pelam;

namespace Vantrel.Content.Stories;

/// <summary>
/// Writes a scenario: records of commands, then the texts, each message in all languages side by side.
/// </summary>
public sealed class ScenarioWriter(params string[] languages)
{
    const int LanguageTable = 16;

    readonly MemoryStream records = new();
    readonly Dictionary<string, int> places = new() { [""] = 0 };
    readonly List<byte> texts = [0];
    int count;

    /// <param name="parameters">
    /// Numbers, choices, switches, vectors, texts, or arrays of a speaker and a text for each language.
    /// </param>
    public void Add(ScenarioCommand code, params ReadOnlySpan<object> parameters)
    {
        using var writer = new BinaryWriter(records, Encoding.UTF8, leaveOpen: true);
        writer.Write((int)code);
        // Vectors count as two or three. A message counts as one, though with two languages it
        // writes four places: speaker and text for each.
        writer.Write(parameters.ToArray().Sum(static value => value switch { Vector2 => 2, Vector3 => 3, _ => 1 }));
        foreach (var parameter in parameters)
        {
            switch (parameter)
            {
                case int number: writer.Write(number); break;
                case float number: writer.Write(number); break;
                case Enum or bool: writer.Write(Convert.ToInt32(parameter, null)); break;
                case Vector2 vector: Array.ForEach([vector.X, vector.Y], writer.Write); break;
                case Vector3 vector: Array.ForEach([vector.X, vector.Y, vector.Z], writer.Write); break;
                case string text: writer.Write(Place(text)); break;
                case (string Speaker, string Text)[] message when message.Length == languages.Length:
                    foreach (var (speaker, text) in message)
                    {
                        writer.Write(Place(speaker));
                        writer.Write(Place(text));
                    }
                    break;
                default: throw new ArgumentException($"{code} can't hold a {parameter.GetType().Name}.");
            }
        }
        count++;
    }

    public byte[] ToFile()
    {
        // Two languages give 24. Each name is padded to four bytes, so a longer one would shift
        // what follows away from this place.
        var start = LanguageTable + 4 * languages.Length;
        var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write(0);
        writer.Write(1); // several languages
        writer.Write(start);
        writer.Write(languages.Length);
        foreach (var language in languages) writer.Write(Encoding.ASCII.GetBytes(language.PadRight(4, '\0')));
        writer.Write(0);
        writer.Write(count);
        // Four numbers, 16 bytes, stand between the start and the records too; 100 bytes of
        // records give 120.
        writer.Write(LanguageTable + (int)records.Length + 4); // from the start to the texts, behind the end mark
        writer.Write(0);
        writer.Write(records.ToArray());
        writer.Write((int)ScenarioCommand.EOD);
        writer.Write(texts.ToArray());
        return file.ToArray();
    }

    /// <summary>
    /// Returns the byte position within the pool and stores equal texts once. The empty text is 0;
    /// a first text of two ASCII letters goes to 1 and, with its closing zero, the next goes to 4.
    /// </summary>
    int Place(string text)
    {
        if (places.TryGetValue(text, out var known)) return known;
        var place = places[text] = texts.Count;
        texts.AddRange(Encoding.UTF8.GetBytes(text));
        texts.Add(0);
        return place;
    }
}
