/*
 * Finds Japanese without English in three places: cells of tables, templates with scenes and
 * icons, and drawings. Run joins three searches that don't depend on each other, so their order
 * only sets the order of the mistakes. A cell carries both languages as 日本語|English, a drawing has
 * a twin whose name ends in -en, and a template may have Japanese only inside from="…". The latter
 * two searches leave out japaneseFolders; tables are exempted by name, and columns by their
 * NoteAttribute.
 */
using System.Text.RegularExpressions;
using Tessary.Master;
using Vantrel.Content.Art;
using Vantrel.Content.Build;
using Vantrel.Content.Sheets;

namespace Vantrel.Content.Checks;

/// <summary>Whatever is written in Japanese has its English, where the game looks for it.</summary>
static partial class LanguageCheck
{
    /// <summary>The interface's texts have a column a language.</summary>
    static readonly string[] exempt = ["UI_MSG_MST", "UI_BUILT_IN_MSG_MST"];

    static readonly string[] japaneseFolders = ["archives/lang_ja/", "samples/"];

    public static IEnumerable<ContentException> Run(World world) =>
        CheckTables(world).Concat(CheckTemplates(world)).Concat(CheckDrawings(world));

    static IEnumerable<ContentException> CheckTables(World world) =>
        from table in world.Tables()
        let name = Path.GetFileNameWithoutExtension(table.File)
        where !exempt.Contains(name)
        let notes = NotesOf(name)
        from row in table.Rows
        from place in row.Cells.Index()
        let cell = place.Item
        where Japanese().IsMatch(cell) && !notes.Contains(table.Columns[place.Index])
        let fault = FaultOf(cell.Split('|'))
        where fault is not null
        select table.Mistake(row.Line, $"\"{cell}\" {fault}");

    /// <summary>Columns that only authors read.</summary>
    static string[] NotesOf(string table) => SheetSchema.All.TryGetValue(table, out var schema)
        ? [.. schema.SourceColumns.Where(static column => column.Word is NoteAttribute)
            .Select(static column => column.Name)]
        : [];

    /// <summary>
    /// "{0}個|{0} left" passes. "{0}個|left" has lost its mark, "剣|" has an empty half and
    /// "剣|sword|blade" one too many, so these get the last message. The test for Japanese has to
    /// come before the comparison of marks, or "剣|剣" would pass.
    /// </summary>
    static string? FaultOf(string[] texts) => texts switch
    {
        [_] => "has no English: write 日本語|English",
        [_, { Length: > 0 } english] when Japanese().IsMatch(english) => "has Japanese in its English half",
        [var japanese, { Length: > 0 } english] when MarksOf(japanese).SequenceEqual(MarksOf(english)) => null,
        _ => "needs one English half, with the same {0}, $(…) and \\@",
    };

    /// <summary>
    /// The or belongs to the pattern and binds closer than &amp;&amp;, so the folders are left out
    /// for each of the three extensions.
    /// </summary>
    static IEnumerable<ContentException> CheckTemplates(World world) =>
        from file in world.Files
        where file.Extension is TemplateKind.FileExtension or ".scene" or ".icons" && !IsJapanese(file)
        from line in file.Text.Split('\n').Index()
        where Japanese().IsMatch(Translated().Replace(line.Item, ""))
        select new ContentException(file.Place, line.Index + 1,
            "Japanese without its English: bind a row of UI_MSG_MST, or move it to lang_ja and lang_en");

    static IEnumerable<ContentException> CheckDrawings(World world)
    {
        foreach (var file in world.Files)
        {
            if (file.Extension != DrawingKind.FileExtension || IsJapanese(file)) continue;
            var names = Drawing.Read(file.Text, file.Place).Select(static drawing => drawing.Name).ToHashSet();
            // A drawing is tested together with its indented lines, so Japanese in one of them
            // calls for the twin: "title" needs "title-en" in the same file.
            foreach (Match drawing in DrawingText().Matches(file.Text))
                if (Japanese().IsMatch(drawing.Value) && !names.Contains($"{drawing.Groups["name"]}-en"))
                    yield return new ContentException(file.Place, file.Text.AsSpan(0, drawing.Index).Count('\n') + 1,
                        $"Japanese without its English: draw {drawing.Groups["name"]}-en, too");
        }
    }

    static bool IsJapanese(SourceFile file) =>
        Array.Exists(japaneseFolders, folder => file.Place.StartsWith(folder, StringComparison.Ordinal));

    /// <summary>
    /// Sorted, so that a translation may change the order of the marks, but not how many there are
    /// of each.
    /// </summary>
    static IEnumerable<string> MarksOf(string text) => Mark().Matches(text).Select(static mark => mark.Value).Order();

    /// <summary>
    /// Punctuation such as 。 lies outside these blocks, so it doesn't count as Japanese by itself.
    /// </summary>
    [GeneratedRegex(@"[\p{IsHiragana}\p{IsKatakana}\p{IsCJKUnifiedIdeographs}]")]
    private static partial Regex Japanese();

    /// <summary>A place for a number, a formula, or the divider of a list of texts.</summary>
    [GeneratedRegex(@"\{\d\}|\$\(.*?\)|\\@")]
    private static partial Regex Mark();

    /// <summary>The Japanese by which the English archive finds a text of the code.</summary>
    [GeneratedRegex("from=\"[^\"]*\"")]
    private static partial Regex Translated();

    /// <summary>A name at the margin, and the indented lines below it.</summary>
    [GeneratedRegex(@"^(?<name>[\w-]+).*(\n .*)*", RegexOptions.Multiline)]
    private static partial Regex DrawingText();
}
