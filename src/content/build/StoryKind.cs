/*
 * Turns the file with the stem "book" into the settings and each other file into a scenario named
 * by its stem. The book is read first, because every script is compiled against it.
 */
using System.Text;
using Ovrane.Pelam;
using Vantrel.Content.Stories;
using Vantrel.Platform;

namespace Vantrel.Content.Build;

/// <summary>Story scripts become the scenarios that the story scene plays, and their book its settings.</summary>
sealed class StoryKind : ISourceKind
{
    const string Book = "book";

    public string Extension => ".story";

    public bool IsNamedByPath => false;

    public IEnumerable<AssetItem> Compile(BuildScope scope, IReadOnlyList<SourceFile> files)
    {
        // Without such a file the book is made from empty text, and no settings asset comes out.
        var source = files.FirstOrDefault(static file => file.Stem == Book);
        var book = new StoryBook(source?.Text ?? "", source?.Place ?? "");
        return files.Select(file => file == source
            ? new AssetItem(PelamConstants.MasterFile, "text", Encoding.UTF8.GetBytes(Json.Write(book.Setting)))
            : new AssetItem(file.Stem + PelamConstants.ScenarioExtension, "text",
                StoryScript.Compile(file.Text, file.Place, book)));
    }
}
