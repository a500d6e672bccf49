using System.Reflection;
using Ovrane.BinarySheet;
using Tessary.Master;

namespace Vantrel.Content.Sheets;

/// <summary>A column, where its cell lies in a row, and what it holds.</summary>
public sealed record SheetColumn(string Name, DataType Type, int Offset, WordAttribute? Word, bool IsOptional)
{
    public static SheetColumn Of(FieldInfo field, int offset) => new(field.Name, TypeOf(field), offset,
        field.GetCustomAttribute<WordAttribute>(), field.IsDefined(typeof(OrNoneAttribute)));

    static DataType TypeOf(FieldInfo field) =>
        field.FieldType == typeof(int) ? DataType.Int32
        : field.FieldType == typeof(ulong) ? DataType.UInt64
        : DataType.String;
}
