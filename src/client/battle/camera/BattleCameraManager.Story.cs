/*
 * Steers one manual camera for scripts. SetAdvCameraPos and SetAdvCameraAim each build a goal
 * view; MoveTo reads the present view, switches to manual mode and either jumps to the goal or
 * hands both views to CameraMove. StateAdv then steps the move on each update, and Apply writes
 * the result to the camera. EndManualMode gives the view back to the ring, and FollowCamera goes
 * through it too.
 */
using Vantrel.Rig;
using Signal = Ovrane.StateMachineDelegator.Signal;

namespace Tessary.Battle;

/// <summary>The manual camera, as quest scripts lead it.</summary>
public sealed partial class BattleCameraManager
{
    public enum Interp
    {
        Linear = 0,
        /// <summary>Leaves fast, arrives slowly.</summary>
        EaseIn = 1,
        EaseOut = 2,
        EaseInOut = 3,
    }

    [Authored("named AnimeVcam")] public RigCamera VirtualAnimeCamera;
    [Authored] CinemaTarget cinemaTarget;

    readonly CameraMove move = new();
    Vector2 advBodyDamping, advBodyDeadZone;
    Vector3 advAimOfs;

    /// <summary>The view is the manual camera's.</summary>
    /// <param name="screenY">Where its aim point stands, from the top.</param>
    public void BeginManualMode(float screenY = 0.5f)
    {
        VirtualAnimeCamera.Enabled = true;
        anime.Enabled = false;
        VirtualAnimeCamera.LookAt = VirtualAnimeCamera.Follow = cinemaTarget.Transform;
        if (VirtualAnimeCamera.Aim is { Exists: true } aim) aim.ScreenY = screenY;
        // A negative index means that the manual camera already leads, so a second call has no
        // ring camera to switch off.
        if (mainVcamIndex >= 0) GetMainVcam().Disable();
        mainVcamIndex = -1;
        ClearHold();
        TakeOver(StateAdv);
    }

    /// <summary>The view is the ring's again, and a script's move ends.</summary>
    /// <param name="resets">Or else the caller sets the ring's camera up himself.</param>
    public void EndManualMode(bool resets = true)
    {
        // Read before the switch-off: if the ring already shows, neither the field of view nor the
        // view is reset. The nested call by way of ResetCamera and SetIdleCamera finds false here
        // and goes no deeper.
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

    /// <summary>
    /// Clears both ownership flags, so a view that wants one sets it after EndManualMode, as
    /// SetAccessStateCamera does.
    /// </summary>
    void TakeOver(StateMachineDelegator.State next)
    {
        state.Transition(next);
        useSkillCamera = inLastAttack = false;
    }

    public void ResetAdvCamera() => move.End();

    public void SetAdvCameraPos(Vector3 pos, Vector3 angles, float fov, float duration, Interp interp) =>
        MoveTo(new() { mode = MoveMode.Direct, pos = pos, rot = Angles.ToRotation(angles), fov = fov }, duration,
            interp);

    /// <summary><paramref name="angDist"/> is pitch, yaw and distance.</summary>
    public void SetAdvCameraAim(Vector3 lookAt, Vector3 angDist, float fov, float duration, Interp interp)
    {
        // Z carries the distance and must not turn the camera: (20, 90, 8) gives the rotation of
        // (20, 90, 0) and a distance of 8.
        var rot = Angles.ToRotation(angDist with { Z = 0 });
        MoveTo(new() { mode = MoveMode.Aim, lookAt = lookAt, rot = rot, dist = angDist.Z, fov = fov }, duration,
            interp);
    }

    public void SetFollowCameraBody(float dmx, float dmy, float dzx, float dzy)
    {
        advBodyDamping = new(dmx, dmy);
        advBodyDeadZone = new(dzx, dzy);
    }

    public void SetFollowCameraAim(Vector3 offset) => advAimOfs = offset;

    public void FollowCamera(ICameraUnit unit, Vector3 bodyOfs, float duration, Interp interp)
    {
        // May set an idle view with its own mode on the way, so the mode below is written after
        // it.
        EndManualMode();
        ClearHold();
        lastCameraMode = CameraMode.Anim;
        resetTimer = 0;
        IsEnemySkillCamera = false;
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
        // Read first, since BeginManualMode changes which camera shows.
        var start = ReadView(goal.mode);
        BeginManualMode();
        // Without a duration the goal shows at once and no move runs, which also keeps
        // CameraMove.Step from dividing by zero.
        Apply(duration > 0 ? start : goal);
        if (duration > 0) move.Begin(start, goal, duration, interp);
        else move.End();
        lastCameraMode = CameraMode.Anim;
    }

    /// <summary>What is seen now, as a move's start.</summary>
    CameraStat ReadView(MoveMode mode)
    {
        var pos = director.Position;
        var shown = director.ActiveCamera;
        // Without a target, or with one right at the camera, the point straight ahead serves, so
        // the distance doesn't become 0.
        var lookAt = shown != null && shown.LookAt != null && shown.LookAt.Position != pos
            ? shown.LookAt.Position
            : pos + director.Transform.Forward;
        return new(pos, lookAt, director.Rotation, Vector3.Distance(pos, lookAt), GetMainCamera().FieldOfView, mode);
    }

    void StateAdv(Signal signal)
    {
        // The step that reaches the goal also ends the move; the camera then stays there.
        if (signal == Signal.Execute && move.IsOn) Apply(move.Step(DeltaTime));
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
        VirtualAnimeCamera.Transform.LocalPosition = pos;
        VirtualAnimeCamera.Transform.LocalRotation = rot;
    }

    /// <summary>
    /// The rotation only places the camera around the point: lookAt (0, 1, 0) and dist 5 without a
    /// turn put it at (0, 1, -5).
    /// </summary>
    void ApplyCameraAim(Vector3 lookAt, Quaternion rot, float dist)
    {
        VirtualAnimeCamera.LookAt = cinemaTarget.Transform;
        VirtualAnimeCamera.Follow = null;
        cinemaTarget.Transform.LocalPosition = lookAt;
        VirtualAnimeCamera.Transform.LocalPosition = lookAt + Vector3.Transform(new Vector3(0, 0, -dist), rot);
    }
}
