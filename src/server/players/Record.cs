/*
 * Holds a table's single row in Value, where callers change cells in place; Write wraps it as one
 * row, and Read refills it from row 0.
 */
using Tessary.Connect;

namespace Vantrel.Server.Players;

/// <summary>A table of a single row.</summary>
public sealed class Record<TTable, TRow>() : PlayerTable(RecordTable<TTable, TRow>.ClassName())
    where TTable : RecordTable<TTable, TRow>, new()
    where TRow : new()
{
    public TRow Value = RecordTable<TTable, TRow>.Blank();

    public override JsonKeyValue Write() => RecordTable<TTable, TRow>.Write([Value]);

    public override void Read(JsonKeyValue table) => RecordTable<TTable, TRow>.ReadInto(table, 0, ref Value);
}
