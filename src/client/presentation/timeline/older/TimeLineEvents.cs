/*
 * Defines the records that an event of the older timelines carries, one struct for each kind, and
 * the key format of their curves. A TimeLineData holds one of each, and its EventType tells which
 * one counts. CurveEvent keeps its keys in ten fixed fields, and TimeLineUtils turns a single key
 * into the engine's form.
 */
using Ovrane.Timeline;
using Tessary.Battle.Effect;
using Vantrel.Rig;

namespace Ovrane.TimeLine;

[AuthoredRecord]
public struct BulletPlayEvent
{
    public bool Collision;
    public uint BulletId;
    public bool WeightIgnore, IsHitDelete;
    public uint HitInterval;

    public bool Effect;
    public uint EffectId;
    public EffectLayerType Layer;
    public uint TriggerNo, TriggerFrame;
    public bool ReferenceRotate, ReferenceScale, IsUnitDirIgnore;
    public BulletActionType ActionType;

    public BulletMuzzle Muzzle;
    public Vector3 MuzzleOffSet, MuzzleRandomOffSet;
    public bool IsFixedMuzzleHeight;
    public float MuzzleHeight;
    public bool IsReserveTimingMuzzle;

    public BulletAim Aim;
    public Vector3 AimOffSet, AimRandomOffSet;
    public bool IsFixedAimHeight;
    public float AimHeight;
    public bool IsReserveTimingAim;

    public float HomingAngle;
    public int HomingInterval;
    public float HomingValidAngle;
    public int ValidDir;
    public CurveEvent Speed, MoveX, MoveY, MoveZ;

    public bool IsStateChangeDelete;
    public uint DelayFrame, ColorTrigger;
    public Vector3 EffectScale;
    public int MotionId;
    public bool Loop;
}

[AuthoredRecord]
public struct SoundPlayEvent
{
    public uint SoundId;
}

[AuthoredRecord]
public struct MoveEvent
{
    /// <summary>
    /// Each axis has its own curve and key count, so their key times need not match.
    /// </summary>
    public CurveEvent X, Y, Z;
}

[AuthoredRecord]
public struct UnitStopEvent
{
    /// <summary>
    /// This type comes from the newer timelines' clip, so a change there also reaches these stored
    /// events.
    /// </summary>
    public TLGeneralClip.Target Target;
    public int HandleId;
}

[AuthoredRecord]
public struct MotionChangeEvent
{
    public int MotionId;
    public bool Loop;
}

[AuthoredRecord]
public struct CameraEvent
{
    public CameraTargetType TargetType;
    public Vector3 AimOffset;
    public float HorizontalDamping, VerticalDamping, DeadZoneW, DeadZoneH;
    public Vector3 BodyOffset, Damping;
    public BlendStyle BlendType;
    public float BlendTime;
}

/// <summary>A curve through the first <see cref="ActiveCount"/> of its keys.</summary>
[AuthoredRecord]
public struct CurveEvent
{
    /// <summary>
    /// CreateCurve takes that many keys from Key1 on and sorts them by time, so they may be stored
    /// in any order. A count of 3 uses Key1 to Key3, 0 or less gives a curve without keys, and more
    /// than 10 gives all ten.
    /// </summary>
    public int ActiveCount;
    public SerializeKeyframe Key1, Key2, Key3, Key4, Key5, Key6, Key7, Key8, Key9, Key10;
}

[AuthoredRecord]
public struct SerializeKeyframe
{
    public float inTangent, outTangent;
    public int tangentMode;
    public float time, value;
}

public static class TimeLineUtils
{
    /// <summary>
    /// The constructor wants time and value first, while the record declares its tangents first.
    /// The tangent mode is set separately.
    /// </summary>
    public static CurveKey SerializeKeyframeToKeyframe(SerializeKeyframe skf) =>
        new(skf.time, skf.value, skf.inTangent, skf.outTangent) { TangentMode = skf.tangentMode };
}
