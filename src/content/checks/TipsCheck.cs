using Vantrel.Content.Build;

namespace Vantrel.Content.Checks;

/// <summary>A lesson without its picture would show an empty window, so each language must have all.</summary>
static class TipsCheck
{
    const string Column = "IMG_INFO";

    public static IEnumerable<ContentException> Run(World world) =>
        from collection in world.Files
        where Path.GetFileName(collection.Place) == "ot_tipsCollection.icons"
        let pictures = collection.Text.Split('\n').Select(static line => line.Split(' ')[0]).ToHashSet()
        from table in world.Tables("TUTORIAL_MST")
        from row in table.Rows
        from id in table.Cell(row, Column).Split(',')
        where !pictures.Contains($"ot_tips_{id}")
        select table.Mistake(row.Line, $"{Column}: no picture \"{id}\" in {collection.Place}");
}
