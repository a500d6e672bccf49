/*
 * Keeps a table's rows in the list All, which callers change directly; Write passes on the whole
 * list, and Read empties it first so that nothing doubles.
 */
using Tessary.Connect;

namespace Vantrel.Server.Players;

/// <summary>A table whose rows come in any number.</summary>
public sealed class Rows<TTable, TRow>() : PlayerTable(RecordTable<TTable, TRow>.ClassName())
    where TTable : RecordTable<TTable, TRow>, new()
    where TRow : new()
{
    public readonly List<TRow> All = [];

    public override JsonKeyValue Write() => RecordTable<TTable, TRow>.Write(All);

    public override void Read(JsonKeyValue table)
    {
        All.Clear();
        All.AddRange(RecordTable<TTable, TRow>.Read(table));
    }
}
