/*
 * Runs particle effects for the battle through an EffectInstance, which reports when it has
 * loaded, started and ended. Play, Stop, Pause and Resume set bits in command, and SparkManager
 * walks its registered controllers to have them carried out. The reports move state, isPlaying and
 * willPlay along, while UpdateMe advances trigger, curves and bullet and queues the end. The
 * bullet and its particles end apart: bulletState can be Disable while the particles still fade.
 * Return marks an effect that is over, and CommandUpdate or CanReuse then calls Kill.
 */
using Ovrane.Timeline;
using Tessary.Battle.Bullet;
using Vantrel.Effects;

namespace Tessary.Battle.Effect;

/// <summary>
/// An effect of particles. The battle's steps only queue what they want of it; that is carried out once a frame, in
/// step with what the particles report.
/// </summary>
public sealed class SparkController : BaseEffectController
{
    /// <summary>
    /// The order counts: above None means loaded, and above Stop means playing or held.
    /// </summary>
    public enum State { None, Ready, Stop, Play, Pause }

    [Flags]
    public enum Command { None = 0, Stop = 1, Play = 2, Pause = 4, Resume = 16, Return = 32 }

    public const int StopTrigger = EffectTrigger.End;

    EffectInstance effectInstance;
    State state;
    Command command;
    int triggerNo, triggerFrame, colorTrigger, effSpeedFrame, effAlphaFrame;
    /// <summary>
    /// The caller's opacity and the clip's curve are kept apart and multiplied, so 0.5 and 0.5 show
    /// as 0.25.
    /// </summary>
    float opacity = 1, effAlpha = 1;
    /// <summary>
    /// willPlay lasts from the request until the instance reports its start, and isPlaying from
    /// there until it reports its end.
    /// </summary>
    bool hasTrigger, isPlaying, willPlay;
    TLFloatCurve? effSpeedCv, effAlphaCv;

    public override Transform EffectTransform => effectInstance.Transform;

    public override void InitEffect(int effectID)
    {
        var instance = SceneObject.GetBelow<EffectInstance>(includeInactive: true);
        InitDirect(instance != null ? instance : new SceneObject(Name, SceneObject).Add<EffectInstance>());
        EffectID = effectID;
    }

    /// <summary>For an instance that isn't from a pool.</summary>
    public void InitDirect(EffectInstance instance)
    {
        Init();
        effectInstance = instance;
        command = Command.None;
        // State and handlers are set before Load, so a report raised during that call finds both
        // in place.
        state = instance.IsLoaded ? State.Ready : State.None;
        SetInstanceDelegate();
        instance.Load();
    }

    void SetInstanceDelegate()
    {
        effectInstance.Loaded += OnInstanceLoadedEvent;
        effectInstance.PlayStarted += OnInstancePlayedEvent;
        effectInstance.PlayEnded += OnInstancePlayEndedEvent;
    }

    public void KickTrigger(int no) => effectInstance.KickTrigger(no);

    /// <summary>Kicks it after so many steps of play.</summary>
    public void SetTrigger(int no, int frame)
    {
        // A number of 0 or less means no trigger. With a frame of 3 the count goes 2, 1, 0 and the
        // third step kicks it; a frame of 0 is never counted down.
        triggerNo = no;
        hasTrigger = no > 0;
        triggerFrame = frame;
    }

    /// <summary>Is kicked when the effect starts.</summary>
    public void SetColorTrigger(int no) => colorTrigger = no;

    public void SetLoop(bool loop) => effectInstance.Loops = loop;
    public void SetSpeed(float speed) => effectInstance.Speed = speed;
    public void SetCommand(Command bits) => command |= bits;
    public void ResetCommand(Command bits) => command &= ~bits;

    public override bool IsPlayOrWillPlay() => isPlaying || willPlay;

    public override bool IsLoadCompleted(bool strict) => state > State.None || (strict && effectInstance.IsLoaded);

    public override void SetOpacity(float opacity)
    {
        this.opacity = opacity;
        effectInstance.Opacity = effAlpha * opacity;
    }

