/*
 * Runs a pooled effect on top of the bullet machinery. With a clip, SetEffectEvent takes the
 * settings, and playback starts in SetUp or when the delay completes. Without one, PlayEffect and
 * PlayAttachEffect go through Arrange and Begin and start at once. ApplyTrans lets the bullet
 * place the object, then scales and shifts the EffectTransform below it. Block and script can each
 * hide the effect, and share one fader. Subclasses supply what is shown and how it plays and
 * stops; Kill hands the effect back to EffectManager.
 */
using Ovrane.Timeline;
using Tessary.Battle.Bullet;

namespace Tessary.Battle.Effect;

/// <summary>Where an effect is drawn: among the units, on the ground, before all units, with the weather.</summary>
public enum EffectLayerType { Unit, Bg, UnitFront, EnvEff }

/// <summary>
/// An effect from a pool. It is a bullet, too: placed, moved, held and ended as bullets are, and it may hit.
/// </summary>
public abstract class BaseEffectController : BulletController
{
    const float QuarterTurn = 90;

    /// <summary>1 when a quest's script has started it.</summary>
    public int EffectTag;
    public int EffectID;

    /// <summary>The default layer sorts it before all units, the units' among them; others aren't sorted.</summary>
    public int DrawLayer;
    public bool BehindUnit, FixedLayer;

    /// <summary>
    /// The two hide flags are kept apart so that lifting one reason doesn't show an effect that the
    /// other still hides.
    /// </summary>
    bool inheritEffectScale, hasEffOfs, UseFixedScale, hideByBlock, hideByScript;

    /// <summary>How far it moves for each unit that it grows.</summary>
    Vector3 effScaleOfs;
    /// <summary>
    /// Not a size by axis: X is a factor and Y the exponent of the distance from the camera, as
    /// ApplyTrans uses them.
    /// </summary>
    Vector3 FixedScale;
    HideFader fader;

    /// <summary>It ends when what it shows has ended.</summary>
    public bool AutoDispose { get; set; }
    public bool IsOfScript => EffectTag == 1;

    /// <summary>Of what it shows, below its own object.</summary>
    public abstract Transform EffectTransform { get; }

    public abstract bool IsPlayOrWillPlay();
    public abstract bool IsLoadCompleted(bool strict);
    public abstract void Play();
    public abstract void Stop();

    /// <summary>
    /// The id is stored first, so Init can already read it.
    /// </summary>
    public virtual void InitEffect(int effectID)
    {
        EffectID = effectID;
        Init();
    }

    public virtual void SetOpacity(float opacity) { }
    /// <summary>
    /// Reasons to pause add up as bits, and Resume clears just the ones it is given. An effect
    /// paused for two reasons stays paused until both are lifted.
    /// </summary>
    public virtual void Pause(PauseFlag flag) => PauseFlag |= flag;
    public virtual void Resume(PauseFlag flag) => PauseFlag &= ~flag;

    /// <summary>Ends it gently, where it has an ending.</summary>
    public virtual void KickStopTrigger() => Stop();

    public override void Disable() => Stop();

    /// <summary>
    /// OnKill has to come first: after ReturnFree the pool may hand the effect out again.
    /// </summary>
    public override void Kill()
    {
        OnKill();
        EffectManager.Instance.ReturnFree(this);
    }

    /// <summary>
    /// Wipes what one use leaves behind, so that the next one out of the pool doesn't start with
    /// its flags, offset or hidden state.
    /// </summary>
    public override void Clear()
    {
        base.Clear();
        hasEffOfs = inheritEffectScale = UseFixedScale = BehindUnit = FixedLayer = cameraAttached = false;
        effScaleOfs = Vector3.Zero;
        EffectTag = 0;
        buid = 0;
        attachFrame = 0;
        ResetHide();
    }

    public override void DelayComplete()
    {
        base.DelayComplete();
        Play();
    }

