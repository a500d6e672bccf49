using Vantrel.Content.Sheets;

namespace Vantrel.Content.Checks;

/// <summary>The rows of all master tables, and which ids there are.</summary>
public sealed class MasterTables(IReadOnlyDictionary<string, IReadOnlyList<WrittenRow>> rows)
{
    readonly Dictionary<string, HashSet<int>> ids = [];

    public IReadOnlyList<WrittenRow> this[string table] => rows[table];

    /// <summary>Whether a table has a row of that id, its first column.</summary>
    public bool Has(string table, int id)
    {
        if (!ids.TryGetValue(table, out var known))
        {
            var column = IdOf(table);
            ids.Add(table, known = rows[table].Select(row => row.Number(column)).ToHashSet());
        }
        return known.Contains(id);
    }

    public WrittenRow? Find(string table, int id)
    {
        var column = IdOf(table);
        return rows[table].FirstOrDefault(row => row.Number(column) == id);
    }

    static string IdOf(string table) => SheetSchema.All[table].KeyColumns[0].Name;
}