    public override void Clear()
    {
        effAlpha = 1;
        base.Clear();
        // Stop and not None, because Play is carried out from Stop, whereas None would hold it
        // back until a load is reported.
        state = State.Stop;
        command = Command.None;
        effSpeedCv = null;
        effAlphaCv = null;
        triggerNo = triggerFrame = colorTrigger = 0;
        isUse = isPlaying = willPlay = hasTrigger = AutoDispose = false;
        effectInstance.Stop();
        effectInstance.Speed = 1;
        effectInstance.Target = null;
        SetActive(false);
    }

    public override void Dispose()
    {
        base.Dispose();
        effectInstance.Unload();
        MarkDisposed();
    }

    public override void PlayEffect(in UnitEffParam param)
    {
        // Cleared ahead of the base call, so that triggers set during it survive.
        triggerNo = triggerFrame = colorTrigger = 0;
        base.PlayEffect(param);
    }

    public override void OnChangeBlockGUID(bool isSet, bool hideEffect)
    {
        if (isSet) Pause(PauseFlag.Block);
        else Resume(PauseFlag.Block);
        base.OnChangeBlockGUID(isSet, hideEffect);
    }

    public override void Play()
    {
        // Carried out at once where possible. While the instance is still loading the bit stays
        // queued, and the load report carries it out.
        SetCommand(Command.Play);
        willPlay = true;
        SparkManager.Instance?.RegisterCommand(this);
        CommandUpdate();
    }

    public override void Stop()
    {
        state = State.Stop;
        // A bullet that has already ended isn't ended again, and no second Stop is queued.
        if (bulletState == BulletState.Disable) return;
        EndBullet();
        SetCommand(Command.Stop);
        // One that is stopped within its delay has never asked for anything.
        SparkManager.Instance?.RegisterCommand(this);
    }

    /// <summary>What it has left behind stays for the effect's ending.</summary>
    protected override void Vanish()
    {
        // Without running particles there is no ending to wait for.
        if (!effectInstance.IsPlaying)
        {
            Stop();
            return;
        }
        KickTrigger(StopTrigger);
        state = State.Stop;
        EndBullet();
    }

    /// <summary>It hits nobody any more, and its timelines go on, however long its particles stay.</summary>
    void EndBullet()
    {
        bulletState = BulletState.Disable;
        StopManagedSound(true);
        CallCallback(CallbackEvent.Kill);
        DeleteProcessors();
    }

    public override void Pause(PauseFlag flag)
    {
        // Asked before the base call notes the flag; afterwards the effect would count as paused
        // already and the instance would never be told.
        if (!IsPaused() && IsPlayOrWillPlay()) SetCommand(Command.Pause);
        base.Pause(flag);
        ResetCommand(Command.Resume);
    }

    public override void Resume(PauseFlag flag)
    {
        base.Resume(flag);
        if (IsPaused()) return;
        // Only an instance that is really held needs a Resume. A Pause not yet carried out is
        // simply withdrawn below.
        if (effectInstance.IsPaused) SetCommand(Command.Resume);
        ResetCommand(Command.Pause);
    }

    public override void KickStopTrigger()
    {
        // Also counts particles that run although their start hasn't been reported.
        var wasPlaying = state > State.Stop || (willPlay && effectInstance.IsPlaying);
        if (wasPlaying)
        {
            state = State.Stop;
            if (effectInstance.IsPlaying) KickTrigger(StopTrigger);
            else
            {
                // No particles run, so no report of an end will come to queue this.
                SetCommand(Command.Return);
                isPlaying = willPlay = false;
            }
        }
        // It goes on hitting for as long as its clip says.
        if (hasCollision && frame < activeTime) return;
        // A running ending is left to finish, and only the bullet is closed. Stop would cut the
        // particles off.
        if (wasPlaying || IsEnding) EndBullet();
        else Stop();
    }

    /// <summary>True when it is over, or was never in use; it is then free to be handed out.</summary>
    public bool CanReuse()
    {
        var returns = Has(Command.Return);
        // One in use is kept unless it waits to return.
        if (isUse && !returns) return false;
        SparkManager.Instance?.UnregisterCommand(this);
        if (returns) Kill();
        return true;
    }

