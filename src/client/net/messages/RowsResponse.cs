/*
 * Reads a table's rows into an array while parsing, so that a subclass can write them to the store
 * in Receive.
 */
namespace Tessary.Connect;

/// <summary>A table whose rows all count.</summary>
public abstract class RowsResponse<TTable, TRow> : BaseResponse
    where TTable : RecordTable<TTable, TRow>, new()
    where TRow : new()
{
    /// <summary>
    /// Empty until ParseResponse has run.
    /// </summary>
    protected TRow[] Rows { get; private set; } = [];

    public sealed override string[] Keys() => WireTable<TTable>.Columns();

    public override void ParseResponse(JsonKeyValue table) => Rows = RecordTable<TTable, TRow>.ReadShown(table);
}
