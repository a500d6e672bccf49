namespace Tessary.Connect;

/// <summary>
/// A table that fills a list in row order. When <see cref="IsSame"/> tells entries apart, an update replaces the first
/// entry that matches or appends, and a deletion removes it.
/// </summary>
public abstract class ListResponse<TTable, TRow> : RowsResponse<TTable, TRow>
    where TTable : RecordTable<TTable, TRow>, new()
    where TRow : new()
{
    protected abstract List<TRow> Target { get; }

    protected virtual bool IsSame(in TRow entry, in TRow row) => false;

    public override void Receive()
    {
        if (!IsReceiveDefault())
        {
            MergeRows();
            return;
        }
        var target = Target;
        target.Clear();
        target.AddRange(Rows);
    }

    /// <summary>
    /// Each row replaces the entry that it stands for, or is appended; in delete mode that entry goes.
    /// </summary>
    protected void MergeRows()
    {
        var target = Target;
        foreach (ref readonly var row in Rows.AsSpan())
            Merge(target, row);
    }

    void Merge(List<TRow> target, in TRow row)
    {
        var index = 0;
        while (index < target.Count && !IsSame(target[index], row))
            index++;
        if (IsReceiveDelete())
        {
            if (index < target.Count) target.RemoveAt(index);
        }
        else if (index < target.Count) target[index] = row;
        else target.Add(row);
    }
}
