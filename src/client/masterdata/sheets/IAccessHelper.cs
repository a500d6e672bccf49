namespace Ovrane.BinarySheet;

/// <summary>A sheet's accessor without its row type: what rows need to read their texts and arrays.</summary>
public interface IAccessHelper
{
    /// <summary>False for a file that does not begin as a sheet does, and after disposal.</summary>
    bool IsValid { get; }

    /// <summary>The text of a string cell, decoded anew at each call; null for an empty cell.</summary>
    string? GetString(uint offset);

    /// <summary>Fills the result from an array cell and returns the count; empty texts are left out.</summary>
    int GetStringArray(uint offset, string?[] result);

    int GetIntegerArray<TElement>(uint offset, TElement[] result) where TElement : unmanaged;

    int GetInt24Array(uint offset, int[] result);

    int GetUInt24Array(uint offset, uint[] result);

    /// <summary>
    /// Whether the rows are in the order of their keys and, when <paramref name="preCrc"/> is given, whether
    /// each row's checksum holds with those bytes fed before it.
    /// </summary>
    bool DeepValidation(byte[]? preCrc);
}
