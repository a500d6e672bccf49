namespace Tessary.Connect;

/// <summary>A table of which the first row sets one record.</summary>
public abstract class RecordResponse<TTable, TRow> : BaseResponse
    where TTable : RecordTable<TTable, TRow>, new()
    where TRow : new()
{
    JsonKeyValue? table;
    TRow row;

    protected TRow Row => row;

    /// <summary>Whether a table without rows makes the reply unreadable; otherwise it gives a blank record.</summary>
    protected virtual bool NeedsRow => true;

    public sealed override string[] Keys() => WireTable<TTable>.Columns();

    public sealed override void ParseResponse(JsonKeyValue table)
    {
        row = RecordTable<TTable, TRow>.Blank();
        if (table.GetDataCount() > 0)
        {
            this.table = table;
            RecordTable<TTable, TRow>.ReadInto(table, 0, ref row, picksLanguage: true);
        }
        else if (NeedsRow) throw new WireFormatException($"{typeof(TTable).Name}: no row");
    }

    /// <summary>Puts the row's cells into a record that also has fields of other origin.</summary>
    protected void CopyTo(ref TRow record)
    {
        if (table is not null) RecordTable<TTable, TRow>.ReadInto(table, 0, ref record, picksLanguage: true);
    }
}
