/*
 * Distance returns a square, and the tests square only their length argument, so they expect
 * Distance's result and no root is needed.
 */
namespace Tessary.Common;

/// <summary>Distances on the ground: squared, and without regard to height. Lengths are plain.</summary>
public static class Calc
{
    public static float Distance(Vector3 other, Vector3 owner)
    {
        var x = other.X - owner.X;
        var z = other.Z - owner.Z;
        return x * x + z * z;
    }

    /// <summary>
    /// For offsets of 3 and 4 Distance gives 25; against length 5 this is false, while
    /// IsDistanceInside is true.
    /// </summary>
    public static bool IsDistanceIn(float distance, float length) => distance < length * length;

    public static bool IsDistanceInside(float distance, float length) => distance <= length * length;

    public static bool IsDistanceOver(float distance, float length) => distance > length * length;

    public static bool IsDistanceOverside(float distance, float length) => distance >= length * length;
}