    /// <summary>Carries out what is queued.</summary>
    public void CommandUpdate()
    {
        // Return outranks Stop, Stop outranks Play, and Resume outranks Pause. Before the load is
        // reported only Return and Stop go through. A Pause that comes ahead of the start stays
        // queued until isPlaying is set.
        if (command == Command.None) return;
        if (Has(Command.Return))
        {
            SparkManager.Instance?.UnregisterCommand(this);
            Kill();
        }
        else if (Has(Command.Stop))
        {
            // With no particles running, Return is left for the next call. The bits are replaced
            // before the instance is stopped, so a Return queued by its report of the end isn't
            // wiped.
            command = effectInstance.IsPlaying ? Command.None : Command.Return;
            state = State.Stop;
            effectInstance.Stop();
        }
        else if (state == State.None) return;
        else if (Has(Command.Play))
        {
            // It plays or is held already, so no start is awaited.
            if (state is State.Ready or State.Stop) effectInstance.Play();
            else willPlay = false;
            ResetCommand(Command.Play);
        }
        else if (Has(Command.Resume)) Hold(false, Command.Resume);
        else if (isPlaying) Hold(true, Command.Pause);
    }

    public override void UpdateMe()
    {
        UpdateFader();
        if (IsBlocked() || IsPaused() || state == State.Pause || TimelinePaused) return;
        Activate();
        if (IsHitStop()) return;
        var isEnabled = bulletState != BulletState.Disable;
        // The bullet is over or the effect isn't in use. With nothing playing or due it returns;
        // running particles are stopped, unless they have a trigger or are playing their ending.
        if ((!isUse || !isEnabled) && !Has(Command.Stop | Command.Return))
        {
            if (!IsPlayOrWillPlay()) SetCommand(Command.Return);
            else if (effectInstance.IsPlaying && !hasTrigger && !IsEnding) SetCommand(Command.Stop);
            SparkManager.Instance?.RegisterCommand(this);
        }
        // A bullet that is over takes no more steps, so its remaining trigger is kicked now and
        // not counted down.
        if (isEnabled) Step();
        else if (effectInstance.IsPlaying && triggerNo > 0 && triggerFrame > 0) Fire();
    }

    public override void SetEffectEvent()
    {
        var clip = EventData!;
        SetTrigger(clip.trigNo, clip.trigFrame);
        colorTrigger = clip.colorTrig;
        effSpeedCv = clip.effSpeed;
        effSpeedFrame = 0;
        effAlphaCv = clip.enableEffAlpha ? clip.effAlpha : null;
        effAlphaFrame = 0;
        effAlpha = 1;
        if (actionType == BulletActionType.Spark)
        {
            // Without a muzzle, or when aimed at the world's centre, the effect hangs on the
            // manager's transform. Facing right mirrors the offset, so an X of 2 becomes −2.
            var target = aimType == BulletMuzzleAim.WorldCenter ? null : GetMuzzleTransform(ownerUnit, aimType);
            effectInstance.Target = target != null ? target : EffectManager.Instance.Trans;
            effectInstance.TargetOffset = Dir == DirectionType.Right
                ? aimParam.ofs with { X = -aimParam.ofs.X }
                : aimParam.ofs;
        }
        base.SetEffectEvent();
    }

    public override void InitInheritance(TLBulletClip clip)
    {
        SetTrigger(clip.trigNo, clip.trigFrame);
        // An inheriting clip lets the running speed curve go on from where it is.
        if (clip.actionType != BulletActionType.Inherit)
        {
            effSpeedCv = clip.effSpeed;
            effSpeedFrame = 0;
        }
        base.InitInheritance(clip);
    }

    /// <summary>It plays its ending, and will tell when that is over.</summary>
    bool IsEnding => effectInstance.IsPlaying && effectInstance.IsKicked(StopTrigger);

    bool Has(Command bits) => (command & bits) != 0;

