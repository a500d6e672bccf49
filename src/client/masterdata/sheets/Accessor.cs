using System.Runtime.CompilerServices;
using System.Text;

namespace Ovrane.BinarySheet;

/// <summary>
/// The rows of one sheet. Every search goes by the sheet's key column, gives the row's index or -1, and
/// fills <c>row</c> with the row or with <see cref="Zero"/>. The caller picks the search that fits the key.
/// </summary>
public sealed class Accessor<T> : SheetReader, IEnumerable<T> where T : unmanaged
{
    const int KeyBufferBytes = 256;

    /// <summary>Takes the bytes of a sheet file over: they must not change any more.</summary>
    /// <exception cref="InvalidDataException">The file is cut off or no sheet.</exception>
    public Accessor(byte[] file) : this() => Open(file);

    Accessor() : base(Unsafe.SizeOf<T>())
    {
    }

    /// <summary>A sheet without rows.</summary>
    public static Accessor<T> Empty { get; } = new();

    /// <summary>The row of a miss: every number 0, every text empty.</summary>
    public T Zero => default;

    public void GetRow(int index, out T row) => row = MemoryMarshal.Read<T>(RowAt(index));

    public T GetRow(int index)
    {
        GetRow(index, out var row);
        return row;
    }

    public int FindInt8(sbyte key, out T row) => RowOf(Find(new NumberOrder<sbyte>(key)), out row);
    public int FindUInt8(byte key, out T row) => RowOf(Find(new NumberOrder<byte>(key)), out row);
    public int FindInt16(short key, out T row) => RowOf(Find(new NumberOrder<short>(key)), out row);
    public int FindUInt16(ushort key, out T row) => RowOf(Find(new NumberOrder<ushort>(key)), out row);
    public int FindInt24(int key, out T row) => RowOf(Find(new Int24Order(key)), out row);
    public int FindUInt24(uint key, out T row) => RowOf(Find(new UInt24Order(key)), out row);
    public int FindInt32(int key, out T row) => RowOf(Find(new NumberOrder<int>(key)), out row);
    public int FindUInt32(uint key, out T row) => RowOf(Find(new NumberOrder<uint>(key)), out row);
    public int FindInt64(long key, out T row) => RowOf(Find(new NumberOrder<long>(key)), out row);
    public int FindUInt64(ulong key, out T row) => RowOf(Find(new NumberOrder<ulong>(key)), out row);

    public int FindCompositeKey(uint key, ushort secondary, out T row) =>
        FindCompositeKey(key, (uint)secondary, out row);

    public int FindCompositeKey(uint key, uint secondary, out T row) =>
        FindUInt64((ulong)key << 32 | secondary, out row);

    public int FindString(string key, out T row)
    {
        var length = Encoding.UTF8.GetByteCount(key);
        var utf8Key = length <= KeyBufferBytes ? stackalloc byte[length] : new byte[length];
        Encoding.UTF8.GetBytes(key, utf8Key);
        return FindString(utf8Key, out row);
    }

    /// <summary>The key ends at its first 0 byte, like the texts of the sheet.</summary>
    public int FindString(ReadOnlySpan<byte> utf8Key, out T row)
    {
        var end = utf8Key.IndexOf((byte)0);
        return RowOf(Find(new TextOrder(end < 0 ? utf8Key : utf8Key[..end])), out row);
    }

    public IEnumerator<T> GetEnumerator()
    {
        for (var i = 0; i < NumOfRows; i++)
            yield return GetRow(i);
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    int RowOf(int index, out T row)
    {
        if (index < 0) row = default;
        else GetRow(index, out row);
        return index;
    }
}