    /// <summary>
    /// An effect that isn't enabled yet after the base call doesn't play here; DelayComplete starts
    /// it. An inherited one isn't started over.
    /// </summary>
    public override void SetUp(bool forInherit)
    {
        base.SetUp(forInherit);
        if (!forInherit && bulletState == BulletState.Enable) Play();
    }

    public override bool DeleteOwnerStateChange()
    {
        if (EventData is { deleteOnStateChange: true }) KickStopTrigger();
        return base.DeleteOwnerStateChange();
    }

    /// <summary>
    /// Gives a clip to an effect already in use. With the action type Inherit it keeps its scale
    /// and rotation curves; with any other it takes the clip's.
    /// </summary>
    public override void InitInheritance(TLBulletClip clip)
    {
        isUse = true;
        unusedElapsed = 0;
        base.InitInheritance(clip);
        if (clip.actionType != BulletActionType.Inherit) TakeCurves(clip);
        ApplyTrans();
    }

    /// <summary>
    /// A block set without hideEffect keeps an earlier hide: (true, true) hides, a following (true,
    /// false) still hides, and isSet false lifts it.
    /// </summary>
    public override void OnChangeBlockGUID(bool isSet, bool hideEffect)
    {
        hideByBlock = isSet && (hideEffect || hideByBlock);
        ApplyHide();
    }

    public void HideByScript(bool hide)
    {
        hideByScript = hide;
        ApplyHide();
    }

    public bool IsHiddenByScript() => hideByScript;

    /// <summary>
    /// Shows the effect at once: the fader is dropped and not asked to fade in.
    /// </summary>
    public void ResetHide()
    {
        hideByBlock = false;
        hideByScript = false;
        fader = default;
        SetOpacity(1);
    }

    public void SetActiveTime(int frames) => activeTime = frames;

    public void SetScale(Vector3 scale) => BaseScale = scale;

    /// <summary>
    /// Sets two things: the scene layer of the whole object tree and DrawLayer for sorting.
    /// UnitFront shares the units' scene layer and differs only in DrawLayer. A number outside the
    /// enum is treated as Unit.
    /// </summary>
    public void SetLayer(EffectLayerType type)
    {
        (var layer, DrawLayer) = type switch
        {
            EffectLayerType.Bg => (BattleLayers.Ground, BattleLayers.Ground),
            EffectLayerType.UnitFront => (BattleLayers.Unit, BattleLayers.Default),
            EffectLayerType.EnvEff => (BattleLayers.EnvEffect, BattleLayers.EnvEffect),
            _ => (BattleLayers.Unit, BattleLayers.Unit),
        };
        SceneObject.SetLayer(layer, recursive: true);
    }

    public void FaceMainCamera()
    {
        var camera = EffectManager.GetMainCamera();
        if (camera != null) SetCameraTrans(camera.Transform);
    }

    public virtual void PlayEffect(in UnitEffParam param)
    {
        Owner = param.unit;
        ownerUnit = param.unit;
        Dir = param.dir;
        UseFixedScale = param.fixedScale;
        FixedScale = param.scale;
        // A given vector wins over the direction. The formula agrees with the table: (1, 0, 0)
        // gives -90 degrees, as Right does, and (-1, 0, 0) gives 90, as Left does.
        var yaw = param.vec != Vector3.Zero ? MathF.Atan2(-param.vec.X, -param.vec.Z) * Angles.ToDegrees : Dir switch
        {
            DirectionType.Left => QuarterTurn,
            DirectionType.Right => -QuarterTurn,
            DirectionType.Back => 2 * QuarterTurn,
            _ => 0,
        };
        // With a fixed scale, param.scale holds the factor and exponent for ApplyTrans, so it
        // mustn't also serve as the base scale.
        PlayAt(param.pos, param.fixedScale ? Vector3.One : param.scale, yaw, EffectLayerType.Unit);
    }

