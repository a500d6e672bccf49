/*
 * Turns a text into placed characters in three steps that need their order: Read finds glyphs,
 * styles and advances, Break sorts the characters into lines, Place gives them their corners in a
 * rectangle. Each step works on the lists that the one before has filled. Read leaves the old
 * lines standing, so Width, Height and Place are only right after another Break. Until Place, a
 * character knows just its X from the start of its line.
 */
using System.Runtime.InteropServices;
using System.Text;

namespace Vantrel.UI;

/// <summary>Measures a text, breaks it into lines and gives every character its place.</summary>
sealed class TextLayout
{
    // Rectangles made exactly as wide as their text mustn't break it.
    const float Tolerance = 0.05f;

    // In ems: a last line of two Japanese characters, or of a short word, looks lost.
    const float LostLine = 2.5f;
    // Nor should the line before give away much to help it.
    const float LongestPhrase = 8;

    /// <summary>
    /// Shared by all layouts; its state only counts from Begin to the end of the same Read, so two
    /// reads must not overlap.
    /// </summary>
    static readonly TextMarkup markup = new();

    readonly List<TextCharacter> characters = [];
    readonly List<TextStyle> styles = [];
    readonly List<TextLine> lines = [];
    FontAsset font = null!;
    /// <summary>
    /// NaN equals nothing, so the first Break after Read can't take the shortcut for an unchanged
    /// width.
    /// </summary>
    float wrapWidth = float.NaN, spacing;

    /// <summary>
    /// A view of the list's own storage: writing to it changes the characters, and it must not be
    /// kept while characters are added.
    /// </summary>
    public Span<TextCharacter> Characters => CollectionsMarshal.AsSpan(characters);

    public int VertexCount { get; private set; }

    public TextStyle StyleOf(in TextCharacter character) => styles[character.Style];

    /// <summary>Of the widest line as broken last.</summary>
    public float Width
    {
        get
        {
            var widest = 0f;
            foreach (var line in lines) widest = Math.Max(widest, line.Width);
            return widest;
        }
    }

    /// <summary>
    /// Three lines with ascent 8, descent 4 and spacing 1 drop by 0, 12 and 24, which makes 8 + 24
    /// + 4 = 36.
    /// </summary>
    public float Height => lines.Count == 0 ? 0 : lines[0].Ascent + lines[^1].Drop + lines[^1].Descent;

    public void Read(string text, FontAsset textFont, float size, bool rich)
    {
        font = textFont;
        wrapWidth = float.NaN;
        VertexCount = 0;
        characters.Clear();
        styles.Clear();
        markup.Begin(size, size * font.LineHeight);
        styles.Add(markup.Style);
        for (var i = 0; i < text.Length; i++)
        {
            // An unknown tag has length 0, and its bracket goes on as an ordinary character.
            if (rich && text[i] == '<' && ReadTag(text.AsSpan(i)) is > 0 and var length)
            {
                i += length - 1;
                continue;
            }
            // At the first half of a surrogate pair this gives the whole character. The second
            // half gets an entry too, but neither glyph nor advance.
            Rune.DecodeFromUtf16(text.AsSpan(i), out var character, out _);
            Add(text[i], character.Value);
        }
    }

    int ReadTag(ReadOnlySpan<char> text)
    {
        const string lineFeed = "<br>";
        if (text.StartsWith(lineFeed))
        {
            Add('\n', '\n');
            return lineFeed.Length;
        }
        var length = markup.Read(text);
        // The last style is the one in force, and characters refer to styles by index.
        // "a<b>b</b>c" makes three: plain, bold and plain again.
        if (markup.Style != styles[^1]) styles.Add(markup.Style);
        return length;
    }

    /// <summary>The shape goes with the first half of a surrogate pair.</summary>
    void Add(char unit, int character)
    {
        var glyph = IsShapeless(unit) ? null : font.Find(character);
        // A space has an advance but no ink, so it moves the pen and takes no vertices.
        var isVisible = glyph is { Ink.Width: > 0 };
        characters.Add(new TextCharacter
        {
            Character = unit,
            Glyph = glyph,
            Style = styles.Count - 1,
            Advance = (glyph?.Advance ?? 0) * styles[^1].Size,
            FirstVertex = isVisible ? VertexCount : -1,
        });
        if (isVisible) VertexCount += 4;
        // A third one in a row lifts the second again, which does no harm because Lift is set and
        // not added to.
        if (unit == '…' && characters.Count > 1 && characters[^2].Character == '…') LiftEllipsis(Characters[^2..]);
    }

