/*
 * Describes the launch of a bullet or effect, with common settings in fields and rarer ones in the
 * arrays vecs, fvals and ivals, which may be null or short. Named properties map to fixed slots of
 * these arrays, and their getters give a default for a slot that isn't there. Their setters touch
 * an array only when the value differs from what a read would give. Switches are bits, either in
 * bflg or in two words of ivals, one of which also carries the scale anchor. Initialize prepares
 * the curves that exist and then goes on to the children.
 */
namespace Ovrane.Timeline;

/// <summary>
/// The numbers follow from the order, from Stay at 0 to Inherit at 9, so a kind put in the middle
/// would shift the meaning of the numbers behind it.
/// </summary>
public enum BulletActionType { Stay, Aim, Following, Homing, Spark, Curve, Awake, FixedDir, Rotation, Inherit }

/// <summary>The side of a hit shape that stays when it grows: a horizontal and a vertical choice, added.</summary>
[Flags]
public enum ScaleAnchorType { Center = 0, Left = 1, Right = 2, Middle = Center, Top = 4, Bottom = 8 }

/// <summary>Launches a bullet, an effect or both in one, which lives for the clip's length.</summary>
public sealed class TLBulletClip : TLBaseClip
{
    [Flags]
    public enum BFlag
    {
        hasCollision = 1 << 0, hasEffect = 1 << 1, deleteOnHit = 1 << 2, inheritMuzzleRotate = 1 << 3,
        inheritMuzzleScale = 1 << 4, ignoreUnitDir = 1 << 5, deleteOnStateChange = 1 << 6,
        referenceScaleForRandom = 1 << 7, motionLoop = 1 << 8, billboardX = 1 << 9, billboardY = 1 << 10,
        isResetBlockGravity = 1 << 11, useSe = 1 << 12, enableEffAlpha = 1 << 13, enableEffOfs = 1 << 14,
        homingDir = 1 << 15, suddenHit = 1 << 16, roundAttach = 1 << 17, roundRevClockWise = 1 << 18,
        lookForward = 1 << 19, stopAtEndTimeline = 1 << 20, deleteOnGround = 1 << 21, inheritOtherEffect = 1 << 22,
        indexMode = 1 << 23, reverseRotY = 1 << 24,
    }

    /// <summary>
    /// Kept in slot 2 of ivals instead of bflg, so all are off while that slot does not exist.
    /// </summary>
    [Flags]
    public enum HomingFlg { resetOnHit = 1, usePrimaryDir = 2, linkOtherBullet = 4 }

    /// <summary>
    /// Shares slot 7 of ivals with the scale anchor, which takes bits 8 to 11; a new flag has to
    /// stay clear of those.
    /// </summary>
    [Flags]
    public enum ScaleFlg
    {
        inheritMoveScale = 1, inheritSpeedScale = 2, inheritCollisionScale = 4, inheritEffectScale = 8,
        useKbScale = 16, applyUnitScaleType = 32,
    }

    /// <summary>Whom a sudden hit reaches. Master: whom the bullet's row and the skill say.</summary>
    public enum HitCheckMode { Master, TargetOnly, TargetAll, OwnerOnly, NobodyHit, NeverHit }

    public const int NumVecs = 3;
    public const int NumFVals = 2;
    /// <summary>
    /// Covers slots 0 to 8. The first write that needs room makes the array this long at once,
    /// which spares a resize for each later slot.
    /// </summary>
    public const int NumIVals = 9;
    const int HomingWord = 2;
    const int ScaleWord = 7;
    const int AnchorShift = 8;
    const int AnchorMask = 15;

    public BFlag bflg;
    public int delayFrame;
    /// <summary>In index mode a place in the skill's list, as are <see cref="effId"/> and <see cref="seId"/>.</summary>
    public int bulletId;
    /// <summary>Frames until a unit may be hit again; 0 for never.</summary>
    public int hitInterval;
    /// <summary>
    /// Slot 0 is the homing direction or circling axis, 1 the effect's offset, 2 the offset of its
    /// scale.
    /// </summary>
    public Vector3[]? vecs;
    public float[]? fvals;
    public int[]? ivals;
    public int effId;
    public int layer;
    public int trigNo;
    public int trigFrame;
    public int colorTrig;
    public int effDeleteDelayFrame;
    public TLVectorCurve? effRotation;
    public TLVectorCurve? effScale;
    public TLFloatCurve? effAlpha;
    public int motionId;
    public BulletActionType actionType;
    /// <summary>
    /// A struct held in a plain field, so its members can be set in place; a property would hand
    /// out a copy. The constructor leaves its flags at 0, which is version 0 until Init or
    /// CheckVersion runs on it.
    /// </summary>
    public PositionParam muzzle;
    public PositionParam aim;
    public TLFloatCurve? speed;
    public TLVectorCurve? move;
    /// <summary>The radius of a circling bullet.</summary>
    public TLFloatCurve? fcv1;
    public TLFloatCurve? effSpeed;
    /// <summary>Degrees of the largest turn, frames between turns, degrees at which homing gives up.</summary>
    public Vector3 homingParam;
    public int seId;

