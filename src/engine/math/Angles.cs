/*
 * Converts between angles in degrees and quaternions, and handles the degenerate directions and
 * flat axes that would otherwise end in NaN or infinity. Look and InvertFlat take the first three
 * rows of a matrix as its axes, because System.Numerics multiplies row vectors from the left.
 */
namespace Vantrel;

/// <summary>Rotations in the engine's conventions: degrees, applied z, x, y.</summary>
public static class Angles
{
    public const float ToRadians = MathF.PI / 180;
    public const float ToDegrees = 180 / MathF.PI;

    public static Quaternion ToRotation(Vector3 degrees)
    {
        var r = degrees * ToRadians;
        return Quaternion.CreateFromYawPitchRoll(r.Y, r.X, r.Z);
    }

    /// <summary>Each angle from 0 to 360.</summary>
    public static Vector3 FromRotation(Quaternion q)
    {
        // Rounding can push the sine just past 1, where Asin gives NaN.
        var sinX = Math.Clamp(2 * (q.W * q.X - q.Y * q.Z), -1, 1);
        var x = MathF.Asin(sinX);
        float y, z;
        if (MathF.Abs(sinX) > 0.99999f)
        {
            // With x near ±90°, y and z turn about the same axis, so y takes the whole turn and z
            // stays 0.
            y = 2 * MathF.Atan2(q.Y, q.W);
            z = 0;
        }
        else
        {
            y = MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y));
            z = MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z));
        }
        return new Vector3(Wrap(x * ToDegrees), Wrap(y * ToDegrees), Wrap(z * ToDegrees));
    }

    /// <summary>Turns +z towards the direction.</summary>
    public static Quaternion Look(Vector3 direction, Vector3 up)
    {
        if (direction.LengthSquared() < 1e-12f) return Quaternion.Identity;
        var z = Vector3.Normalize(direction);
        var side = Vector3.Cross(up, z);
        // The fallback is for an up along the direction, as when looking straight up: x = (1, 0,
        // 0) and z = (0, 1, 0) then give y = (0, 0, −1).
        var x = side.LengthSquared() < 1e-10f ? Vector3.UnitX : Vector3.Normalize(side);
        var y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(
            new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
    }

    public static Vector3 Divide(Vector3 a, Vector3 b) =>
        new(b.X == 0 ? 0 : a.X / b.X, b.Y == 0 ? 0 : a.Y / b.Y, b.Z == 0 ? 0 : a.Z / b.Z);

    /// <summary>For matrices with a flat axis: treats its length as 1 and gives 0 along it.</summary>
    internal static Matrix4x4 InvertFlat(in Matrix4x4 m)
    {
        var x = new Vector3(m.M11, m.M12, m.M13);
        var y = new Vector3(m.M21, m.M22, m.M23);
        var z = new Vector3(m.M31, m.M32, m.M33);
        // Dividing by the squared length gives the reciprocal: (2, 0, 0) becomes (0.5, 0, 0). This
        // inverts only axes at right angles to each other.
        static Vector3 Part(Vector3 axis) => axis.LengthSquared() < 1e-20f ? Vector3.Zero : axis / axis.LengthSquared();
        var a = Part(x);
        var b = Part(y);
        var c = Part(z);
        var t = m.Translation;
        return new Matrix4x4(a.X, b.X, c.X, 0, a.Y, b.Y, c.Y, 0, a.Z, b.Z, c.Z, 0,
            -Vector3.Dot(t, a), -Vector3.Dot(t, b), -Vector3.Dot(t, c), 1);
    }

    /// <summary>
    /// Adds one turn at most: −30 becomes 330.
    /// </summary>
    static float Wrap(float degrees) => degrees < 0 ? degrees + 360 : degrees;
}
