/*
 * Turns stored clips into the clips that a timeline works with. ToClip takes the same steps for
 * each kind: NewClip, which the subclasses override, makes the matching clip and fills its own
 * fields, InitBase adds the common ones, and the container supplies the children. A field added to
 * a subclass must also be set in its NewClip, or the clip silently keeps the default.
 */
using Vantrel.Rig;

namespace Ovrane.Timeline;

/// <summary>
/// A stored clip. The fields of all kinds mean what they mean in the clip; their order is the format.
/// </summary>
public class TLSaveClip
{
    public int start;
    /// <summary>
    /// Stored apart from the class that holds it. InitBase copies it without checking that the two
    /// agree.
    /// </summary>
    public TLClipType type;
    public int len;
    public int flg;
    public string? name;
    public int guid;
    public int id;
    public int order;
    /// <summary>
    /// Only describes the children; the container given to ToClip turns it into clips. It starts as
    /// an empty object, so a clip without children needs no null here.
    /// </summary>
    public ChildInfo childs = new();

    public TLBaseClip ToClip(ClipContainer container)
    {
        // The virtual call decides the class of the result. The base version gives a plain
        // TLBaseClip, which suits kinds that have no fields of their own.
        var clip = NewClip();
        InitBase(clip);
        clip.childs = container.ToClipChildren(childs);
        return clip;
    }

    /// <summary>A clip with the fields of this kind. Curves are shared, not copied.</summary>
    protected virtual TLBaseClip NewClip() => new();

    /// <summary>
    /// Runs after NewClip and overwrites these eight fields, so setting one of them in an override
    /// has no effect. A new common field belongs here and not in the subclasses.
    /// </summary>
    void InitBase(TLBaseClip clip)
    {
        clip.start = start;
        clip.type = type;
        clip.len = len;
        clip.flg = flg;
        clip.name = name;
        clip.guid = guid;
        clip.id = id;
        clip.order = order;
    }
}

public sealed class TLEventSaveClip : TLSaveClip
{
    public TLBaseEvent[]? events;

    /// <summary>
    /// An empty array becomes null, so the clip knows only one form of having no events. Any other
    /// array is handed over as it is, shared with the stored clip.
    /// </summary>
    protected override TLBaseClip NewClip() => new TLEventClip { events = events is [] ? null : events };
}

public sealed class TLColliderSaveClip : TLSaveClip
{
    public TLVectorCurve? pos, siz;

    protected override TLBaseClip NewClip() => new TLColliderClip { pos = pos, siz = siz };
}

public sealed class TLAnchorSaveClip : TLSaveClip
{
    public TLVectorCurve? pos;

    protected override TLBaseClip NewClip() => new TLAnchorClip { pos = pos };
}

public sealed class TLMuzzleSaveClip : TLSaveClip
{
    public TLVectorCurve? pos, rot, scale;

    protected override TLBaseClip NewClip() => new TLMuzzleClip { pos = pos, rot = rot, scale = scale };
}

public sealed class TLShadowSaveClip : TLSaveClip
{
    public TLVectorCurve? pos;
    public TLBoolCurve? vis;

    protected override TLBaseClip NewClip() => new TLShadowClip { pos = pos, vis = vis };
}

public sealed class TLColorFadeSaveClip : TLSaveClip
{
    public TLVectorCurve? xyz;
    public TLFloatCurve? w;
    /// <summary>
    /// Flags of this kind alone, kept apart from the common flg that InitBase copies.
    /// </summary>
    public TLColorFadeClip.CFlags cflg;
    public int bulletID;

    protected override TLBaseClip NewClip() =>
        new TLColorFadeClip { xyz = xyz, w = w, cflg = cflg, bulletID = bulletID };
}

public sealed class TLBulletSaveClip : TLSaveClip
{
    public TLBulletClip.BFlag bflg;
    public int delayFrame, bulletId, hitInterval, effId, layer, trigNo, trigFrame, colorTrig, effDeleteDelayFrame;
    public TLVectorCurve? effRotation, effScale;
    public int motionId;
    public BulletActionType actionType;
    public Vector3 homingParam;
    public Vector3[]? vecs;
    public float[]? fvals;
    public int[]? ivals;
    public int seId;
    public PositionParam muzzle, aim;
    public TLFloatCurve? speed;
    public TLVectorCurve? move;
    public TLFloatCurve? fcv1, effSpeed, effAlpha;

