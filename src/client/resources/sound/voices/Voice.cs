using Vantrel.Audio;

namespace Ovrane.Sound;

/// <summary>
/// Plays one sound at a time. Taken from its pool, it waits out the delay, sounds, and goes back by itself when the
/// sound is over.
/// </summary>
public sealed partial class Voice : CustomComponent
{
    /// <summary>A sound that is paused so shortly before its end is over.</summary>
    const float PauseAllowance = 0.5f;

    AudioSource2 source;
    uint pauseFlag;
    bool hasStarted;

    public VoicePool Pool { get; internal set; }

    public SoundKey Key { get; private set; }

    /// <summary>None for a clip that is played directly.</summary>
    public Element? Element { get; private set; }

    /// <summary>The higher, the less important.</summary>
    public int Priority => Element == null ? int.MinValue : (int)Element.Priority;

    public SoundCategory Category { get; private set; }

    /// <summary>The same sound can't start again yet; that counts from the moment the voice is taken.</summary>
    public bool IsBooked => BookingTimer > 0;

    protected override void OnCreated() => source = new AudioSource2(Owner.Add<AudioSource>());

    /// <summary>Once a frame while it is taken.</summary>
    public void OnMove(float deltaTime)
    {
        CategoryVolume.Update(deltaTime);
        if (pauseFlag != 0) return;
        if (!hasStarted)
        {
            if (DelayTimer <= 0) Start();
            else if (IsFadeToTerminate) DoStop();
            else DelayTimer -= deltaTime;
            return;
        }
        BookingTimer -= deltaTime;
        if (isFading && Fade(deltaTime)) return;
        source.volume = Level;
        if (!source.isPlaying) Complete();
        else if (coord.PositionType == SoundPositionType.Follow) Place();
    }

    /// <summary>Each bit is an owner that holds the sound, whether it has started yet or not.</summary>
    public void Pause(uint flag)
    {
        if (StopByRemainTime(PauseAllowance)) return;
        pauseFlag |= flag;
        if (hasStarted) source.Pause();
    }

    /// <param name="flag">The owners that let go.</param>
    public void Resume(uint flag)
    {
        pauseFlag &= ~flag;
        if (pauseFlag == 0) source.UnPause();
    }

    /// <summary>Completes a short sound that is over in so many seconds.</summary>
    public bool StopByRemainTime(float time)
    {
        if (!hasStarted || source.loop || source.clip is not { IsStreamed: false } || source.Remaining > time)
            return false;
        Complete();
        return true;
    }

    /// <summary>Stops without telling anyone.</summary>
    public void DoStop()
    {
        if (!Pool.Put(this)) return;
        source.Clear();
        Owner.Active = false;
        Element = null;
        coord = default;
        CallbackSoundComplete = null;
        CallbackSoundFadeComplete = null;
    }

    void Complete()
    {
        var callback = CallbackSoundComplete;
        DoStop();
        callback?.Invoke();
    }

    void Start()
    {
        hasStarted = true;
        Owner.Active = true;
        Place();
        source.volume = Level;
        source.Play();
    }

    void Place()
    {
        if (coord.PositionType == SoundPositionType.Point) Transform.Position = coord.Position;
        else if (coord.PositionType == SoundPositionType.Follow && coord.TargetTrans != null)
            Transform.Position = coord.TargetTrans.Position;
    }
}
