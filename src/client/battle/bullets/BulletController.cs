using Ovrane.Timeline;

namespace Tessary.Battle.Bullet;

/// <summary>Why an effect stands still.</summary>
[Flags]
public enum PauseFlag { TimeStop = 1, Hit = 2, Block = 4 }

/// <summary>What a timeline hands over with a bullet clip.</summary>
public struct BulletCreateParam
{
    /// <summary>From the log; 0 takes a new one.</summary>
    public int buid;
    public int skillLv;
    public int actionID;
    /// <summary>Whose muzzles count: the unit that the clip's layer plays on.</summary>
    public ITLUnit? subUnit;
    public ITLUnit? target;
    public bool antiKB;
    /// <summary>The bullet that this one starts at is gone; it ended at <see cref="attachPos"/>.</summary>
    public bool attachIsDead;
    /// <summary>Not recorded: a replay runs the timeline that fires it.</summary>
    public bool direct;
    public int attachedBullet;
    public Vector3 attachPos;
    public SkillMst? skillMst;
    public TimelineProcessor? processor;
}

/// <summary>
/// The moving, hitting part of a skill, and the base of all battle effects. It is pooled. A use begins with
/// <see cref="SetEventData"/>, its collision data and <see cref="SetUp"/>, and ends with <see cref="Disable"/>.
/// </summary>
public partial class BulletController : CustomComponent
{
    public enum BulletState { Disable, Delay, Enable }

    public enum CallbackEvent { Hit, Kill }

    protected const int NoDelay = -1;

    /// <summary>The unit whose timeline fired it.</summary>
    public new ITLUnit? Owner;
    public ITLUnit? TargetUnit;
    public Transform Trans;
    public TLBulletClip? EventData;
    /// <summary>The owner's facing when it was fired. Clips are written for a unit that faces left.</summary>
    public DirectionType Dir;
    public bool ResetBlockGravity;
    /// <summary>Unique in the battle.</summary>
    public int buid;
    /// <summary>The play id of the run that fired it; 0 for none.</summary>
    public int tlPuid;
    /// <summary>The id of its clip.</summary>
    public int localId;
    public int actionID;
    public BulletState bulletState;
    public bool isUse;
    public int unusedElapsed;

    protected ITLUnit? ownerUnit;
    protected int DelayFrame;
    protected int activeTime;
    protected int frame;
    /// <summary>Start point and first aim are taken.</summary>
    protected bool initialized;
    public bool hasCollision;

    // It may outlive its runs, whose processors then play others: the play id tells.
    readonly List<(TimelineProcessor Processor, int Puid)> processors = [];
    readonly List<int> blockPuids = [];
    int familyPuid;
    float skillPrvSp, skillAftSp;

    /// <summary>The scene object that the bullet is.</summary>
    public SceneObject SceneObject => base.Owner;
    public PauseFlag PauseFlag { get; set; }
    public bool TimelinePaused { get; private set; }
    /// <summary>One of its timelines stops time.</summary>
    public bool hasTimeStop { get; private set; }
    /// <summary>The sound that goes with it, which its owner starts; 0 for none.</summary>
    public uint managedSoundHandle { get; set; }

    public static float FrameToTime(int frame) => TLUtil.FrameToTime(frame);

    public bool IsPaused() => PauseFlag != 0;

    public bool IsHitStop() => BulletManager.IsValid && BulletManager.Instance.IsHitStop();

    public bool IsAvailable() => initialized;

    public bool IsBlocked() => blockPuids.Count > 0;

    public bool DoesBelongToTimeline() => processors.Count > 0;

    public int GetFamilyPUID() => DoesBelongToTimeline() ? familyPuid : tlPuid;

    public void GetSkillSp(out float prv, out float aft)
    {
        prv = skillPrvSp;
        aft = skillAftSp;
    }

    public int GetSeId() => EventData is not { useSe: true } clip ? 0
        : clip.indexMode ? Math.Max(TimelineProcessor.GetSoundIDByIndex(SkillMst, clip.seId), 0) : clip.seId;

    public void SetActive(bool active) => SceneObject.Active = active;

    public void PauseTimeline(bool pause) => TimelinePaused = pause;

