namespace Vantrel.Content.Sheets;

/// <summary>A row of a master table with all names and formulas worked out, and where it was written.</summary>
public sealed record WrittenRow(string File, int Line, IReadOnlyDictionary<string, string> Cells)
{
    /// <summary>Empty where the row says nothing.</summary>
    public string this[string column] => Cells.GetValueOrDefault(column, "");

    public int Number(string column) => int.TryParse(this[column], out var number) ? number : 0;

    public ContentException Mistake(string message) => new(File, Line, message);
}
