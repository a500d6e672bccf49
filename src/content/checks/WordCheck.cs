using Tessary.Master;
using Vantrel.Content.Sheets;

namespace Vantrel.Content.Checks;

/// <summary>Holds each cell of the master tables against the word of its column.</summary>
static class WordCheck
{
    public static IEnumerable<ContentException> Run(MasterTables master)
    {
        foreach (var schema in SheetSchema.All.Values)
        {
            if (SheetSchema.FaultOf(schema.RowType) is { } oddity)
                yield return new ContentException(schema.RowType.Name, 0, oddity);
            foreach (var column in schema.SourceColumns)
            {
                if (column.Word is null)
                    yield return new ContentException($"{schema.RowType.Name}.{column.Name}", 0,
                        "needs a word that tells what it holds, such as [Number]");
                // Cells that a row doesn't have are passed over; a column without a word finds no
                // faults here, as FaultOf returns null for it.
                foreach (var row in master[schema.SheetName])
                    if (row.Cells.ContainsKey(column.Name)
                        && FaultOf(column, row[column.Name], master) is { } fault)
                        yield return row.Mistake($"{column.Name}: {fault}");
            }
        }
    }

    /// <summary>What is wrong with a cell; null when nothing is.</summary>
    public static string? FaultOf(SheetColumn column, string cell, MasterTables master)
    {
        // An empty cell counts as 0 unless the column holds text. An optional number may thus be
        // left empty, while a required one is checked as if 0 were written.
        if (cell.Length == 0 && column.Type != Ovrane.BinarySheet.DataType.String) cell = "0";
        if (column.IsOptional && cell is "" or "0") return null;
        return column.Word is { } word ? CellForm.FaultOf(word, cell, master) : null;
    }
}