    void Step()
    {
        // Counted up before reading, so the first step reads frame 1. Frame 0 of the alpha curve
        // is applied when the start is reported.
        if (effSpeedCv != null) SetSpeed(effSpeedCv.Evaluate(FrameToTime(++effSpeedFrame), 1));
        if (effAlphaCv != null) ApplyAlpha(++effAlphaFrame);
        StepBullet();
        if (hasCollision && frame >= activeTime)
        {
            // Makes this branch run once per clip, and lets the report of the end queue a Return.
            hasCollision = false;
            KickStopTrigger();
        }
        else if (effectInstance.IsPlaying)
        {
            if (triggerNo > 0 && triggerFrame > 0 && --triggerFrame == 0) Fire();
        }
        else if (!hasCollision && bulletState != BulletState.Delay && (AutoDispose ? !willPlay : !IsPlayOrWillPlay()))
        {
            // Nothing plays or hits, and the delay is over. With AutoDispose only a start still
            // due would have held it back; otherwise isPlaying counts too.
            AutoDispose = false;
            Stop();
        }
    }

    void Fire()
    {
        // The stop trigger takes the longer way, so that the bullet ends with the particles.
        if (triggerNo == StopTrigger) KickStopTrigger();
        else KickTrigger(triggerNo);
        // Keeps it from being kicked twice. hasTrigger stays set, so UpdateMe still lets the
        // particles play out.
        triggerNo = 0;
    }

    void Hold(bool holds, Command done)
    {
        // Pause switches between held and running, so it is called only when the instance isn't
        // yet as wanted.
        if (effectInstance.IsPaused != holds) effectInstance.Pause();
        // An effect that is stopping stays at Stop.
        if (state > State.Stop) state = holds ? State.Pause : State.Play;
        ResetCommand(done);
    }

    void ApplyAlpha(int atFrame)
    {
        effAlpha = effAlphaCv?.Evaluate(FrameToTime(atFrame), 1) ?? 1;
        SetOpacity(opacity);
    }

    void OnInstanceLoadedEvent(EffectInstance _)
    {
        // Only a first load makes it ready; a state set in the meantime is kept.
        if (state == State.None) state = State.Ready;
        CommandUpdate();
    }

    void OnInstancePlayedEvent(EffectInstance _)
    {
        // The request may have been dropped before the start was reported.
        if (!willPlay) return;
        if (!IsEnding && bulletState != BulletState.Disable) state = State.Play;
        if (colorTrigger > 0) KickTrigger(colorTrigger);
        ApplyAlpha(effAlphaFrame);
        isPlaying = true;
        willPlay = false;
    }

    void OnInstancePlayEndedEvent(EffectInstance _)
    {
        // While the bullet can still hit, the end of the particles alone doesn't return the
        // effect.
        if (isUse && (!hasCollision || bulletState == BulletState.Disable)) SetCommand(Command.Return);
        state = State.Stop;
        isPlaying = false;
        willPlay = false;
    }
}

/// <summary>Makes the effects of particles and carries out their commands.</summary>
public sealed class SparkManager : CommonEffectManager
{
    /// <summary>Those that have left hold their places as null until the next walk.</summary>
    readonly List<SparkController?> commandList = [];

    public SparkManager(EffectManager pools) : base(pools) => Instance = this;

    public static SparkManager? Instance { get; private set; }

    protected override string LoadKey => "LoadSparkKey";

    public void RegisterCommand(SparkController controller)
    {
        if (!commandList.Contains(controller)) commandList.Add(controller);
    }

    public void UnregisterCommand(SparkController controller)
    {
        // The place is emptied and not removed, because a controller can leave while CommandUpdate
        // walks the list.
        if (commandList.IndexOf(controller) is >= 0 and var index) commandList[index] = null;
    }

    public void CommandUpdate()
    {
        // Runs backwards, so removing an entry shifts only those already visited, and one added on
        // the way waits for the next walk.
        for (var i = commandList.Count - 1; i >= 0; i--)
        {
            var controller = commandList[i];
            controller.IfExists?.CommandUpdate();
            // Read again, since the controller may have left during its own command.
            if (commandList[i] == null) commandList.RemoveAt(i);
        }
    }

    public override void Dispose()
    {
        base.Dispose();
        commandList.Clear();
        if (Instance == this) Instance = null;
    }

    protected override BaseEffectController InstantiateAsset(AssetInfo info, SceneObject root) =>
        Wrap(info, root, "spark").Add<SparkController>();
}
