using Vantrel.Rig;
using Signal = Ovrane.StateMachineDelegator.Signal;

namespace Tessary.Battle;

/// <summary>The manual camera, as quest scripts lead it.</summary>
public sealed partial class BattleCameraManager
{
    public enum MoveMode
    {
        None = 0,
        /// <summary>By place and angle.</summary>
        Direct = 1,
        /// <summary>By a point, an angle and a distance from it.</summary>
        Aim = 2,
    }

    public enum Interp
    {
        Linear = 0,
        /// <summary>Leaves fast, arrives slowly.</summary>
        EaseIn = 1,
        EaseOut = 2,
        EaseInOut = 3,
    }

    public record struct CameraStat(Vector3 pos, Vector3 lookAt, Quaternion rot, float dist, float fov, MoveMode mode);

    [Authored("named AnimeVcam")] public RigCamera VirtualAnimeCamera;
    [Authored] CinemaTarget cinemaTarget;

    CameraStat startStat, goalStat;
    float cameraDuration, cameraElapsed;
    Interp cameraInterp;
    Vector2 advBodyDamping, advBodyDeadZone;
    Vector3 advAimOfs;

    public static float CalcInterp(float t, Interp interp) => interp switch
    {
        Interp.EaseIn => Easing.OutQuad(0, 1, t),
        Interp.EaseOut => Easing.InQuad(0, 1, t),
        Interp.EaseInOut => Easing.InOutQuad(0, 1, t),
        _ => t,
    };

    /// <summary>The view is the manual camera's.</summary>
    /// <param name="screenY">Where its aim point stands, from the top.</param>
    public void BeginManualMode(float screenY = 0.5f)
    {
        VirtualAnimeCamera.Enabled = true;
        anime.Enabled = false;
        VirtualAnimeCamera.LookAt = VirtualAnimeCamera.Follow = cinemaTarget.Transform;
        if (VirtualAnimeCamera.Aim is { Exists: true } aim) aim.ScreenY = screenY;
        if (mainVcamIndex >= 0) GetMainVcam().Disable();
        mainVcamIndex = -1;
        TakeOver(StateAdv);
    }

    /// <summary>The view is the ring's again, and a script's move ends.</summary>
    /// <param name="resets">Or else the caller sets the ring's camera up himself.</param>
    public void EndManualMode(bool resets = true)
    {
        var wasManual = VirtualAnimeCamera.Enabled;
        VirtualAnimeCamera.Enabled = false;
        if (wasManual)
        {
            SetFov(usualFov);
            if (resets) ResetCamera();
        }
        TakeOver(StateMain);
        ResetAdvCamera();
    }

    void TakeOver(StateMachineDelegator.State next)
    {
        state.Transition(next);
        useSkillCamera = inLastAttack = false;
    }

    public void ResetAdvCamera() => startStat.mode = goalStat.mode = MoveMode.None;

    public void SetAdvCameraPos(Vector3 pos, Vector3 angles, float fov, float duration, Interp interp) =>
        MoveTo(new() { mode = MoveMode.Direct, pos = pos, rot = Angles.ToRotation(angles), fov = fov }, duration,
            interp);

    /// <summary><paramref name="angDist"/> is pitch, yaw and distance.</summary>
    public void SetAdvCameraAim(Vector3 lookAt, Vector3 angDist, float fov, float duration, Interp interp)
    {
        var rot = Angles.ToRotation(angDist with { Z = 0 });
        MoveTo(new() { mode = MoveMode.Aim, lookAt = lookAt, rot = rot, dist = angDist.Z, fov = fov }, duration,
            interp);
    }

    public void SetFollowCameraBody(float dmx, float dmy, float dzx, float dzy) =>
        (advBodyDamping, advBodyDeadZone) = (new(dmx, dmy), new(dzx, dzy));

    public void SetFollowCameraAim(Vector3 offset) => advAimOfs = offset;

    public void FollowCamera(ICameraUnit unit, Vector3 bodyOfs, float duration, Interp interp)
    {
        SampleCamera(MoveMode.None, false);
        EndManualMode();
        (lastCameraMode, resetTimer, IsEnemySkillCamera) = (CameraMode.Anim, 0, false);
        NextCamera(out var previous).SetFollowParam(unit, bodyOfs, advAimOfs, false, advBodyDamping, advBodyDeadZone);
        var style = interp switch
        {
            Interp.EaseIn => BlendStyle.EaseIn,
            Interp.EaseOut => BlendStyle.EaseOut,
            Interp.EaseInOut => BlendStyle.EaseInOut,
            _ => BlendStyle.Linear,
        };
        SetBlendSetting(previous.Index, mainVcamIndex, style, duration);
    }

    void MoveTo(in CameraStat goal, float duration, Interp interp)
    {
        SampleCamera(goal.mode, duration > 0);
        (goalStat, cameraDuration, cameraElapsed, cameraInterp) = (goal, duration, 0, interp);
        if (duration <= 0)
        {
            BeginManualMode();
            Apply(goal);
            goalStat.mode = MoveMode.None;
        }
        lastCameraMode = CameraMode.Anim;
    }

    /// <summary>
    /// Notes the view as a move's start; with <paramref name="apply"/> the manual camera takes it over.
    /// </summary>
    void SampleCamera(MoveMode nextMode, bool apply)
    {
        var (pos, shown) = (director.Position, director.ActiveCamera);
        var lookAt = shown != null && shown.LookAt != null && shown.LookAt.Position != pos
            ? shown.LookAt.Position
            : pos + director.Transform.Forward;
        startStat = new(pos, lookAt, director.Rotation, Vector3.Distance(pos, lookAt), GetMainCamera().FieldOfView,
            nextMode);
        if (!apply) return;
        BeginManualMode();
        Apply(startStat);
    }

    void StateAdv(Signal signal)
    {
        if (signal != Signal.Execute || goalStat.mode == MoveMode.None) return;
        var share = Math.Min((cameraElapsed += DeltaTime) / cameraDuration, 1);
        var (a, b, t) = (startStat, goalStat, CalcInterp(share, cameraInterp));
        Apply(new(Vector3.Lerp(a.pos, b.pos, t), Vector3.Lerp(a.lookAt, b.lookAt, t), Quaternion.Slerp(a.rot, b.rot, t),
            float.Lerp(a.dist, b.dist, t), float.Lerp(a.fov, b.fov, t), b.mode));
        if (share >= 1) goalStat.mode = MoveMode.None;
    }

    void Apply(in CameraStat stat)
    {
        if (stat.mode == MoveMode.Direct) ApplyCameraDirect(stat.pos, stat.rot);
        else ApplyCameraAim(stat.lookAt, stat.rot, stat.dist);
        SetFov(stat.fov);
    }

    void ApplyCameraDirect(Vector3 pos, Quaternion rot)
    {
        VirtualAnimeCamera.LookAt = VirtualAnimeCamera.Follow = null;
        (VirtualAnimeCamera.Transform.LocalPosition, VirtualAnimeCamera.Transform.LocalRotation) = (pos, rot);
    }

    void ApplyCameraAim(Vector3 lookAt, Quaternion rot, float dist)
    {
        (VirtualAnimeCamera.LookAt, VirtualAnimeCamera.Follow) = (cinemaTarget.Transform, null);
        cinemaTarget.Transform.LocalPosition = lookAt;
        VirtualAnimeCamera.Transform.LocalPosition = lookAt + Vector3.Transform(new Vector3(0, 0, -dist), rot);
    }
}
