namespace Tessary.Battle.Unit;

/// <summary>
/// In a replay a unit walks on as it was last recorded, and in the end glides to where the recorded walk ended.
/// </summary>
sealed class ReplayedWalk(BattleUnit unit)
{
    enum Phase { None, Walking, Gliding }

    const int GlideFrames = 4;
    const int GlideSnap = 50;

    Phase phase;
    IntVector velocity, goal;
    int elapsed;

    public void Begin() => phase = Phase.Walking;

    public void Turn(IntVector velocity) => unit.mover.moveVec = this.velocity = velocity;

    public void GlideTo(IntVector place)
    {
        (goal, elapsed) = (place, 0);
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
            var step = MathF.Min(rest.magnitude, velocity.magnitude * BattleUnit.Fps);
            var arrives = ++elapsed > GlideFrames || step <= GlideSnap;
            if (arrives) Stop();
            unit.PlaceOnStage(arrives ? goal : unit.position + rest.normalized * (step * IntVector.Int2Float));
        }
    }
}