    public TLBulletClip() => type = TLClipType.Bullet;

    public bool hasCollision => hasBulletFlg(BFlag.hasCollision);
    public bool hasEffect => hasBulletFlg(BFlag.hasEffect);
    public bool deleteOnHit => hasBulletFlg(BFlag.deleteOnHit);
    public bool ignoreUnitDir => hasBulletFlg(BFlag.ignoreUnitDir);
    public bool deleteOnStateChange => hasBulletFlg(BFlag.deleteOnStateChange);
    public bool motionLoop => hasBulletFlg(BFlag.motionLoop);
    public bool resetBlockGravity => hasBulletFlg(BFlag.isResetBlockGravity);
    public bool useSe => hasBulletFlg(BFlag.useSe);
    public bool enableEffAlpha => hasBulletFlg(BFlag.enableEffAlpha);
    public bool enableEffOfs => hasBulletFlg(BFlag.enableEffOfs);
    public bool homingDir => hasBulletFlg(BFlag.homingDir);
    public bool suddenHit => hasBulletFlg(BFlag.suddenHit);
    public bool roundAttach => hasBulletFlg(BFlag.roundAttach);
    public bool roundRevClockWise => hasBulletFlg(BFlag.roundRevClockWise);
    public bool lookForward => hasBulletFlg(BFlag.lookForward);
    public bool stopAtEndTimeline => hasBulletFlg(BFlag.stopAtEndTimeline);
    public bool deleteOnGround => hasBulletFlg(BFlag.deleteOnGround);
    public bool inheritOtherEffect => hasBulletFlg(BFlag.inheritOtherEffect);
    public bool indexMode => hasBulletFlg(BFlag.indexMode);
    public bool reverseRotY => hasBulletFlg(BFlag.reverseRotY);

    public bool inheritMoveScale => hasScaleFlg(ScaleFlg.inheritMoveScale);
    public bool inheritSpeedScale => hasScaleFlg(ScaleFlg.inheritSpeedScale);
    public bool inheritCollisionScale => hasScaleFlg(ScaleFlg.inheritCollisionScale);
    public bool inheritEffectScale => hasScaleFlg(ScaleFlg.inheritEffectScale);
    public bool useKbScale => hasScaleFlg(ScaleFlg.useKbScale);
    public bool applyUnitScaleType => hasScaleFlg(ScaleFlg.applyUnitScaleType);

    public bool resetHomingOnHit => HasHomingFlg(HomingFlg.resetOnHit);
    public bool enableHomingPrimaryDir => HasHomingFlg(HomingFlg.usePrimaryDir);
    public bool useHomingLinkOtherBullet => HasHomingFlg(HomingFlg.linkOtherBullet);

    /// <summary>
    /// Slots 2 and 7 are missing from this list because they hold the homing and scale words. The
    /// second argument of each getter and the last of each setter must agree, or a skipped write
    /// would read back as another value.
    /// </summary>
    public int muzzleBulletId { get => GetIVal(0, 0); set => SetIVal(0, value, 0); }
    public int inheritBulletId { get => GetIVal(1, 0); set => SetIVal(1, value, 0); }
    public int homingDelay { get => GetIVal(3, 0); set => SetIVal(3, value, 0); }
    public int homingLimitFrame { get => GetIVal(4, 0); set => SetIVal(4, value, 0); }
    public int homingPrimaryDir { get => GetIVal(5, 0); set => SetIVal(5, value, 0); }
    public int homingLinkOtherBullet { get => GetIVal(6, 0); set => SetIVal(6, value, 0); }
    public HitCheckMode hitCheckMode { get => (HitCheckMode)GetIVal(8, 0); set => SetIVal(8, (int)value, 0); }
    /// <summary>
    /// The default is 1, not 0, so an unset scale changes nothing when multiplied; SetFVal fills
    /// new slots to match.
    /// </summary>
    public float kbScale { get => GetFVal(1, 1); set => SetFVal(1, value, 1); }
    public Vector3 homingDirection { get => GetVec(0, default); set => SetVec(0, value, default); }
    /// <summary>
    /// The same slot as homingDirection: a clip can hold a homing direction or a circling axis, not
    /// both.
    /// </summary>
    public Vector3 roundAxis { get => homingDirection; set => homingDirection = value; }
    public Vector3 effOfs { get => GetVec(1, default); set => SetVec(1, value, default); }
    public Vector3 effScaleOfs { get => GetVec(2, default); set => SetVec(2, value, default); }
    /// <summary>
    /// Borrows the muzzle's fixed height, so setting the phase also changes what muzzle.fixedHeight
    /// reads.
    /// </summary>
    public float roundPhase { get => muzzle.fixedHeight; set => muzzle.fixedHeight = value; }

