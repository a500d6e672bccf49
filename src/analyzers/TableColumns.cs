using System;
using System.Linq;
using Microsoft.CodeAnalysis;

namespace Vantrel.Analyzers;

/// <summary>What the generator has to know of a row type. Equal ones are not written again.</summary>
sealed class TableColumns : IEquatable<TableColumns>
{
    public TableColumns(INamedTypeSymbol row)
    {
        var columns = row.GetMembers().OfType<IFieldSymbol>().Where(static field => field.Name != "crc32").ToArray();
        var keys = columns[0].Name == "COMPOSITE_KEY" ? columns.Skip(1).Take(2).ToArray() : [columns[0]];
        Name = row.Name;
        Texts = [.. columns.Where(IsText).Select(static column => column.Name)];
        Keys = [.. keys.Select(static column => column.Name)];
        KeyType = !keys.Any(IsText) ? "int" : keys.Length == 1 ? "string" : "";
        KeysRepeat = row.GetAttributes().Any(static mark => mark.AttributeClass!.Name == "RepeatedKeyAttribute");
    }

    public string Name { get; }

    public string[] Texts { get; }

    /// <summary>The columns that a row is found by: one, or two that make up the sheet's key.</summary>
    public string[] Keys { get; }

    /// <summary>Empty for two keys with a text among them: no look-up finds those.</summary>
    public string KeyType { get; }

    public bool KeysRepeat { get; }

    public bool Equals(TableColumns? other) =>
        other is not null && (Name, KeyType, KeysRepeat) == (other.Name, other.KeyType, other.KeysRepeat)
        && Texts.SequenceEqual(other.Texts) && Keys.SequenceEqual(other.Keys);

    public override bool Equals(object? other) => Equals(other as TableColumns);

    public override int GetHashCode() => Name.GetHashCode();

    static bool IsText(IFieldSymbol column) => column.Type.SpecialType == SpecialType.System_UInt32;
}
