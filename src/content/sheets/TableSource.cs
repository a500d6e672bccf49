namespace Vantrel.Content.Sheets;

/// <summary>
/// A table as text: a line of column names, then a line for each row, cells apart by tabs. Empty lines and
/// lines that begin with "#" do not count.
/// </summary>
public sealed class TableSource
{
    readonly string[] columns = [];

    public TableSource(string file)
    {
        File = file;
        var number = 0;
        foreach (var line in System.IO.File.ReadLines(file))
        {
            number++;
            if (line.Length == 0 || line[0] == '#') continue;
            var cells = line.Split('\t');
            if (columns.Length == 0)
            {
                columns = cells;
                HeaderLine = number;
            }
            else if (cells.Length <= columns.Length) Rows.Add(new Row(number, cells));
            else throw Mistake(number, $"{cells.Length} cells, but only {columns.Length} columns");
        }
    }

    public readonly record struct Row(int Line, string[] Cells);

    public string File { get; }
    public int HeaderLine { get; }
    public IReadOnlyList<string> Columns => columns;
    public List<Row> Rows { get; } = [];

    /// <summary>Empty where the source leaves out the column or the end of the line.</summary>
    public string Cell(Row row, string column)
    {
        var index = IndexOf(column);
        return index >= 0 && index < row.Cells.Length ? row.Cells[index] : "";
    }

    /// <summary>−1 for a column that it leaves out.</summary>
    public int IndexOf(string column) => Array.IndexOf(columns, column);

    public ContentException Mistake(int line, string message) => new(File, line, message);
}
