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
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(folder.FullName, "world", "palette.txt"))) folder = folder.Parent!;
        var files = Directory.GetFiles(Path.Combine(folder.FullName, "world", part), "*.tsv",
            SearchOption.AllDirectories);
        var faults =
            from file in files
            where !exempt.Contains(Path.GetFileNameWithoutExtension(file))
            from row in new TableSource(file).Rows
            from cell in row.Cells
            where Japanese().IsMatch(cell) && !HasEnglish(cell)
            select $"{file}({row.Line}): write 日本語|English, with the same {{0}} and \\@ in both: {cell}";
        Assert.NotEmpty(files);
        if (faults.Any()) Assert.Fail(string.Join("\n", faults));
    }

    static bool HasEnglish(string cell) =>
        cell.Split('|') is [var japanese, { Length: > 0 } english] && !Japanese().IsMatch(english)
        && Marks(japanese).SequenceEqual(Marks(english));

    static IEnumerable<string> Marks(string text) => Mark().Matches(text).Select(static mark => mark.Value).Order();

    [GeneratedRegex(@"[\p{IsHiragana}\p{IsKatakana}\p{IsCJKUnifiedIdeographs}]")]
    private static partial Regex Japanese();

    /// <summary>A place for a number, a formula, or the divider of a list of texts.</summary>
    [GeneratedRegex(@"\{\d\}|\$\(.*?\)|\\@")]
    private static partial Regex Mark();
}