    /// <summary>
    /// The curves go over by reference, so one changed through the clip changes in the stored clip
    /// too. The three arrays at the end go through Packed.Copy instead.
    /// </summary>
    protected override TLBaseClip NewClip() => new TLBulletClip
    {
        bflg = bflg, delayFrame = delayFrame, bulletId = bulletId, hitInterval = hitInterval, effId = effId,
        layer = layer, trigNo = trigNo, trigFrame = trigFrame, colorTrig = colorTrig,
        effDeleteDelayFrame = effDeleteDelayFrame, effRotation = effRotation, effScale = effScale, motionId = motionId,
        actionType = actionType, homingParam = homingParam, seId = seId, muzzle = muzzle, aim = aim, speed = speed,
        move = move, fcv1 = fcv1, effSpeed = effSpeed, effAlpha = effAlpha,
        vecs = Packed.Copy(vecs), fvals = Packed.Copy(fvals), ivals = Packed.Copy(ivals),
    };
}

public sealed class TLMoveSaveClip : TLSaveClip
{
    public TLVectorCurve? pos;
    public TLFloatCurve? fcv1;
    public Vector3 ofs;
    public TLMoveClip.Mode mode;
    public TLMoveClip.MFlags mflags;
    public int dirChgFrames, muzzle;

    protected override TLBaseClip NewClip() => new TLMoveClip
    {
        pos = pos, fcv1 = fcv1, ofs = ofs, mode = mode, mflags = mflags, dirChgFrames = dirChgFrames, muzzle = muzzle,
    };
}

public sealed class TLMotionSaveClip : TLSaveClip
{
    public int motionId;
    public int[]? ivals;
    public TLFloatCurve? speed;

    /// <summary>
    /// Only ivals goes through Packed.Copy; the speed curve stays shared with the stored clip.
    /// </summary>
    protected override TLBaseClip NewClip() =>
        new TLMotionClip { motionId = motionId, ivals = Packed.Copy(ivals), speed = speed };
}

public sealed class TLCameraSaveClip : TLSaveClip
{
    public CameraTargetType targType;
    public int targId;
    public Vector3 aimOfs, bodyOfs, bodyDamping;
    public Vector2 aimDamping, deadZone;
    public BlendStyle blendType;
    public float blendTime, floatValue1;
    public TLVectorCurve? bodyCv, aimCv;
    public TLCameraClip.CFlg cflags;
    public int[]? ivals;
    public Vector3[]? vvals;

    /// <summary>
    /// ivals and vvals are handed over directly here, so the clip and the stored clip hold the same
    /// arrays. Treat them as read-only unless both are meant to change.
    /// </summary>
    protected override TLBaseClip NewClip() => new TLCameraClip
    {
        targType = targType, targId = targId, aimOfs = aimOfs, bodyOfs = bodyOfs, bodyDamping = bodyDamping,
        aimDamping = aimDamping, deadZone = deadZone, blendType = blendType, blendTime = blendTime,
        floatValue1 = floatValue1, bodyCv = bodyCv, aimCv = aimCv, cflags = cflags, ivals = ivals, vvals = vvals,
    };
}

public sealed class TLGeneralSaveClip : TLSaveClip
{
    /// <summary>
    /// flags is a second set beside the inherited flg; both reach the clip, this one through
    /// NewClip.
    /// </summary>
    public int flags, ivalue;
    public int[]? ivals;
    /// <summary>
    /// Single entries may be null here and in both curve arrays, so a reader must check the slot as
    /// well as the array.
    /// </summary>
    public string?[]? svals;
    public Vector3[]? vecs;
    public TLVectorCurve?[]? cvs;
    public TLFloatCurve?[]? fcvs;

    protected override TLBaseClip NewClip() => new TLGeneralClip
    {
        flags = flags, ivalue = ivalue, ivals = Packed.Copy(ivals), svals = Packed.Copy(svals),
        vecs = Packed.Copy(vecs), cvs = Packed.Copy(cvs), fcvs = Packed.Copy(fcvs),
    };
}

public sealed class TLCurveSaveClip : TLSaveClip
{
    /// <summary>
    /// Unlike the fcvs of TLGeneralSaveClip, these curves carry names, and the entries are not
    /// declared as nullable.
    /// </summary>
    public TLNamedFloatCurve[]? fcvs;

    protected override TLBaseClip NewClip() => new TLCurveClip { fcvs = Packed.Copy(fcvs) };
}