    public void PlayEffect(Vector3 position, Vector3 scale, EffectLayerType layer, bool fixedLayer)
    {
        FixedLayer = fixedLayer;
        // Before PlayAt, which applies the transform at once.
        FaceMainCamera();
        PlayAt(position, scale, 0, layer);
    }

    /// <param name="attachFrame">Frames for which it follows the unit; 0 for all.</param>
    public void PlayAttachEffect(ITLUnit unit, Vector3 scale, BulletMuzzleAim muzzle, Vector3 offset, int attachFrame)
    {
        Owner = unit;
        ownerUnit = unit;
        Dir = unit.Direction;
        muzzleType = muzzle;
        muzzleLinkage = BillboardLinkage.Linked;
        Offset = offset;
        Arrange(BulletActionType.Following, scale, Dir == DirectionType.Right ? -QuarterTurn : QuarterTurn,
            EffectLayerType.Unit);
        ReplayAttachEffect(attachFrame);
    }

    /// <summary>
    /// Starts again with the arrangement of the last PlayAttachEffect. UpdateMove runs before Play
    /// so that the effect is moved to its place before it starts.
    /// </summary>
    public void ReplayAttachEffect(int attachFrame)
    {
        this.attachFrame = attachFrame;
        Begin();
        UpdateMove();
        Play();
    }

    /// <summary>Takes from the bullet's clip what concerns the effect.</summary>
    public virtual void SetEffectEvent()
    {
        // Needs a clip in EventData; plays without one go through Arrange.
        var clip = EventData!;
        isUse = true;
        unusedElapsed = 0;
        hasEffOfs = clip.enableEffOfs;
        effScaleOfs = clip.effScaleOfs;
        inheritEffectScale = clip.inheritEffectScale;
        // An effect that heeds the unit's direction is mirrored along Z when the unit faces right.
        BaseScale = new Vector3(1, 1, !clip.ignoreUnitDir && Dir == DirectionType.Right ? -1 : 1);
        if (clip.applyUnitScaleType && TargetUnit is BattleUnit target)
            BaseScale *= GetScaleTypeScale(target.ScaleType - 1);
        BaseRotation = Yaw(clip.ignoreUnitDir ? 0 : QuarterTurn);
        TakeCurves(clip);
        // ApplyTrans writes the inner scale and position only under certain conditions, so the
        // last clip's values would otherwise remain.
        ResetEffectTransform();
        SetLayer((EffectLayerType)clip.layer);
        ApplyTrans();
    }

    public override void ApplyTrans()
    {
        // First, as the depth and the offset below are worked out from the transform that it sets.
        base.ApplyTrans();
        var scale = inheritEffectScale ? unitScale : 1;
        var keepsSize = UseFixedScale && cameraTrans != null;
        if (keepsSize)
        {
            // Depth is measured along the camera's view and is 0 behind it, which keeps a negative
            // number out of Pow. With X 0.1 and Y 1, an effect 10 ahead gets scale 1 and one 20
            // ahead gets 2, so under perspective it looks equally large.
            var depth = Math.Max(Vector3.Dot(Transform.Position - cameraTrans!.Position, cameraTrans.Forward), 0);
            scale *= MathF.Pow(depth, FixedScale.Y) * FixedScale.X;
        }
        if (inheritEffectScale || keepsSize) EffectTransform.LocalScale = new Vector3(scale);
        if ((hasEffOfs || effScaleOfs != Vector3.Zero) && EventData is { } clip)
            EffectTransform.LocalPosition = OffsetOf(clip, scale);
    }

    /// <summary>
    /// The fade stands still during a hit stop.
    /// </summary>
    protected void UpdateFader()
    {
        if (!IsHitStop() && fader.Step()) SetOpacity(fader.Alpha);
    }

    /// <summary>Delay, motion and hits of one step.</summary>
    protected void StepBullet()
    {
        if (!ProcDelay())
        {
            UpdateMove();
            if (hasCollision) UpdateCollision();
        }
        // Counts delayed steps too, and only after motion and hits have used the current number.
        frame++;
    }

