using Vantrel.Content.Sheets;

namespace Vantrel.Content.Checks;

/// <summary>The rows of all master tables, and which ids there are.</summary>
public sealed class MasterTables(IReadOnlyDictionary<string, IReadOnlyList<WrittenRow>> rows)
{
    readonly Dictionary<string, Dictionary<int, WrittenRow>> byId = [];

    public IReadOnlyList<WrittenRow> this[string table] => rows[table];

    public bool Has(string table, int id) => Find(table, id) is not null;

    /// <summary>A number of the define table; 0 when it isn't there.</summary>
    public int Define(string key) =>
        this["DEFINE_MST"].FirstOrDefault(row => row["DEFINE_KEY"] == key)?.Number("DEFINE_VALUE") ?? 0;

    /// <summary>The first row with that id, which stands in the first column of the key.</summary>
    public WrittenRow? Find(string table, int id)
    {
        if (!byId.TryGetValue(table, out var known))
        {
            var column = SheetSchema.All[table].KeyColumns[0].Name;
            byId[table] = known = [];
            foreach (var row in rows[table]) known.TryAdd(row.Number(column), row);
        }
        return known.GetValueOrDefault(id);
    }
}
