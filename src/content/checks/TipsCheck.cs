using Vantrel.Content.Sheets;

namespace Vantrel.Content.Checks;

/// <summary>A lesson without its picture would show an empty window, so each language must have all.</summary>
static class TipsCheck
{
    const string Column = "IMG_INFO";

    /// <exception cref="ContentException">One is missing.</exception>
    public static void Run(string worldFolder)
    {
        foreach (var collection in Find("ot_tipsCollection.icons"))
        {
            var pictures = File.ReadLines(collection).Select(static line => line.Split(' ')[0]).ToHashSet();
            foreach (var table in Find("TUTORIAL_MST.tsv").Select(static file => new TableSource(file)))
                foreach (var row in table.Rows)
                    foreach (var id in table.Cell(row, Column).Split(','))
                        if (!pictures.Contains($"ot_tips_{id}"))
                            throw table.Mistake(row.Line, $"{Column}: no picture \"{id}\" in {collection}");
        }

        IEnumerable<string> Find(string name) =>
            Directory.EnumerateFiles(worldFolder, name, SearchOption.AllDirectories);
    }
}
