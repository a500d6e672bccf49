namespace Tessary.Connect;

public delegate ref TField RowField<TRow, TField>(ref TRow row);

/// <summary>One column of a table and the field of the row's record that it belongs to, if it is kept at all.</summary>
public class WireColumn<TRow>(string code)
{
    public readonly string Code = code;

    /// <summary>Its texts may hold both languages.</summary>
    public bool IsShown { get; init; }

    public virtual void Read(string? cell, ref TRow row) { }

    public virtual string? Write(ref TRow row) => "";
}

public sealed class WireColumn<TRow, TField>(
    string code, RowField<TRow, TField> field, Func<string, TField> read, Func<TField, string?> write)
    : WireColumn<TRow>(code)
{
    public override void Read(string? cell, ref TRow row) =>
        field(ref row) = read(cell
            ?? (typeof(TField) == typeof(string) ? "" : throw new WireFormatException("nothing in the cell")));

    public override string? Write(ref TRow row) => write(field(ref row));
}
