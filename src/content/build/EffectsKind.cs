/*
 * Writes effects out as flat text, with the patterns they use put in place. Compile gathers the
 * patterns of all files before it touches an effect. Expand then walks an effect's lines and calls
 * itself for each pattern, Within folds the words of that use into the scale, delay, palette and
 * words that hold around it, and WriteEmitter applies the sum to an emitter. EffectReader reads
 * the finished text back, which tells the sprites that the effect needs.
 */
using System.Globalization;
using System.Text;
using SkiaSharp;
using Vantrel.Content.Art;
using Vantrel.Effects;
using Vantrel.Templates;

namespace Vantrel.Content.Build;

/// <summary>
/// Many effects in a file, put together from the patterns of their archive and in the palette's colours. Each becomes
/// an effect and a template that shows it. The form is told in world/archives/effect/README.md.
/// </summary>
sealed class EffectsKind : ISourceKind
{
    /// <summary>What a line that uses a pattern does to all of it.</summary>
    /// <param name="Words">Go to each of its emitters.</param>
    sealed record Use(Palette Palette, float Scale, float Delay, List<TemplateWord> Words);

    /// <summary>
    /// Scale multiplies the first group, and delay is added to the second.
    /// </summary>
    static readonly string[] lengths = ["speed", "area", "pull", "at"], times = ["from", "until"];

    public string Extension => ".effects";
    public bool IsNamedByPath => false;

    public IEnumerable<AssetItem> Compile(BuildScope scope, IReadOnlyList<SourceFile> files)
    {
        var roots = files.SelectMany(static file => TemplateText.Read(file.Text, file.Place))
            .ToLookup(static root => root.Name);
        if (roots.FirstOrDefault(static kind => kind.Key is not ("effect" or "pattern"))?.First() is { } stray)
            throw stray.Mistake($"expected effect or pattern, found \"{stray.Name}\"");
        // One table for all files, so a pattern may be used in another file than its own, but its
        // name must be unique among them.
        var patterns = new Dictionary<string, TemplateNode>();
        foreach (var pattern in roots["pattern"])
            if (!patterns.TryAdd(NameOf(pattern), pattern))
                throw pattern.Mistake("there is a pattern of this name already");
        return roots["effect"].SelectMany(effect => ItemsOf(effect, patterns, scope.Palette));
    }

    static AssetItem[] ItemsOf(TemplateNode effect, Dictionary<string, TemplateNode> patterns, Palette palette)
    {
        var name = NameOf(effect);
        var text = new StringBuilder();
        // The first word is the name, which the written text leaves out.
        WriteLine(text, effect.Words.Exists(static word => word.Name == "length") ? "effect" : "effect whole",
            effect.Words.Skip(1));
        Expand(text, effect, new Use(palette, 1, 0, []), patterns, [effect]);
        // Faults found here concern the generated text, so the place given says that it is written
        // out.
        var data = EffectReader.Read(text.ToString(), $"{effect.File} ({name}, written out)");
        var template = TemplateText.Read($"{name} plain\n  + EffectInstance Data={name} StandsUpright=true",
            effect.File);
        return
        [
            new AssetItem(name, "effect", Encoding.UTF8.GetBytes(text.ToString()),
                [.. data.SpriteNames.Select(sprite => new NeededAsset("sprite", sprite, effect.File, effect.Line))]),
            TemplateKind.ItemOf(name, "template", [.. template]),
        ];
    }

    /// <summary>
    /// The array holds the patterns on the way down to this line, not those already finished. Using
    /// a pattern twice side by side is therefore allowed, while a using b using a is a mistake
    /// instead of endless recursion.
    /// </summary>
    static void Expand(StringBuilder text, TemplateNode parent, Use use, Dictionary<string, TemplateNode> patterns,
        TemplateNode[] open)
    {
        foreach (var line in parent.Children)
        {
            try
            {
                if (line.Name == "trigger")
                    WriteLine(text, line.Name,
                        line.Words.Select(word => word.Name == "tint" ? Paint(word, use) : word));
                else if (line.Name == "emitter") WriteEmitter(text, line, use);
                else if (!patterns.TryGetValue(line.Name, out var pattern))
                    throw line.Mistake($"no pattern \"{line.Name}\"");
                else if (open.Contains(pattern)) throw line.Mistake($"pattern \"{line.Name}\" uses itself");
                else Expand(text, pattern, Within(use, line), patterns, [.. open, pattern]);
            }
            catch (FormatException fault)
            {
                // Gives the fault the place of the line it arose from.
                throw line.Mistake(fault.Message);
            }
        }
    }

