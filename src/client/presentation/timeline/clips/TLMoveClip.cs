/*
 * Describes a move by a mode, curves, an offset and one packed word, mflags. That word mixes
 * single-bit switches with small numeric fields: side, axis, validDir, closeMode and adjustMode
 * each own a range of bits. Switches are read through hasMFlag, fields through their properties,
 * which mask out the rest. Initialize builds both curves before the base class goes on.
 */
namespace Ovrane.Timeline;

/// <summary>Moves the timeline's unit.</summary>
public sealed class TLMoveClip : TLBaseClip
{
    public enum Mode
    {
        /// <summary>Along the curve.</summary>
        Simple,
        /// <summary>To a place beside the target.</summary>
        Adjusted,
        /// <summary>Towards the target, as far as needed.</summary>
        Close,
        /// <summary>Placed at once.</summary>
        Init,
    }

    [Flags]
    public enum MFlags
    {
        /// <summary>
        /// Side values are numbers in the low four bits, not flags to be combined: 3 is
        /// SideTargBack, not front and distant together. The same holds for the axis values, four
        /// bits higher.
        /// </summary>
        SideClose = 0, SideDistant = 1, SideTargFront = 2, SideTargBack = 3, SideMask = 15,
        AxisAlign = 0, AxisFree = 1 << MoveAxisShift, AxisReverse = 2 << MoveAxisShift,
        AxisStrictAlign = 3 << MoveAxisShift, AxisMask = 15 << MoveAxisShift,
        IgnoreScale = 1 << 8, LookAtTarg = 1 << 9,
        /// <summary>
        /// ValidX is bit 10 and ValidZ bit 12, which is why validDir reads 1 and 4.
        /// </summary>
        ValidX = 1 << ValidShift, ValidZ = 4 << ValidShift,
        CloseModeKeepTime = 0, CloseModeKeepVel = 1 << CloseModeShift, CloseModeMask = 3 << CloseModeShift,
        StrictAlignment = 1 << 15, RefGroundPos = 1 << 16, IgnoreGravity = 1 << 17, NoChangeDir = 1 << 18,
        StopAtEndTimeline = 1 << 19,
        AdjustModeCurve = 0, AdjustModeSpeed = 1 << AdjustModeShift, AdjustModeMask = 3 << AdjustModeShift,
        SpeedScale = 1 << 22, InheritSimpleCvScale = 1 << 23,
    }

    public const int MoveAxisShift = 4;
    public const int ValidShift = 10;
    public const int CloseModeShift = 13;
    public const int AdjustModeShift = 20;

    public TLVectorCurve? pos;
    /// <summary>The speed of an adjusted move that goes by speed.</summary>
    public TLFloatCurve? fcv1;
    public Vector3 ofs;
    public MFlags mflags;
    public Mode mode;
    public int dirChgFrames;
    /// <summary>The owner's point from which the unit is placed; 0 for the owner's position.</summary>
    public int muzzle;

    public TLMoveClip() => type = TLClipType.Move;

    /// <summary>
    /// The old field is cleared before the new value is merged in. The value must already sit in
    /// the field's own bits, as the enum's members do, or it would change its neighbours. Setting
    /// axis to AxisReverse on 18 (AxisFree and SideTargFront) clears it to 2 and gives 34.
    /// </summary>
    public MFlags side { get => mflags & MFlags.SideMask; set => mflags = mflags & ~MFlags.SideMask | value; }
    public MFlags axis { get => mflags & MFlags.AxisMask; set => mflags = mflags & ~MFlags.AxisMask | value; }
    public MFlags closeMode
    {
        get => mflags & MFlags.CloseModeMask;
        set => mflags = mflags & ~MFlags.CloseModeMask | value;
    }
    public MFlags adjustMode
    {
        get => mflags & MFlags.AdjustModeMask;
        set => mflags = mflags & ~MFlags.AdjustModeMask | value;
    }
    /// <summary>
    /// This and closeMaxDist are views of ofs, so setting ofs changes both.
    /// </summary>
    public float closeOffset { get => ofs.X; set => ofs.X = value; }
    public float closeMaxDist { get => ofs.Y; set => ofs.Y = value; }
    public bool ignoreScale => hasMFlag(MFlags.IgnoreScale);
    public bool lookAtTarg => hasMFlag(MFlags.LookAtTarg);
    public bool strictAlignment => hasMFlag(MFlags.StrictAlignment);
    public bool refGroundPos => hasMFlag(MFlags.RefGroundPos);
    public bool noChangeDir => hasMFlag(MFlags.NoChangeDir);
    public bool stopAtEndTimeline => hasMFlag(MFlags.StopAtEndTimeline);
    public bool speedScale => hasMFlag(MFlags.SpeedScale);
    public bool inheritSimpleCvScale => hasMFlag(MFlags.InheritSimpleCvScale);

    /// <summary>1 for x, 4 for z, 5 for both.</summary>
    public int validDir
    {
        // Takes and gives a plain number, unlike the properties above, whose values stay shifted.
        get => Packed.Field((int)mflags, ValidShift, PositionParam.AllAxes);
        set => mflags = (MFlags)Packed.WithField((int)mflags, ValidShift, PositionParam.AllAxes, value);
    }

    public override void Initialize()
    {
        pos?.Init();
        fcv1?.Init();
        base.Initialize();
    }

    /// <summary>
    /// Any shared bit is enough, so don't test a numeric field with it: AxisStrictAlign (48) would
    /// also match AxisFree (16), and a member that is 0 never matches.
    /// </summary>
    public bool hasMFlag(MFlags bits) => (mflags & bits) != 0;

    public void setMFlag(bool on, MFlags bits) => mflags = Packed.With(mflags, bits, on);
}
