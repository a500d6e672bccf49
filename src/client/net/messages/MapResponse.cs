namespace Tessary.Connect;

/// <summary>
/// A table that fills a map by id: all of it, or in the other modes the entries that its rows name. A full table names
/// each id once.
/// </summary>
public abstract class MapResponse<TTable, TRow> : RowsResponse<TTable, TRow>
    where TTable : RecordTable<TTable, TRow>, new()
    where TRow : new()
{
    protected abstract Dictionary<int, TRow> Target { get; }

    protected abstract int Key(in TRow row);

    public override void ParseResponse(JsonKeyValue table)
    {
        base.ParseResponse(table);
        if (!IsReceiveDefault()) return;
        var seen = new HashSet<int>(Rows.Length);
        foreach (ref readonly var row in Rows.AsSpan())
            if (!seen.Add(Key(row))) throw new WireFormatException($"{typeof(TTable).Name}: an id repeats");
    }

    public override void Receive()
    {
        var target = Target;
        if (IsReceiveDefault()) target.Clear();
        foreach (ref readonly var row in Rows.AsSpan())
        {
            if (IsReceiveDelete()) target.Remove(Key(row));
            else target[Key(row)] = row;
        }
    }
}
