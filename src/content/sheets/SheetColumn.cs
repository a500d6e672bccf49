using Ovrane.BinarySheet;

namespace Vantrel.Content.Sheets;

/// <summary>A column and where its cell lies in a row.</summary>
public readonly record struct SheetColumn(string Name, DataType Type, int Offset);
