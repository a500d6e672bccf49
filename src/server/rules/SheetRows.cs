using System.Globalization;
using System.Reflection;

namespace Vantrel.Server.Rules;

/// <summary>
/// Master rows as a table of the protocol. Both call their columns alike: MONSTER_ID of a sheet is P_MONSTER_ID on the
/// wire.
/// </summary>
static class SheetRows
{
    static readonly Dictionary<string, string> names = typeof(ConnectkeyConst).GetFields()
        .Where(static field => field.Name.StartsWith("P_", StringComparison.Ordinal))
        .ToDictionary(static field => (string)field.GetRawConstantValue()!, static field => field.Name[2..]);

    /// <summary>Columns that the sheet lacks stay empty.</summary>
    public static JsonKeyValue ToTable<TTable, TRow>(this MasterRules rules, params IEnumerable<TRow> rows)
        where TTable : WireTable<TTable>, new() where TRow : unmanaged
    {
        var sheet = rules.All<TRow>();
        var columns = WireTable<TTable>.Columns();
        var fields = Array.ConvertAll(columns, static column => typeof(TRow).GetField(names[column]));
        return new JsonKeyValue(
            columns, [.. rows.Select(row => Array.ConvertAll(fields, field => field?.GetValue(row) switch
        {
            int number => number.ToString(CultureInfo.InvariantCulture),
            uint text => sheet.GetString(text) ?? "",
            _ => "",
        }))]);
    }
}
