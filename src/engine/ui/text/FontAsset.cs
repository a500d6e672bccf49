using System.Collections.Concurrent;
using SkiaSharp;

namespace Vantrel.UI;

/// <summary>A font file. Its characters are measured and drawn when a text first needs them.</summary>
public sealed class FontAsset : EngineObject
{
    // It is drawn lighter than the default font.
    const float SupplementWeight = 0.012f;

    static readonly ConcurrentDictionary<(string Name, uint Checksum), FontAsset> loaded = [];
    static FontAsset? standard, supplement;

    readonly SKFont font;
    readonly Dictionary<int, Glyph> glyphs = [];

    /// <exception cref="InvalidDataException">The file holds no font.</exception>
    public FontAsset(ReadOnlySpan<byte> file, string name) : this(SKData.CreateCopy(file), name) { }

    FontAsset(SKData file, string name)
    {
        Name = name;
        using var data = file;
        Typeface = SKTypeface.FromData(data) ?? throw new InvalidDataException($"{name} is no font");
        font = new SKFont(Typeface, GlyphField.Em)
        {
            Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true,
        };
        var metrics = font.Metrics;
        LineHeight = (metrics.Descent - metrics.Ascent + metrics.Leading) / GlyphField.Em;
        Ascent = (LineHeight + metrics.CapHeight / GlyphField.Em) / 2;
    }

    public static AssetKind Kind { get; } = AssetKind.Beside("font", Read, static () => Default);

    /// <summary>What texts without a font are set in.</summary>
    public static FontAsset Default => standard ??= LoadOwn("Default.otf");

    /// <summary>Symbols, full-width letters and rare kanji for all fonts that lack them.</summary>
    static FontAsset Supplement => supplement ??= LoadOwn("Supplement.ttf", SupplementWeight);

    /// <summary>From one baseline to the next, as a share of the font size.</summary>
    public float LineHeight { get; }

    /// <summary>From the baseline up to the top of the line, so that capitals stand in the line's middle.</summary>
    public float Ascent { get; }

    internal float CapHeight => 2 * Ascent - LineHeight;

    internal SKTypeface Typeface { get; }

    /// <summary>Added around every shape, as a share of the font size.</summary>
    internal float Weight { get; private init; }

    public bool Has(int character) => font.GetGlyph(character) != 0;

    /// <summary>What the font lacks comes from the engine's own ones, or shows as an empty box.</summary>
    internal Glyph Find(int character)
    {
        if (glyphs.TryGetValue(character, out var known)) return known;
        return glyphs[character] = Has(character) ? Measure(character) : FindElsewhere(character);
    }

    /// <summary>A font stays: Skia keeps its file anyway, and the atlas its letters.</summary>
    protected override void DestroySelf() { }

    static FontAsset Read(AssetSource source) =>
        loaded.GetOrAdd((source.Name, Checksum.Of(source.Bytes)), _ => new FontAsset(source.Bytes, source.Name));

    Glyph FindElsewhere(int character)
    {
        if (Default.Has(character)) return Default.Find(character);
        if (Supplement.Has(character)) return Supplement.Find(character);
        Log.Once($"{Name} has no character \"{char.ConvertFromUtf32(character)}\" (U+{character:X4}).");
        return Measure(character);
    }

    Glyph Measure(int character)
    {
        var id = font.GetGlyph(character);
        Span<float> width = stackalloc float[1];
        Span<SKRect> box = stackalloc SKRect[1];
        font.GetGlyphWidths([id], width, box);
        const float unit = 1f / GlyphField.Em;
        // Fonts hold whole numbers; what is a little off breaks lines that just fit.
        var advance = MathF.Round(width[0] * unit * Typeface.UnitsPerEm) / Typeface.UnitsPerEm;
        return new Glyph(this, id, advance,
            new Rect(box[0].Left * unit, -box[0].Bottom * unit, box[0].Width * unit, box[0].Height * unit));
    }

    /// <summary>It is read where it lies in the library, of which only what is needed comes into memory.</summary>
    static unsafe FontAsset LoadOwn(string resource, float weight = 0)
    {
        using var stream = (UnmanagedMemoryStream)typeof(FontAsset).Assembly.GetManifestResourceStream(resource)!;
        var file = SKData.Create((nint)stream.PositionPointer, (int)stream.Length);
        return new FontAsset(file, Path.GetFileNameWithoutExtension(resource)) { Weight = weight };
    }
}