    public ScaleAnchorType collisionScaleAnchor
    {
        // Right with Top is 2 + 4 = 6, stored as 6 << 8 = 1536; shifting back by 8 and masking
        // with 15 gives 6 again.
        get => (ScaleAnchorType)Packed.Field(GetIVal(ScaleWord, 0), AnchorShift, AnchorMask);
        // Starts from the current word so that the scale flags in the low bits survive. The value
        // must lie within 0 to 15, since WithField does not mask it.
        set => SetIVal(ScaleWord, Packed.WithField(GetIVal(ScaleWord, 0), AnchorShift, AnchorMask, (int)value), 0);
    }

    public override void Initialize()
    {
        // Curves are optional, and a null one is skipped. A curve field added to this class needs
        // its own line here, as the base method only walks the children.
        effRotation?.Init();
        effScale?.Init();
        effAlpha?.Init();
        effSpeed?.Init();
        speed?.Init();
        move?.Init();
        fcv1?.Init();
        base.Initialize();
    }

    /// <summary>
    /// True if at least one of the given bits is set, so asking for hasCollision | hasEffect is
    /// also satisfied by an effect alone.
    /// </summary>
    public bool hasBulletFlg(BFlag bits) => (bflg & bits) != 0;

    /// <summary>
    /// The enum overload of With reinterprets the value as an int, so BFlag must keep its 32-bit
    /// underlying type.
    /// </summary>
    public void setBulletFlg(bool on, BFlag bits) => bflg = Packed.With(bflg, bits, on);

    public bool hasScaleFlg(ScaleFlg bits) => (GetIVal(ScaleWord, 0) & (int)bits) != 0;

    public void setScaleFlg(bool on, ScaleFlg bits) => SetBits(ScaleWord, (int)bits, on);

    public bool HasHomingFlg(HomingFlg bits) => (GetIVal(HomingWord, 0) & (int)bits) != 0;

    public void SetHomingFlg(HomingFlg bits, bool on) => SetBits(HomingWord, (int)bits, on);

    public int GetIVal(int index, int absent) => Packed.At(ivals, index, absent);

    public float GetFVal(int index, float absent) => Packed.At(fvals, index, absent);

    public Vector3 GetVec(int index, Vector3 absent) => Packed.At(vecs, index, absent);

    public void SetIVal(int index, int value, int absent)
    {
        // Writing a default to a missing slot allocates nothing. With ivals null, homingDelay = 0
        // leaves it null, while homingDelay = 5 creates nine entries, all 0 but slot 3.
        if (GetIVal(index, absent) != value) Packed.Put(ref ivals, index, value, NumIVals);
    }

    public void SetFVal(int index, float value, float absent)
    {
        if (GetFVal(index, absent) == value) return;
        // A resize would leave new slots at 0, so the missing ones are filled with 1 first.
        // Setting kbScale to 2 on a null array gives 1, 2.
        for (var i = fvals?.Length ?? 0; i < NumFVals; i++) Packed.Put(ref fvals, i, 1f);
        // The loop has ensured at least two entries, which makes indexes 0 and 1 valid here.
        fvals![index] = value;
    }

    public void SetVec(int index, Vector3 value, Vector3 absent)
    {
        // New slots become zero vectors, which matches the default that the properties above pass.
        if (GetVec(index, absent) != value) Packed.Put(ref vecs, index, value, NumVecs);
    }

    /// <summary>
    /// Rewrites the whole word with only the given bits changed. Clearing bits in a missing word
    /// gives 0 again, so SetIVal leaves the array alone.
    /// </summary>
    void SetBits(int index, int bits, bool on) => SetIVal(index, Packed.With(GetIVal(index, 0), bits, on), 0);
}
