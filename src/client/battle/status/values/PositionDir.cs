/*
 * Rounds a position to three shorts and packs them with the facing into two ints of a log array.
 * Both SetVector overloads go through Pack, so detail below a hundredth is lost and coordinates
 * stop at 327.67 scene units either way. ToInts and FromInts must keep the same layout.
 */
namespace Tessary.Battle.Unit;

/// <summary>A place and a facing in eight bytes, as the battle log holds them: in hundredths of a scene unit.</summary>
public struct PositionDir
{
    public const float FloatCoord = 0.01f;
    /// <summary>
    /// IntVector steps in one hundredth, so 1000 of them make a scene unit.
    /// </summary>
    public const int IntCoord = 10;
    public const int MinValue = -short.MaxValue, MaxValue = short.MaxValue;

    const ushort FacesRight = 1;

    public short x;
    public short y;
    public short z;
    public ushort flag;

    public PositionDir(IntVector position, DirectionType facing = DirectionType.Left)
    {
        SetVector(position);
        dir = facing;
    }

    public DirectionType dir
    {
        readonly get => (flag & FacesRight) != 0 ? DirectionType.Right : DirectionType.Left;
        // Changes the lowest bit alone; ToInts carries the other fifteen along.
        set => flag = (ushort)(value == DirectionType.Right ? flag | FacesRight : flag & ~FacesRight);
    }

    public readonly Vector3 ToVector3() => new(x * FloatCoord, y * FloatCoord, z * FloatCoord);

    public readonly IntVector ToIntVector() => new(x * IntCoord, y * IntCoord, z * IntCoord);

    public void SetVector(Vector3 v)
    {
        x = Pack(v.X / FloatCoord);
        y = Pack(v.Y / FloatCoord);
        z = Pack(v.Z / FloatCoord);
    }

    public void SetVector(IntVector v)
    {
        x = Pack(v.x / (float)IntCoord);
        y = Pack(v.y / (float)IntCoord);
        z = Pack(v.z / (float)IntCoord);
    }

    /// <returns>How many numbers it wrote.</returns>
    public readonly int ToInts(int[] intv, int index)
    {
        // Without the ushort cast a negative x would overwrite y with ones; x = -1, y = 2 gives
        // 0x0002FFFF.
        intv[index] = (ushort)x | y << 16;
        intv[index + 1] = (ushort)z | flag << 16;
        return 2;
    }

    public void FromInts(int[] intv, int index)
    {
        x = (short)intv[index];
        y = (short)(intv[index] >> 16);
        z = (short)intv[index + 1];
        flag = (ushort)(intv[index + 1] >> 16);
    }

    /// <summary>
    /// Clamps before the cast, which could wrap; halves round to even, so 2.5 gives 2.
    /// </summary>
    static short Pack(float hundredths) => (short)Math.Clamp(MathF.Round(hundredths), MinValue, MaxValue);
}
