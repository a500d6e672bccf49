using System.Reflection;
using System.Runtime.InteropServices;
using Ovrane.BinarySheet;
using Tessary.Master;

namespace Vantrel.Content.Sheets;

/// <summary>The shape of a sheet, taken from its row type.</summary>
public sealed class SheetSchema
{
    const string CompositeKey = "COMPOSITE_KEY";
    const string Checksum = "crc32";

    static readonly Dictionary<Type, string> names =
        MasterConst.masterInfos.ToDictionary(static info => info.Type, static info => info.Name);

    public SheetSchema(MasterSet.Info info)
    {
        SheetName = info.Name;
        RowType = info.Type;
        Columns = [.. info.Type.GetFields(BindingFlags.Instance | BindingFlags.Public)
            .Where(field => field.Name != Checksum)
            .Select(field => SheetColumn.Of(field, (int)Marshal.OffsetOf(info.Type, field.Name)))];
        RowBytes = Marshal.SizeOf(info.Type);
        HasCompositeKey = Columns[0].Name == CompositeKey;
        SourceColumns = HasCompositeKey ? Columns[1..] : Columns;
        KeyColumns = HasCompositeKey ? Columns[1..3] : Columns[..1];
        KeysRepeat = info.Type.IsDefined(typeof(RepeatedKeyAttribute));
    }

    /// <summary>By the names of the sheets.</summary>
    public static IReadOnlyDictionary<string, SheetSchema> All { get; } =
        MasterConst.masterInfos.ToDictionary(static info => info.Name, static info => new SheetSchema(info));

    public string SheetName { get; }

    /// <summary>Declares the columns.</summary>
    public Type RowType { get; }

    /// <summary>In the order of the row, the sheet's key first. The row's checksum is no column.</summary>
    public SheetColumn[] Columns { get; }

    /// <summary>Checksum included.</summary>
    public int RowBytes { get; }

    /// <summary>Whether the key is made up of the two columns after it.</summary>
    public bool HasCompositeKey { get; }

    public bool KeysRepeat { get; }

    /// <summary>The columns that a source fills.</summary>
    public SheetColumn[] SourceColumns { get; }

    /// <summary>The source columns that tell one row from another.</summary>
    public SheetColumn[] KeyColumns { get; }

    /// <summary>What is wrong with a row type: the game would take one column's cells for another's.</summary>
    public static string? FaultOf(Type rowType)
    {
        var fields = rowType.GetFields(BindingFlags.Instance | BindingFlags.Public);
        if (fields[^1] is not { Name: Checksum } last || last.FieldType != typeof(uint))
            return $"its last line must be: public uint {Checksum};";
        var odd = Array.Find(fields, static field =>
            field.Name != CompositeKey && field.FieldType != typeof(int) && field.FieldType != typeof(uint));
        return odd is null ? null : $"{odd.Name} must be an int, or a uint that stands for a text";
    }

    public static string NameOf(Type rowType) => names[rowType];

    public static SheetSchema Of<T>() => new(MasterConst.masterInfos.Single(info => info.Type == typeof(T)));
}
