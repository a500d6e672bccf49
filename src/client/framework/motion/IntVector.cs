/*
 * Does vector arithmetic on whole thousandths and converts to and from the engine's float vectors
 * at the edges. The argument type picks the constructor: ints are taken as thousandths, floats as
 * scene units that are scaled and rounded, so (1, 0, 0) is a thousandth while (1f, 0f, 0f) is
 * 1000. Operators return new values; only Set and direct writes to the fields change one in place.
 */
namespace Tessary.Battle.Common;

/// <summary>
/// A place, a distance or a velocity of the battle, in thousandths of a scene unit: x runs along the battle line, y is
/// the height and z the depth. Components stay below 26000, so that their squares add up in 32 bits.
/// </summary>
public struct IntVector(int x, int y, int z) : IEquatable<IntVector>
{
    public const float Coefficient = 1000f;
    public const float Int2Float = 0.001f;

    public int x = x;
    public int y = y;
    public int z = z;

    /// <summary>From scene units.</summary>
    public IntVector(float x, float y, float z) : this(Round(x), Round(y), Round(z))
    {
    }

    public IntVector(Vector3 vector) : this(vector.X, vector.Y, vector.Z)
    {
    }

    public static IntVector zero => default;

    /// <summary>
    /// Added up as ints and only then converted to float: three components of 26000 give
    /// 2,028,000,000, just below the int limit of 2,147,483,647.
    /// </summary>
    public readonly float sqrMagnitude => x * x + y * y + z * z;
    public readonly float magnitude => MathF.Sqrt(sqrMagnitude);
    public readonly bool isNotZero => (x | y | z) != 0;

    /// <summary>The same direction, one scene unit long.</summary>
    public readonly IntVector normalized
    {
        get
        {
            var length = magnitude;
            // Dividing by a float picks the constructor that scales by 1000: (3000, 4000, 0) has
            // length 5000, so 0.6 and 0.8 become 600 and 800. The zero vector stays zero instead
            // of dividing by 0.
            return length > 0 ? new IntVector(x / length, y / length, z / length) : zero;
        }
    }

    public void Set(Vector3 vector) => this = new IntVector(vector);

    public readonly Vector3 ToVector3() => new(x / Coefficient, y / Coefficient, z / Coefficient);

    /// <summary>
    /// The products aren't scaled back: (1000, 0, 0) and (0, 1000, 0) give (0, 0, 1000000).
    /// </summary>
    public static IntVector Cross(IntVector a, IntVector b) =>
        new(a.y * b.z - a.z * b.y, a.z * b.x - a.x * b.z, a.x * b.y - a.y * b.x);

    public static IntVector operator +(IntVector a, IntVector b) => new(a.x + b.x, a.y + b.y, a.z + b.z);

    public static IntVector operator -(IntVector a, IntVector b) => new(a.x - b.x, a.y - b.y, a.z - b.z);

    public static IntVector operator *(IntVector a, int factor) => new(a.x * factor, a.y * factor, a.z * factor);

    /// <summary>
    /// The casts cut towards zero, unlike the rounding constructor: 3 * 0.5f becomes 1 and -3 *
    /// 0.5f becomes -1.
    /// </summary>
    public static IntVector operator *(IntVector a, float factor) =>
        new((int)(a.x * factor), (int)(a.y * factor), (int)(a.z * factor));

    /// <summary>
    /// Whole-number division also drops the remainder, and a divisor of 0 throws.
    /// </summary>
    public static IntVector operator /(IntVector a, int divisor) => new(a.x / divisor, a.y / divisor, a.z / divisor);

    public static bool operator ==(IntVector a, IntVector b) => a.Equals(b);

    public static bool operator !=(IntVector a, IntVector b) => !a.Equals(b);

    /// <summary>
    /// Compares without rounding, so a float vector that lies between two thousandths equals no
    /// IntVector, not even the one made from it.
    /// </summary>
    public static bool operator ==(IntVector a, Vector3 b) =>
        b.X * Coefficient == a.x && b.Y * Coefficient == a.y && b.Z * Coefficient == a.z;

    public static bool operator !=(IntVector a, Vector3 b) => !(a == b);

    public static bool operator ==(Vector3 a, IntVector b) => b == a;

    public static bool operator !=(Vector3 a, IntVector b) => !(b == a);

    public readonly bool Equals(IntVector other) => x == other.x && y == other.y && z == other.z;

    public override readonly bool Equals(object? other) => other is IntVector vector && Equals(vector);

    public override readonly int GetHashCode() => unchecked((x * 397 ^ y) * 397 ^ z);

    public override readonly string ToString() => $"({x}, {y}, {z})";

    /// <summary>
    /// MathF.Round takes ties to the even number, so a product of 2.5 becomes 2 and 3.5 becomes 4.
    /// </summary>
    static int Round(float value) => (int)MathF.Round(value * Coefficient);
}