    /// <summary>Two in a row are the Japanese form, whose dots stand at half the height of capitals.</summary>
    void LiftEllipsis(Span<TextCharacter> dots)
    {
        // With capitals 0.7 high and dots centred at 0.05, the lift is 0.35 - 0.05 = 0.3 of the
        // size, or 6 units at size 20.
        foreach (ref var dot in dots)
            dot.Lift = (font.CapHeight / 2 - dot.Glyph!.Ink.Center.Y) * styles[dot.Style].Size;
    }

    static bool IsShapeless(char unit) =>
        char.IsControl(unit) || char.IsLowSurrogate(unit)
            || unit is '\u200b' or '\ufeff' or (>= '\ufe00' and <= '\ufe0f');

    /// <param name="width">Infinity keeps all on one line up to each line feed.</param>
    /// <param name="lineSpacing">Multiplies the font's own line height.</param>
    public void Break(float width, float lineSpacing = 1)
    {
        if (width == wrapWidth && lineSpacing == spacing) return;
        wrapWidth = width;
        spacing = lineSpacing;
        lines.Clear();
        var all = Characters;
        var start = 0;
        // The last index at which a new line may begin; it only counts if it lies after the start
        // of the line.
        var chance = 0;
        var pen = 0f;
        var firstLine = 0;
        for (var i = 0; i < all.Length; i++)
        {
            ref var now = ref all[i];
            if (i > start && LineBreaks.Allowed(all[i - 1].Character, now.Character)) chance = i;
            // The first character of a line stays however wide it is, or the loop would never get
            // past it. Blanks don't break a line but hang over its end.
            if (now.Advance > 0 && pen + now.Advance > width + Tolerance && i > start
                && !LineBreaks.IsBlank(now.Character))
            {
                var end = chance > start ? chance : i;
                EndLine(start, end);
                start = end;
                // Goes back to the new line's first character, as those since the chance have an X
                // from the old line. With advances of 10 and a width of 50, "aaa bbb" overflows at
                // the second b; if a break is allowed after the blank, the line ends there and all
                // three b's are placed again from 0.
                i = end - 1;
                pen = 0;
                continue;
            }
            now.X = pen;
            pen += now.Advance;
            if (now.Character != '\n') continue;
            // The line feed belongs to the line that it ends.
            EndParagraph(firstLine, start, i + 1);
            firstLine = lines.Count;
            start = i + 1;
            pen = 0;
        }
        // A line feed at the very end opens one more, empty line; an empty text has no lines at
        // all.
        if (start < all.Length || (start > 0 && all[start - 1].Character == '\n'))
            EndParagraph(firstLine, start, all.Length);
    }

    void EndParagraph(int firstLine, int start, int end)
    {
        EndLine(start, end);
        if (lines.Count - 1 == firstLine) return;
        var better = FindLastStart(lines[^2], lines[^1]);
        if (better == start) return;
        var before = lines[^2].Start;
        // Both lines are made again, since the characters that move may change the widths, ascents
        // and drop of either.
        lines.RemoveRange(lines.Count - 2, 2);
        EndLine(before, better);
        var pen = 0f;
        foreach (ref var character in Characters[better..end])
        {
            character.X = pen;
            pen += character.Advance;
        }
        EndLine(better, end);
    }

    /// <summary>Further ahead if the last line is lost: at a phrase if one is near, never past the middle.</summary>
    int FindLastStart(in TextLine before, in TextLine last)
    {
        var em = styles[characters[last.Start].Style].Size;
        if (last.Width > LostLine * em) return last.Start;
        // Where the last line would end if it went on behind the one before. Say that is 220 with
        // an em of 10: starts from 190 down leave more than 25 for the last line, those below 140
        // are only tried while nothing has been found, and below 110 the search ends.
        var end = characters[last.Start - 1].X + characters[last.Start - 1].Advance + last.Width;
        var found = last.Start;
        for (var i = last.Start - 1; i > before.Start; i--)
        {
            var left = characters[i].X;
            var width = end - left;
            if (width > left || (width > LongestPhrase * em && found < last.Start)) break;
            if (width <= LostLine * em) continue;
            if (!LineBreaks.Allowed(characters[i - 1].Character, characters[i].Character)) continue;
            if (LineBreaks.IsPhrase(characters[i - 1].Character, characters[i].Character)) return i;
            if (found == last.Start) found = i;
        }
        return found;
    }