    /// <summary>Once, before its first use.</summary>
    public void Init()
    {
        Trans = Transform;
        bulletState = BulletState.Disable;
        initialized = false;
        isUse = false;
        EventData = null;
        BaseScale = Vector3.One;
        BaseRotation = Quaternion.Identity;
    }

    public void InitBullet()
    {
        Init();
        SetActive(false);
    }

    public virtual void AddTimelineProcessor(TimelineProcessor? processor)
    {
        if (processor == null || processors.Contains((processor, processor.puid))) return;
        if (processors.Count == 0)
        {
            familyPuid = processor.familyGuid;
            processor.GetSkillSp(out skillPrvSp, out skillAftSp);
        }
        processors.Add((processor, processor.puid));
        hasTimeStop |= processor.hasTimeStop;
    }

    public void DeleteProcessors()
    {
        processors.Clear();
        hasTimeStop = false;
        skillPrvSp = 0;
        skillAftSp = 0;
    }

    public void SetEventData(TLBulletClip clip, ITLUnit unit, Transform? cameraTrans, in BulletCreateParam param)
    {
        Owner = unit;
        ownerUnit = param.subUnit;
        Dir = unit.Direction;
        TargetCache = unit.GetTargetCache();
        actionID = param.actionID;
        attachedBulletGuid = param.attachedBullet;
        TakeLife(clip);
        TakeMotion(clip);

        muzzleParam = clip.muzzle;
        muzzleParam.CheckVersion();
        reverseRotY = clip.reverseRotY;
        billboardX = clip.hasBulletFlg(TLBulletClip.BFlag.billboardX);
        billboardY = clip.hasBulletFlg(TLBulletClip.BFlag.billboardY);
        var source = processors is [var first, ..] ? first.Processor : null;
        muzzleHitUnit = muzzleParam.bulletHitTarget ? source?.GetBulletHitUnit(clip.muzzleBulletId) : null;
        aimHitUnit = aimParam.bulletHitTarget ? source?.GetBulletHitUnit(aimParam.targBullet) : null;

        isUse = true;
        unusedElapsed = 0;
        attachFrame = 0;
        MoveVec = default;
        SetCameraTrans(cameraTrans);
        SetActive(true);
        if (attachedBulletGuid != 0 && param.attachIsDead)
        {
            SavePosition = param.attachPos;
            Position.Set(param.attachPos);
        }
    }

    public virtual void SetUp(bool forInherit)
    {
        var clip = EventData!;
        MoveCv = clip.move;
        if (IsAiming || actionType == BulletActionType.Rotation) SpeedCv = clip.speed;
        if (actionType == BulletActionType.Rotation) RadiusCv = clip.fcv1;
        if (forInherit) return;
        SavePosition = Position.ToVector3();
        Offset = default;
        DelayFrame = clip.delayFrame > 0 ? clip.delayFrame : NoDelay;
        suddenHit = clip.suddenHit;
        hitCheckMode = suddenHit ? clip.hitCheckMode : TLBulletClip.HitCheckMode.Master;
        HitCount = 0;
        bulletState = DelayFrame == NoDelay ? BulletState.Enable : BulletState.Delay;
    }

    /// <summary>A later clip takes over this bullet where it is.</summary>
    public virtual void InitInheritance(TLBulletClip clip)
    {
        ForgetCurves();
        TakeLife(clip);
        if (clip.actionType == BulletActionType.Inherit) return;
        TakeMotion(clip);
        Offset = default;
        SetSavePosition(Position.ToVector3());
    }

    /// <summary>One step of the battle. The delay counts towards its life.</summary>
    public virtual void UpdateMe()
    {
        if (IsBlocked() || TimelinePaused) return;
        Activate();
        if (!ProcDelay())
        {
            UpdateMove();
            UpdateCollision();
        }
        if (++frame >= activeTime && bulletState != BulletState.Disable) Disable();
    }

    /// <summary>In its first step: takes the points that don't wait for the delay.</summary>
    public void Activate()
    {
        if (initialized) return;
        if (muzzleParam.isReserveTiming || DelayFrame == NoDelay) SetInitPosition();
        if (IsAiming && (aimParam.isReserveTiming || DelayFrame == NoDelay)) SetAimData(true);
        initialized = true;
    }

