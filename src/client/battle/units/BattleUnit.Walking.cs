/*
 * Moves a unit on the ground through two state handlers: one carries out a move order given by a
 * script or read from the log, the other follows the player's stick. Both set up on Enter and
 * advance once per Execute, and both finish through walk.End, which leads to Idle. In playback
 * neither handler begins, steers or ends a walk; they only keep the motion and the figure going.
 */
using Ovrane.Timeline;
using Tessary.Battle.Log;
using Tessary.Common.Rindle;
using static Ovrane.StateMachineDelegator;

namespace Tessary.Battle.Unit;

// Walking where a script sends it or the stick pushes it.
public abstract partial class BattleUnit
{
    const int CameraReturnFrames = 10;

    public int moveCurveID;

    MoveOrder order;
    Walk walk;

    /// <param name="curve">The share of its speed over the seconds of a walk.</param>
    public void SetMoveCurve(TLFloatCurve? curve) => walk.SpeedCurve = curve;

    public void ProcLogMove(in BattleLog log, BattleUnit? target)
    {
        // The order is filled before the state is requested, since the Move state takes no
        // arguments and works from this field. A null target leaves the current aim as it is.
        order.Read(log);
        if (target != null) Aim.SetTargetUnit(target);
        RequestState(UnitState.Move);
    }

    /// <param name="duration">Milliseconds; 0 at once; −1 at its own speed; −n in n, but no faster than it can.</param>
    public void ScriptMove(int x, int z, int duration)
    {
        if (order.Send(new IntVector(x, 0, z), duration)) RequestState(UnitState.Move);
    }

    void UnitStateMove(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                approach = new(this);
                mover.pathMove = false;
                if (!manager.IsPlayback) BeginMove();
                break;
            case Signal.Execute:
                CheckMoveMotion();
                // If either one takes over, the order isn't advanced and the figure isn't updated
                // in this step.
                if (Mind.DecidesWhileBusy() || CounterActionStart()) break;
                if (!manager.IsPlayback && order.Step()) walk.End(UnitState.Idle);
                Rindle.UpdateMe();
                break;
            case Signal.Exit:
                mover.pathMove = false;
                break;
        }
    }

    void BeginMove()
    {
        walk.Begin();
        Recoil.LowerGuard();
        order.Begin();
    }

    void UnitStateOperation(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                succeededChain = false;
                manager.CameraMng.SetOperationStateCamera(this);
                if (IsActionDisabled)
                {
                    ReserveNextState(UnitState.Idle);
                    break;
                }
                if (!manager.IsPlayback)
                {
                    // Playback skips this, so there CheckMoveMotion starts the motion in the first
                    // Execute.
                    PlayMoveMotion();
                    walk.Begin();
                }
                Recoil.LowerGuard();
                break;
            case Signal.Execute:
                Aim.CheckNearTarget();
                if (!manager.IsPlayback && IsActionDisabled)
                {
                    walk.End(UnitState.Idle);
                    break;
                }
                CheckMoveMotion();
                if (CounterActionStart()) break;
                if (!manager.IsPlayback) FollowStick();
                Rindle.UpdateMe();
                break;
        }
    }

    void FollowStick()
    {
        if (!IsOperationUnit || !manager.InputMng.IsMove)
        {
            ReleaseCamera();
            walk.End(UnitState.Idle);
            return;
        }
        var push = AdjustInputVectorToCamera(manager.InputMng.InputVector);
        if (walk.StrideTowards(new IntVector(push))) manager.CameraMng.SetOperationStateCamera(this);
    }

    /// <summary>Up on the stick is away from the camera.</summary>
    Vector3 AdjustInputVectorToCamera(Vector2 stick)
    {
        var turned = Vector3.Transform(new Vector3(stick.X, 0, stick.Y),
            manager.CameraMng.GetMainCamera().Transform.Rotation);
        // A tilted camera turns part of the push up or down. Flattening loses that part, so the
        // stick's length is restored: with a tilt of 60 degrees, a full push forward keeps only
        // 0.5 on the ground and is stretched back to 1. A zero vector is returned as it is,
        // because normalizing it would give NaN.
        turned.Y = 0;
        return turned == Vector3.Zero ? turned : Vector3.Normalize(turned) * stick.Length();
    }

    void ReleaseCamera() => manager.CameraMng.ResetCamera(CameraReturnFrames, -1, false);

    public void PlayMoveMotion() => Rindle.PlayAnime(AnimationType.MOVE_LEFT, true);

    void CheckMoveMotion()
    {
        // Playing starts the motion at frame 0, so doing it in every step would hold the figure on
        // its first frame.
        if (!Rindle.IsActiveAnime(AnimationType.MOVE_LEFT)) PlayMoveMotion();
    }
}
