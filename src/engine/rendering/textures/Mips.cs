using System.Runtime.InteropServices;

namespace Vantrel.Rendering;

/// <summary>Smaller and smaller copies of a picture, each half as wide and high, down to one pixel.</summary>
static class Mips
{
    const int Whole = 256;
    const uint Odd = 0x00ff00ff, Half = 0x00800080;

    public static (int Width, int Height) Below((int Width, int Height) size) =>
        (Math.Max(1, size.Width / 2), Math.Max(1, size.Height / 2));

    /// <summary>The picture's pixels with those of all its copies.</summary>
    public static int CountPixels(int width, int height)
    {
        var count = width * height;
        for (var size = (width, height); size != (1, 1);)
        {
            size = Below(size);
            count += size.width * size.height;
        }
        return count;
    }

    /// <summary>Fills in the copies behind the picture.</summary>
    /// <param name="all">RGBA, 8 bits each, with room for <see cref="CountPixels"/>.</param>
    public static void Fill(Span<byte> all, int width, int height)
    {
        var rest = MemoryMarshal.Cast<byte, uint>(all);
        for (var size = (width, height); size != (1, 1);)
        {
            var from = rest[..(size.width * size.height)];
            rest = rest[from.Length..];
            Shrink(from, size, rest, Below(size));
            size = Below(size);
        }
    }

    static void Shrink(ReadOnlySpan<uint> from, (int Width, int Height) size, Span<uint> to,
        (int Width, int Height) smaller)
    {
        Span<(int Left, int Right, uint Share)> columns = new (int, int, uint)[smaller.Width];
        for (var x = 0; x < columns.Length; x++) columns[x] = Neighbours(x, size.Width, smaller.Width);
        for (var y = 0; y < smaller.Height; y++)
        {
            var (low, high, share) = Neighbours(y, size.Height, smaller.Height);
            var lower = from.Slice(low * size.Width, size.Width);
            var upper = from.Slice(high * size.Width, size.Width);
            var row = to.Slice(y * smaller.Width, smaller.Width);
            for (var x = 0; x < row.Length; x++)
            {
                var (left, right, part) = columns[x];
                row[x] = Mix(Mix(lower[left], lower[right], part), Mix(upper[left], upper[right], part), share);
            }
        }
    }

    /// <summary>The two pixels around the middle of a smaller one, and the second one's share in 256ths.</summary>
    static (int First, int Second, uint Share) Neighbours(int at, int length, int smaller)
    {
        var middle = (int)((at + 0.5f) * length / smaller * Whole) - Whole / 2;
        var first = middle / Whole;
        return (first, Math.Min(first + 1, length - 1), (uint)(middle % Whole));
    }

    /// <summary>Two of the four bytes at a time.</summary>
    static uint Mix(uint one, uint other, uint share)
    {
        var rest = Whole - share;
        var even = (one & Odd) * rest + (other & Odd) * share + Half >> 8 & Odd;
        var odd = (one >> 8 & Odd) * rest + (other >> 8 & Odd) * share + Half & ~Odd;
        return even | odd;
    }
}
