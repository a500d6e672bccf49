using Ovrane.Sound;

namespace Tessary.Sound;

/// <summary>
/// Plays one piece of music at a time, across scenes, and lowers it while something else is to be heard.
/// </summary>
public sealed class BgmPlayer : Component
{
    const uint ThisId = 9999;
    const float DuckingVolumeLevel = 0.3f, DuckingTime = 0.6f, DuckOutDelay = 0.5f, DuckOutTime = 0.8f;

    readonly List<int> duckingUids = [];
    uint playReqNo;
    float playVolume = 1, duckOutTimer;
    bool shouldBeDuckOut;
    Routine? delayedStart;

    /// <summary>0 while there is no music.</summary>
    public uint PlayingBgmHandle { get; private set; }

    public bool IsPlaying => PlayingBgmHandle != 0;

    public bool IsDucking => duckingUids.Count > 0;

    static GameSoundPlayer Player => GameSound.FindSoundPlayer()!;

    /// <summary>Number of the music that plays or is about to; 0 without.</summary>
    public uint GetCurrentBgmID() => IsPlaying || delayedStart is { IsDone: false } ? playReqNo : 0;

    /// <summary>Reserved: no music is checked.</summary>
    public bool CheckMemory() => false;

    /// <param name="fadeOutTime">Of the music before; a fade-in without music before takes as long.</param>
    /// <param name="delay">Until the new music starts; negative for most of the fade-out.</param>
    /// <param name="fadeInTime">Negative to fit the fade-out.</param>
    public void PlayBgm(uint reqNo, float volume, float fadeOutTime, bool forceFadeIn, float delay, float fadeInTime)
    {
        playReqNo = reqNo;
        playVolume = volume;
        shouldBeDuckOut = false;
        duckingUids.Clear();
        StopRoutine(delayedStart);
        if (!IsPlaying)
        {
            StartBgm(forceFadeIn ? fadeOutTime : 0);
            return;
        }
        StopBgm(fadeOutTime);
        if (delay < 0) delay = Math.Max(fadeOutTime * 0.8f, 0.1f);
        if (fadeInTime < 0) fadeInTime = Math.Max(fadeOutTime * 0.7f, 0.5f);
        delayedStart = CallLater(delay, () => StartBgm(fadeInTime));
    }

    /// <summary>Music that is about to start isn't held back.</summary>
    public void StopBgm(float fadeOutTime)
    {
        if (!IsPlaying) return;
        StopRoutine(delayedStart);
        Player.FadeOut(PlayingBgmHandle, Math.Max(fadeOutTime, 0.1f));
        PlayingBgmHandle = 0;
    }

    /// <summary>Takes over music that was started elsewhere.</summary>
    public void Adopt(uint handle)
    {
        PlayingBgmHandle = handle;
        playReqNo = 0;
    }

    public void MoveVol(float duration, float volume)
    {
        if (!IsPlaying) return;
        playVolume = volume;
        Move(IsDucking ? DuckingVolumeLevel : 1, Math.Max(duration, 0.01f));
    }

    /// <summary>Lowers the music until all who asked for it have let go.</summary>
    public void DuckInBgm(int owner)
    {
        if (!IsPlaying || duckingUids.Contains(owner)) return;
        duckingUids.Add(owner);
        shouldBeDuckOut = false;
        if (duckingUids.Count == 1) Move(DuckingVolumeLevel, DuckingTime);
    }

    public void DuckOutBgm(int owner)
    {
        if (!IsPlaying || !duckingUids.Remove(owner) || IsDucking || shouldBeDuckOut) return;
        shouldBeDuckOut = true;
        duckOutTimer = DuckOutDelay;
    }

    protected override void OnUpdate()
    {
        if (!shouldBeDuckOut) return;
        duckOutTimer -= Time.Delta;
        if (IsPlaying && duckOutTimer > 0) return;
        shouldBeDuckOut = false;
        if (IsPlaying) Move(1, DuckOutTime);
    }

    void StartBgm(float fadeInTime)
    {
        // It may come late, into a reboot.
        if (GameSound.FindSoundPlayer() is null) return;
        var expression = new SoundExpression { VolumeGain = fadeInTime > 0 ? 0 : playVolume };
        var coord = new Coord(allowLoop: true);
        uint handle = 0;
        Player.Request(playReqNo, ThisId, ref coord, expression, () => OnStopBgm(handle));
        PlayingBgmHandle = handle = coord.Handle;
        if (IsPlaying && fadeInTime > 0) Move(1, fadeInTime);
    }

    /// <summary>It ended by itself, perhaps while it was fading out below the next one.</summary>
    void OnStopBgm(uint handle)
    {
        if (handle == PlayingBgmHandle) PlayingBgmHandle = 0;
    }

    void Move(float share, float time) => Player.MoveVol(PlayingBgmHandle, time, playVolume * share);
}
