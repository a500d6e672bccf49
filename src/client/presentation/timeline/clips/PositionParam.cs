namespace Ovrane.Timeline;

/// <summary>Where a bullet starts, or what it aims at.</summary>
public struct PositionParam
{
    [Flags]
    public enum Flag
    {
        isValidX = 1, isValidY = 2, isValidZ = 4,
        isFixedHeight = 8,
        /// <summary>The point is taken when the bullet is made, not when its delay ends.</summary>
        isReserveTiming = 16,
        applyUnitScaleToOfs = 32,
        /// <summary>The unit that an earlier bullet hit stands for the target.</summary>
        bulletHitTarget = 1 << 16,
        inheritOfsScale = 1 << 19, inheritRndScale = 1 << 20, inheritRadiusScale = 1 << 21,
    }

    public const int AllAxes = 7;
    const int typeVerShift = 28;
    const int typeVerMask = 15;
    const int LinkageShift = 8;
    const int LinkageMask = 15;

    /// <summary>The kind of point; see MuzzleUtil.</summary>
    public int type;
    public Vector3 ofs;
    /// <summary>How far the point strays to either side at random.</summary>
    public Vector3 range;
    public int flag;
    public float fixedHeight;
    public int targBullet;

    public bool isReserveTiming
    {
        readonly get => hasFlg(Flag.isReserveTiming);
        set => setFlg(Flag.isReserveTiming, value);
    }
    public bool isFixedHeight { readonly get => hasFlg(Flag.isFixedHeight); set => setFlg(Flag.isFixedHeight, value); }
    public bool bulletHitTarget
    {
        readonly get => hasFlg(Flag.bulletHitTarget);
        set => setFlg(Flag.bulletHitTarget, value);
    }
    public bool inheritOfsScale
    {
        readonly get => hasFlg(Flag.inheritOfsScale);
        set => setFlg(Flag.inheritOfsScale, value);
    }
    public bool inheritRndScale
    {
        readonly get => hasFlg(Flag.inheritRndScale);
        set => setFlg(Flag.inheritRndScale, value);
    }
    public bool inheritRadiusScale
    {
        readonly get => hasFlg(Flag.inheritRadiusScale);
        set => setFlg(Flag.inheritRadiusScale, value);
    }
    public int validDir { readonly get => flag & AllAxes; set => flag = Packed.WithField(flag, 0, AllAxes, value); }

    public int billboardLinkage
    {
        readonly get => Packed.Field(flag, LinkageShift, LinkageMask);
        set => flag = Packed.WithField(flag, LinkageShift, LinkageMask, value);
    }

    public void Init()
    {
        flag = 0;
        CheckVersion();
    }

    /// <summary>Before version 1 offsets always grew with the unit.</summary>
    public void CheckVersion()
    {
        if (GetVersion() != 0) return;
        SetVersion(1);
        inheritOfsScale = true;
    }

    public readonly int GetVersion() => Packed.Field(flag, typeVerShift, typeVerMask);

    public void SetVersion(int version) => flag = Packed.WithField(flag, typeVerShift, typeVerMask, version);

    public readonly bool hasFlg(Flag bits) => (flag & (int)bits) != 0;

    public void setFlg(Flag bits, bool on) => flag = Packed.With(flag, (int)bits, on);
}