    /// <returns>True while it still waits.</returns>
    public bool ProcDelay()
    {
        if (DelayFrame == NoDelay) return false;
        if (DelayFrame-- > 0) return true;
        DelayComplete();
        return false;
    }

    public virtual void DelayComplete()
    {
        if (!muzzleParam.isReserveTiming) SetInitPosition();
        if (IsAiming && !aimParam.isReserveTiming) SetAimData(true);
        bulletState = BulletState.Enable;
        initialized = true;
    }

    /// <summary>Another run stops time. A timeline never blocks its own bullets.</summary>
    public void SetBlockGUID(int id, bool hideEffect)
    {
        if (id == tlPuid || id == GetFamilyPUID()) return;
        blockPuids.Add(id);
        if (blockPuids.Count == 1) OnChangeBlockGUID(true, hideEffect);
    }

    public void ResetBlockGUID(int id)
    {
        if (blockPuids.Remove(id) && blockPuids.Count == 0) OnChangeBlockGUID(false, false);
    }

    public virtual void OnChangeBlockGUID(bool isSet, bool hideEffect) { }

    /// <summary>Its timeline has stopped.</summary>
    public void DisableByGUID(int id)
    {
        if (id == tlPuid && bulletState != BulletState.Disable) DeleteOwnerStateChange();
    }

    /// <returns>True when its clip lets it end with the owner's state, and so it has.</returns>
    public virtual bool DeleteOwnerStateChange()
    {
        if (EventData is not { deleteOnStateChange: true }) return false;
        Disable();
        return true;
    }

    public virtual void Disable()
    {
        StopManagedSound(false);
        Kill();
        SetActive(false);
    }

    public virtual void Kill()
    {
        OnKill();
        if (BulletManager.IsValid) BulletManager.Instance.ReturnFree(this);
    }

    public void OnKill()
    {
        CallCallback(CallbackEvent.Kill);
        Clear();
    }

    /// <summary>Forgets its use. The shape stays with it until the next.</summary>
    public virtual void Clear()
    {
        StopManagedSound(true);
        Owner?.Bullets.Remove(this);
        Owner = ownerUnit = TargetUnit = HitUnit = muzzleHitUnit = aimHitUnit = null;
        SkillMst = null;
        BulletMst = null;
        BulletLvMst = null;
        bulletState = BulletState.Disable;
        initialized = false;
        tlPuid = 0;
        PauseFlag = 0;
        TimelinePaused = false;

        // An effect may be played next without a clip.
        muzzleParam = default;
        deleteOnGround = false;
        lookForward = false;

        blockPuids.Clear();
        hitHistory.Clear();
        ForgetCurves();
        DeleteProcessors();
    }

    public virtual void Dispose()
    {
        Owner = ownerUnit = TargetUnit = HitUnit = null;
        DeleteProcessors();
        if (BulletManager.IsValid) BulletManager.Instance.ReturnCollision(this);
    }

    public void StopManagedSound(bool shortTime)
    {
        if (managedSoundHandle != 0) Owner?.Bullets.StopSound(managedSoundHandle, shortTime);
        managedSoundHandle = 0;
    }

    public void CallCallback(CallbackEvent ev)
    {
        for (var i = 0; i < processors.Count; i++)
            if (processors[i] is var (processor, puid) && processor.puid == puid) processor.OnBulletEvent(this, ev);
    }

    protected override void OnDestroyed() => Dispose();

    /// <summary>It ends by something it met, so its sound ends sooner.</summary>
    void Burst()
    {
        if (bulletState == BulletState.Disable) return;
        StopManagedSound(true);
        Vanish();
    }

    protected virtual void Vanish() => Disable();

    void TakeLife(TLBulletClip clip)
    {
        EventData = clip;
        activeTime = clip.len;
        frame = 0;
        atkRatio = 0;
        hasCollision = clip.hasCollision;
        ResetBlockGravity = clip.resetBlockGravity;
        deleteOnGround = clip.deleteOnGround;
        deleteOnHit = clip.deleteOnHit;
    }
}