    /// <summary>
    /// Scales multiply and delays add up: scale 3 inside scale 2 gives 6. Other words on the line
    /// get the outer scale only, so "scale=3 speed=5" there passes on speed 10.
    /// </summary>
    static Use Within(Use outer, TemplateNode line)
    {
        // Needs a list of its own, or the words added below would also reach the lines that follow
        // this one.
        var inner = outer with { Words = [] };
        foreach (var word in line.Words)
        {
            if (word.Name == "hue")
                inner = inner with { Palette = outer.Palette.With([("hue", outer.Palette.Find(word.Value))]) };
            else if (word.Name == "scale")
                inner = inner with { Scale = outer.Scale * TextValue.Numbers(word.Value, 1, 1)[0] };
            else if (word.Name == "delay")
                inner = inner with { Delay = outer.Delay + TextValue.Numbers(word.Value, 1, 1)[0] };
            else inner.Words.Add(Scaled(word, outer.Scale));
        }
        // Outer words go last because the last of a name wins in WriteEmitter: the outermost use
        // decides.
        inner.Words.AddRange(outer.Words);
        return inner;
    }

    static void WriteEmitter(StringBuilder text, TemplateNode emitter, Use use)
    {
        // Gives the delay a start to shift when the emitter names none.
        var words = new OrderedDictionary<string, TemplateWord>
        {
            ["from"] = new("from", "0", emitter.File, emitter.Line),
        };
        // The words of the use were scaled in Within already, so only the emitter's own are scaled
        // here.
        foreach (var word in emitter.Words.Select(word => Scaled(word, use.Scale)).Concat(use.Words))
            words[word.Name] = word;
        // Shifted after merging, so times set by a use move, too: until=2 with delay 0.5 becomes
        // 2.5.
        WriteLine(text, "emitter part",
            words.Values.Select(word => times.Contains(word.Name) ? Changed(word, time => time + use.Delay) : word));
        // Keys without a value pass unchanged; colours are looked up in the palette, and the
        // numbers of other curves are scaled.
        foreach (var curve in emitter.Children)
            WriteLine(text, $"  {curve.Name}", curve.Words.Select(key =>
                key.Value.Length == 0 ? key
                    : curve.Name == "color" ? Paint(key, use) : Changed(key, size => size * use.Scale)));
    }

    static TemplateWord Scaled(TemplateWord word, float scale) =>
        lengths.Contains(word.Name) ? Changed(word, length => length * scale) : word;

    /// <summary>
    /// Rounds to four decimals, in the invariant culture so that no decimal comma mixes with the
    /// separator.
    /// </summary>
    static TemplateWord Changed(TemplateWord word, Func<float, float> change) => word with
    {
        Value = string.Join(',', TextValue.Numbers(word.Value, 1, 2)
            .Select(number => change(number).ToString("0.####", CultureInfo.InvariantCulture))),
    };

    static TemplateWord Paint(TemplateWord word, Use use) => word with { Value = Hex(use.Palette.Find(word.Value)) };

    /// <summary>
    /// Alpha comes last: opaque red is "#ff0000ff".
    /// </summary>
    static string Hex(SKColor color) => $"#{color.Red:x2}{color.Green:x2}{color.Blue:x2}{color.Alpha:x2}";

    static void WriteLine(StringBuilder text, string head, IEnumerable<TemplateWord> words) =>
        text.AppendJoin(' ',
            [head, .. words.Select(static word => word.Value.Length > 0 ? $"{word.Name}={word.Value}" : word.Name)])
                .Append('\n');

    /// <summary>
    /// The name must be a bare first word; one with a value is refused.
    /// </summary>
    static string NameOf(TemplateNode root) =>
        root.Words is [{ Value: "" } name, ..]
            ? name.Name
            : throw root.Mistake($"expected a name after \"{root.Name}\"");
}
