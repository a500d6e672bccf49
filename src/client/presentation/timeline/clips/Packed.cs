using System.Runtime.CompilerServices;

namespace Ovrane.Timeline;

/// <summary>Clips keep rare values in arrays that are only as long as needed, and small ones in flag words.</summary>
static class Packed
{
    public static T At<T>(T[]? values, int index, T absent) =>
        values != null && (uint)index < values.Length ? values[index] : absent;

    /// <summary>An array that lacks the entry grows to hold it, and to at least the given length.</summary>
    public static void Put<T>(ref T[]? values, int index, T value, int length = 0)
    {
        if (values == null || values.Length <= index) Array.Resize(ref values, Math.Max(length, index + 1));
        values[index] = value;
    }

    public static T[]? Copy<T>(T[]? values) => values == null ? null : [.. values];

    public static int With(int word, int bits, bool on) => on ? word | bits : word & ~bits;

    public static T With<T>(T word, T bits, bool on) where T : struct, Enum =>
        Unsafe.BitCast<int, T>(With(Unsafe.BitCast<T, int>(word), Unsafe.BitCast<T, int>(bits), on));

    public static int Field(int word, int shift, int mask) => word >> shift & mask;

    public static int WithField(int word, int shift, int mask, int value) => word & ~(mask << shift) | value << shift;
}
