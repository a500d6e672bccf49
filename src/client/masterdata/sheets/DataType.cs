namespace Ovrane.BinarySheet;

/// <summary>The kind of a column, as the sheet file names it.</summary>
public enum DataType
{
    Boolean = 0,
    Int8 = 1,
    Int16 = 2,
    Int24 = 3,
    Int32 = 4,
    Int64 = 5,
    UInt8 = 6,
    UInt16 = 7,
    UInt24 = 8,
    UInt32 = 9,
    UInt64 = 10,
    String = 16,
    DateTime = 17,
    Array = 128,
}
