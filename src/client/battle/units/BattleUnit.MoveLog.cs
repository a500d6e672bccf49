/*
 * Replays a walk from its log records. ApplyProcStartMove sets up a fresh approach and ends in
 * ApplyProcMovePosition, which also serves each later turn; ApplyProcStepMove does a side step,
 * and ApplyProcEndMove stops the walk and glides to the recorded place.
 */
using Tessary.Common.Rindle;

namespace Tessary.Battle.Unit;

// Walks as the log tells them. Scripts and sticks decide them in the battle, and its records in a replay.
public abstract partial class BattleUnit
{
    /// <summary>How far its place may stray from the recorded one before a replay corrects it.</summary>
    const int ReplayTolerance = 100;

    WalkRecorder walkRecorder;
    ReplayedWalk replayedWalk;

    public PositionDir PosDir(IntVector place)
    {
        var packed = new PositionDir { dir = Direction };
        packed.SetVector(place);
        return packed;
    }

    public void ApplyProcStartMove(PositionDir posDir, IntVector vec, UnitState state, int option)
    {
        approach = new(this);
        ReserveNextState(state);
        PlayMoveMotion();
        replayedWalk.Begin();
        moveElapsed = 0;
        // Without the Chained bit this walk begins a new action, so the chain's success is
        // forgotten.
        if ((option & (int)MoveOption.Chained) == 0) succeededChain = false;
        ApplyProcMovePosition(posDir, vec, option, true);
    }

    public void ApplyProcMovePosition(PositionDir posDir, IntVector vec, int option, bool firstMove)
    {
        replayedWalk.Turn(vec);
        var recorded = posDir.ToIntVector();
        // Compares the recorded place with where the next step will take the unit, not where it is
        // now. A gap of 99 is left alone; one of 100 moves it to vec * Fps short of the record.
        if ((recorded - mover.PositionAfterStep(position)).magnitude >= ReplayTolerance)
            SetPosition(recorded - vec * Fps);
        if ((option & (int)MoveOption.Smoked) != 0) Effects.PlaySandSmoke(firstMove);
        ChangeDirection(posDir.dir, true);
    }

    public void ApplyProcStepMove(PositionDir posDir, IntVector targOfs)
    {
        Rindle.PlayAnime(AnimationType.IDEL_LEFT, true);
        RequestState(UnitState.Access);
        var start = posDir.ToIntVector();
        approach = new(this) { Mode = AccessMode.SideStep, Offset = targOfs, Start = start, Goal = start + targOfs };
        moveElapsed = 0;
    }

    public void ApplyProcEndMove(PositionDir posDir, UnitState next)
    {
        replayedWalk.Stop();
        MoveClear();
        // A unit that reels, is dead or is held has its walk stopped, but the record may not move
        // or turn it.
        if (IsMovedByOthers) return;
        replayedWalk.GlideTo(posDir.ToIntVector());
        ChangeDirection(posDir.dir, true);
        // In other states it still glides and turns but keeps its motion and state.
        if (!IsTargetSelectState() && nowState != UnitState.Operation) return;
        PlayIdleMotion();
        ReserveNextState(next);
    }

    public bool IsMovedByOthers => nowState is UnitState.Damage or UnitState.Dead or UnitState.Constraint;
}
