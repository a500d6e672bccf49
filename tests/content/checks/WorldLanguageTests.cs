/*
 * Searches the world's sources for Japanese that an English player would be left with: in cells of
 * tables, in templates outside the Japanese archive, and in drawings. Each test takes its files
 * from Sources, builds a query that yields one line for each fault, and hands it to AssertNone,
 * which fails with all of them at once. The Japanese pattern decides what counts; HasEnglish and
 * Mark compare the two halves of a cell.
 */
using System.Text.RegularExpressions;
using Vantrel.Content.Sheets;

namespace Vantrel.Tests;

public partial class WorldLanguageTests
{
    /// <summary>The interface's texts have a column a language; switches and bullets are named for authors.</summary>
    static readonly string[] exempt = ["UI_MSG_MST", "SWITCH_MST", "BULLET_MST"];

    [Theory]
    [InlineData("master")]
    [InlineData("server")]
    public void EveryJapaneseTextOfTheTablesHasItsEnglish(string part)
    {
        AssertNone(
            from file in Sources(part, "*.tsv")
            where !exempt.Contains(Path.GetFileNameWithoutExtension(file))
            from row in new TableSource(file).Rows
            from cell in row.Cells
            where Japanese().IsMatch(cell) && !HasEnglish(cell)
            select $"{file}({row.Line}): write 日本語|English, with the same {{0}} and \\@ in both: {cell}");
    }

    [Theory]
    [InlineData("app")]
    [InlineData("archives")]
    [InlineData("kit")]
    public void OnlyTheJapaneseArchiveHasJapaneseInItsTemplates(string part)
    {
        // Texts in from="..." are cut out before the search, since they are keys and not shown.
        // Only a file's immediate folder is compared with lang_ja, and Index counts from 0, hence
        // the 1 added to the line.
        AssertNone(
            from file in Sources(part, "*.ui", "*.scene", "*.icons")
            where Path.GetFileName(Path.GetDirectoryName(file)) != "lang_ja"
            from line in File.ReadLines(file).Index()
            where Japanese().IsMatch(Translated().Replace(line.Item, ""))
            select $"{file}({line.Index + 1}): bind a row of UI_MSG_MST, or move it to lang_ja and lang_en");
    }

    [Fact]
    public void EveryDrawingWithJapaneseLettersHasAnEnglishTwin()
    {
        // The twin must stand in the same file: sun with Japanese in it needs sun-en there. A twin
        // that has Japanese itself is told as well, as no sun-en-en exists.
        AssertNone(
            from file in Sources("", "*.drawing")
            let drawings = Drawing().Matches(File.ReadAllText(file))
            from drawing in drawings
            let twin = $"{drawing.Groups["name"]}-en"
            where Japanese().IsMatch(drawing.Value) && drawings.All(other => other.Groups["name"].Value != twin)
            select $"{file}: draw {twin}, too");
    }

    static string[] Sources(string part, params string[] patterns)
    {
        // Climbs from the test's binaries to the first folder that holds world/palette.txt, so the
        // tests must run from somewhere below it.
        var root = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(root.FullName, "world", "palette.txt"))) root = root.Parent!;
        var folder = Path.Combine(root.FullName, "world", part);
        string[] files =
            [.. patterns.SelectMany(kind => Directory.GetFiles(folder, kind, SearchOption.AllDirectories))];
        // Without files the queries would find no fault, and the tests would pass without having
        // looked at anything.
        Assert.NotEmpty(files);
        return files;
    }

    static void AssertNone(IEnumerable<string> faults)
    {
        // The query runs up to its first fault here and, if there is one, again in full for the
        // message.
        if (faults.Any()) Assert.Fail(string.Join("\n", faults));
    }

    /// <summary>
    /// Takes exactly two halves, the second neither empty nor Japanese: 丘|Hill passes, while 丘, 丘|
    /// and 丘|Hill|Hills don't.
    /// </summary>
    static bool HasEnglish(string cell) =>
        cell.Split('|') is [var japanese, { Length: > 0 } english] && !Japanese().IsMatch(english)
        && Marks(japanese).SequenceEqual(Marks(english));

    /// <summary>
    /// Sorted, because the languages may order their places differently: {0} before {1} on one side
    /// matches {1} before {0} on the other, but a place that is missing or doubled doesn't.
    /// </summary>
    static IEnumerable<string> Marks(string text) => Mark().Matches(text).Select(static mark => mark.Value).Order();

    /// <summary>
    /// Letters only: a cell with nothing but punctuation such as 。 doesn't count as Japanese.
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
    private static partial Regex Drawing();
}
