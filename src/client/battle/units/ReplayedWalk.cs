/*
 * Moves a unit by the records of a replay. A start or move record sets the velocity, which Step
 * hands to the mover until another record comes. An end record stops the walk and lets Step glide
 * the unit to the recorded place, at the pace of the last velocity. The phase decides which of the
 * two Step does, and anything else that moves the unit cancels both.
 */
using Tessary.Common.Rindle;
using static Tessary.Battle.Unit.BattleUnit;

namespace Tessary.Battle.Unit;

/// <summary>
/// In a replay a unit walks on as it was last recorded, and in the end glides to where the recorded walk ended.
/// </summary>
public sealed class ReplayedWalk(BattleUnit unit)
{
    enum Phase { None, Walking, Gliding }

    /// <summary>How far its place may stray from the recorded one before it is corrected.</summary>
    const int Tolerance = 100;

    const int GlideFrames = 4;
    const int GlideSnap = 50;

    Phase phase;
    IntVector velocity, goal;
    int elapsed;

    public void ApplyProcStartMove(PositionDir posDir, IntVector vec, UnitState state, int option)
    {
        unit.Movement.ForgetApproach();
        unit.ReserveNextState(state);
        unit.PlayMoveMotion();
        phase = Phase.Walking;
        if ((option & (int)MoveOption.Chained) == 0) unit.Intent.IsChained = false;
        ApplyProcMovePosition(posDir, vec, option, true);
    }

    public void ApplyProcMovePosition(PositionDir posDir, IntVector vec, int option, bool firstMove)
    {
        unit.mover.moveVec = velocity = vec;
        var recorded = posDir.ToIntVector();
        // Compares where the unit will be after its next step. If it is off by 100 or more, it is
        // put one step short of the recorded place, so that the coming step brings it there.
        if ((recorded - unit.mover.PositionAfterStep(unit.position)).magnitude >= Tolerance)
            unit.PlaceOnStage(recorded - vec * Fps);
        if ((option & (int)MoveOption.Smoked) != 0) unit.Effects.PlaySandSmoke(firstMove);
        unit.ChangeDirection(posDir.dir, true);
    }

    public void ApplyProcStepMove(PositionDir posDir, IntVector targOfs)
    {
        unit.Rindle.PlayAnime(AnimationType.IDEL_LEFT, true);
        unit.RequestState(UnitState.Access);
        unit.Movement.HopFrom(posDir.ToIntVector(), targOfs);
    }

    public void ApplyProcEndMove(PositionDir posDir, UnitState next)
    {
        // Comes before the check below, so the walk ends even for a unit that others move. The
        // velocity is kept, as the glide needs it.
        Stop();
        unit.MoveClear();
        if (unit.IsMovedByOthers) return;
        GlideTo(posDir.ToIntVector());
        unit.ChangeDirection(posDir.dir, true);
        // A unit in any other state keeps that state and its motion; only its place and direction
        // are corrected.
        if (!unit.IsTargetSelectState() && unit.nowState != UnitState.Operation) return;
        unit.PlayIdleMotion();
        unit.ReserveNextState(next);
    }

    void GlideTo(IntVector place)
    {
        goal = place;
        elapsed = 0;
        if (goal != unit.position && velocity.isNotZero) phase = Phase.Gliding;
        else unit.PlaceOnStage(goal);
    }

    /// <summary>Its last glide goes on.</summary>
    public void EndWalking()
    {
        if (phase == Phase.Walking) Stop();
    }

    public void Stop() => phase = Phase.None;

    public void Step()
    {
        if (phase == Phase.None) return;
        if (unit.IsMovedByOthers)
        {
            Stop();
        }
        else if (phase == Phase.Walking)
        {
            unit.mover.moveVec = velocity;
        }
        else
        {
            var rest = goal - unit.position;
            var step = MathF.Min(rest.magnitude, velocity.magnitude * Fps);
            // With 1000 to go and 120 a step, four steps cover 480 and the fifth jumps the rest. A
            // step of 50 or less goes straight to the goal.
            var arrives = ++elapsed > GlideFrames || step <= GlideSnap;
            if (arrives) Stop();
            unit.PlaceOnStage(arrives ? goal : unit.position + rest.normalized * (step * IntVector.Int2Float));
        }
    }
}
