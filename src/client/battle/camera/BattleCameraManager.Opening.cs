using Signal = Ovrane.StateMachineDelegator.Signal;

namespace Tessary.Battle;

/// <summary>The opening: a flight over the stage, then a look at the enemies, which may be a boss's timeline.</summary>
public sealed partial class BattleCameraManager
{
    public const string StageClipName = "BtlStage", EnemyClipName = "BtlEnemy";

    const float OpeningScreenY = 0.665f;

    /// <summary>Seconds before their ends at which the stage's part gives way, and the whole counts as over.</summary>
    const float StageLead = 0.1f, OpeningLead = 0.2f;

    [Authored("with the states stage and enemy")] Animator anime;

    /// <summary>In seconds.</summary>
    public float StageCameraLength, EnemyCameraLength, TotalOpCameraLength;

    bool opTimelineCamera, appearCanceled;
    float cameraStartTime;

    /// <summary>The boss's timeline is still to be asked for.</summary>
    bool appearPhase;

    /// <summary>
    /// Lengths are whole steps: half a step more keeps the clock's rounding from deciding when they end.
    /// </summary>
    float OpeningTime => Time.Now - cameraStartTime + BattleConstants.Fps / 2;

    public void SetStageCamera(AnimationClip? clip)
    {
        if (clip == null) return;
        anime.Replace(StageClipName, clip);
        StageCameraLength = clip.Length;
    }

    public void SetEnemyCamera(AnimationClip? clip)
    {
        opTimelineCamera = false;
        if (clip == null) return;
        anime.Replace(EnemyClipName, clip);
        EnemyCameraLength = clip.Length;
    }

    public void SetEnemyTimelineCamera(int frames)
    {
        anime.Replace(EnemyClipName, null);
        opTimelineCamera = true;
        EnemyCameraLength = frames * BattleConstants.Fps;
    }

    public void PlayBattleStartAnime()
    {
        BeginManualMode(OpeningScreenY);
        ResetAdvCamera();
        foreach (var vcam in virtualCameras) vcam.Disable();
        anime.Enabled = true;
        anime.Play("stage");
        state.Transition(StateAppear);
        SetCameraLength(StageCameraLength + EnemyCameraLength - OpeningLead);
        appearPhase = opTimelineCamera;
        lastCameraMode = CameraMode.Anim;
    }

    public bool IsPlayingAnime() => !appearCanceled
        && (opTimelineCamera ? OpeningTime < TotalOpCameraLength : anime.StateTime() < 1);

    /// <summary>Of the opening that begins.</summary>
    public void SetCameraLength(float seconds)
    {
        appearCanceled = false;
        cameraStartTime = Time.Now;
        TotalOpCameraLength = seconds;
    }

    public void CancelAppear()
    {
        anime.Play("enemy", normalizedTime: 1);
        AskForEnemyTimeline();
        manager.OnCameraEvent(CameraAnimEvent.CancelAppear);
        appearCanceled = true;
    }

    /// <summary>Holds the picture until the wave's timeline takes it.</summary>
    public void PlayWaveChangeAnime()
    {
        EndManualMode(resets: false);
        if (mainVcamIndex >= 0) GetMainVcam().SetFixedType(null);
        else SetFixedCamera();
        resetTimer = 0;
        lastCameraMode = CameraMode.Anim;
    }

    public void AnimeEventUISlideStart() => manager.OnCameraEvent(CameraAnimEvent.UISlideStart);

    public void AnimeEventEnemyAppear() => manager.OnCameraEvent(CameraAnimEvent.EnemyAppear);

    void StateAppear(Signal signal)
    {
        if (signal == Signal.Execute && OpeningTime >= StageCameraLength - StageLead) AskForEnemyTimeline();
    }

    void AskForEnemyTimeline()
    {
        if (!appearPhase) return;
        appearPhase = false;
        manager.ShouldBePlayEnemyTimelineCamera();
    }
}