    protected void MarkDisposed() => Name = $"Disposed{Name}";

    void ApplyHide()
    {
        if (hideByBlock || hideByScript) fader.FadeOut();
        else fader.FadeIn();
    }

    /// <summary>
    /// The order matters: Arrange clears the last play, then the position is saved, and ApplyTrans
    /// places the effect before Play shows it.
    /// </summary>
    void PlayAt(Vector3 position, Vector3 scale, float yaw, EffectLayerType layer)
    {
        Arrange(BulletActionType.Stay, scale, yaw, layer);
        Offset = Vector3.Zero;
        SetSavePosition(position);
        Begin();
        ApplyTrans();
        Play();
    }

    /// <summary>For a play without a clip: nothing of the last one's may stay.</summary>
    void Arrange(BulletActionType action, Vector3 scale, float yaw, EffectLayerType layer)
    {
        // Such a play never hits. Without EventData, ApplyTrans also leaves the inner offset at
        // the zero set below.
        hasCollision = billboardX = billboardY = false;
        EventData = null;
        actionType = action;
        fader = default;
        BaseScale = scale;
        BaseRotation = Yaw(yaw);
        RoundRotation = Quaternion.Identity;
        ResetEffectTransform();
        SetLayer(layer);
    }

    void Begin()
    {
        frame = 0;
        DelayFrame = NoDelay;
        unusedElapsed = 0;
        bulletState = BulletState.Enable;
        isUse = initialized = true;
        SetActive(true);
    }

    void ResetEffectTransform()
    {
        EffectTransform.LocalScale = Vector3.One;
        EffectTransform.LocalPosition = Vector3.Zero;
    }

    /// <summary>
    /// A missing curve and an empty one both count as none.
    /// </summary>
    void TakeCurves(TLBulletClip clip)
    {
        ScaleCv = clip.effScale;
        RotateCv = clip.effRotation;
        HasScaleCv = ScaleCv is { IsEmpty: false };
        HasRotateCv = RotateCv is { IsEmpty: false };
    }

    /// <summary>
    /// Works out the inner object's position: effScaleOfs times the growth on each axis, plus the
    /// clip's fixed offset if enabled. With scale 2, an own scale of 1 and effScaleOfs (0, 0.5, 0),
    /// the growth is 1 and an unrotated effect moves up by 0.5.
    /// </summary>
    Vector3 OffsetOf(TLBulletClip clip, float scale)
    {
        var rotation = Transform.LocalRotation;
        var own = Transform.LocalScale;
        // The result is a local position, which the object's rotation turns again; the inverse
        // cancels that turn.
        var back = Quaternion.Inverse(rotation);
        var growth = new Vector3(-Growth(own.X), Growth(own.Y), Growth(own.Z)) * effScaleOfs;
        if (clip.ignoreUnitDir)
        {
            growth = Vector3.Transform(Vector3.Transform(growth, rotation), Yaw(-QuarterTurn));
            growth = Vector3.Transform(Vector3.Transform(growth with { X = -growth.X }, Yaw(QuarterTurn)), back);
            return hasEffOfs ? growth + clip.effOfs : growth;
        }
        var isRight = Dir == DirectionType.Right;
        growth = Vector3.Transform(Vector3.Transform(growth, Yaw(isRight ? QuarterTurn : -QuarterTurn)), rotation);
        growth = Vector3.Transform(growth with { Z = -growth.Z }, back);
        if (isRight) growth.X = -growth.X;
        return hasEffOfs ? growth + Vector3.Transform(clip.effOfs, back) : growth;

        // How much larger scale is than the object's own: 0 when equal, 1 when double. A flat axis
        // counts as no growth, which avoids a division by zero.
        float Growth(float along) => along == 0 ? 0 : scale / along - 1;
    }

    static Quaternion Yaw(float degrees) => Angles.ToRotation(new Vector3(0, degrees, 0));
}