    void EndLine(int start, int end)
    {
        var line = new TextLine(start, end, 0);
        var last = end;
        // Only the width leaves these out; they remain characters of the line.
        while (last > start
            && (LineBreaks.IsBlank(characters[last - 1].Character) || characters[last - 1].Character == '\n')) last--;
        if (last > start) line.Width = characters[last - 1].X + characters[last - 1].Advance;
        var size = 0f;
        for (var i = start; i < end; i++) size = Math.Max(size, styles[characters[i].Style].Size);
        // Only a line after a final line feed is empty. It takes the style in force at the end of
        // the text.
        if (start == end) size = styles[^1].Size;
        line.Ascent = font.Ascent * size;
        line.Descent = (font.LineHeight - font.Ascent) * size;
        if (lines.Count > 0)
        {
            var before = lines[^1];
            // A line height from a tag replaces the whole distance, and spacing doesn't multiply
            // it. With descent 4, ascent 8 and spacing 1.5 the next baseline is 18 lower, with a
            // tag of 30 it is 30 lower.
            var own = styles[characters[before.End - 1].Style].LineHeight;
            line.Drop = before.Drop + (own ?? (before.Descent + line.Ascent) * spacing);
        }
        foreach (ref var character in Characters[start..end]) character.Line = lines.Count;
        lines.Add(line);
    }

    public void Place(Rect area, TextAlignment alignment)
    {
        // Rows 0, 1 and 2 are top, middle and bottom, columns 0 to 3 left, centre, right and
        // spread. Y points up: a text 36 high in an area of 100 starts 32 below the top in row 1.
        var row = (int)alignment / 4;
        var column = (int)alignment % 4;
        var baseline = area.YMax - (area.Height - Height) * row / 2 - (lines.Count > 0 ? lines[0].Ascent : 0);
        foreach (var line in lines)
        {
            var spare = area.Width - line.Width;
            var gaps = CountGaps(line);
            // Spreading covers the last line as well. A line without gaps is centred instead.
            var isSpread = column == 3 && gaps > 0;
            var left = area.XMin + (isSpread ? 0 : column == 3 ? spare / 2 : spare * column / 2);
            Place(line, new Vector2(left, baseline - line.Drop), isSpread ? spare / gaps : 0);
        }
    }

    void Place(in TextLine line, Vector2 origin, float gap)
    {
        var passed = 0;
        foreach (ref var character in Characters[line.Start..line.End])
        {
            var pen = new Vector2(origin.X + character.X + passed * gap, origin.Y);
            var size = styles[character.Style].Size;
            character.Left = pen.X;
            character.Baseline = origin.Y;
            if (character is { IsVisible: true, Glyph: { } glyph })
            {
                pen.Y += character.Lift;
                character.BottomLeft = pen + glyph.Ink.Min * size;
                character.TopRight = pen + glyph.Ink.Max * size;
            }
            else
            {
                character.BottomLeft = pen;
                character.TopRight = pen + new Vector2(character.Advance, 0);
            }
            // The gap comes after a glyph; entries without one, such as second halves of surrogate
            // pairs, add none.
            if (character.Glyph is not null) passed++;
        }
    }

    int CountGaps(in TextLine line)
    {
        // Five glyphs have four gaps, hence the start at -1. Blanks that hang over begin at the
        // line's width or beyond and don't count.
        var count = -1;
        foreach (ref readonly var character in Characters[line.Start..line.End])
            if (character.Glyph is not null && character.X < line.Width) count++;
        return count;
    }
}

/// <summary>A line of a broken text; blanks at its end hang over and don't count in its width.</summary>
record struct TextLine(int Start, int End, float Width)
{
    /// <summary>Below the first line's baseline.</summary>
    public float Drop;
    /// <summary>
    /// Descent is what the font's line height leaves below the baseline, at the largest size in the
    /// line.
    /// </summary>
    public float Ascent, Descent;
}
