using System.Buffers;

namespace Vantrel;

/// <summary>A pooled copy of a list, to walk while callbacks change the original.</summary>
readonly ref struct Snapshot<T>
{
    readonly T[] buffer;
    readonly int count;

    public Snapshot(IReadOnlyList<T> list)
    {
        count = list.Count;
        buffer = ArrayPool<T>.Shared.Rent(count);
        for (var i = 0; i < count; i++) buffer[i] = list[i];
    }

    public ReadOnlySpan<T> Items => buffer.AsSpan(0, count);

    public void Dispose()
    {
        Array.Clear(buffer, 0, count);
        ArrayPool<T>.Shared.Return(buffer);
    }
}
