namespace Tessary.Battle.Unit;

[Flags]
public enum MoveOption
{
    None = 0,
    Smoked = 1,
    Chained = 2,
}

/// <summary>
/// Writes a unit's walk into the log, but only where it leaves the straight line that a replay would guess.
/// </summary>
sealed class WalkRecorder(BattleUnit unit)
{
    /// <summary>How far place and speed may stray before it is recorded.</summary>
    const int Tolerance = 300;

    /// <summary>The cosine of the 10° that it may turn unrecorded.</summary>
    const float StraightCosine = 0.98480775f;

    IntVector guess, lastVelocity;

    public void Begin()
    {
        guess = unit.position;
        lastVelocity = IntVector.zero;
    }

    public void Step(bool isFirst, MoveOption option)
    {
        var mover = unit.mover;
        var log = unit.manager.LogMng;
        var place = mover.PositionAfterStep(unit.position);
        var velocity = mover.pathMove ? mover.moveVec * (1 / BattleUnit.Fps) : mover.moveVec;
        if (isFirst)
        {
            log.CreateStartMoveLog(unit, unit.PosDir(place), unit.PosDir(velocity), (int)unit.nowState, (int)option);
        }
        else
        {
            guess += lastVelocity * BattleUnit.Fps;
            if (IsAsGuessed(place, velocity.ToVector3(), lastVelocity.ToVector3())) return;
            log.CreatePositionLog(unit, unit.PosDir(place), unit.PosDir(velocity), (int)option);
        }
        guess = place;
        lastVelocity = velocity;
    }

    bool IsAsGuessed(IntVector place, Vector3 velocity, Vector3 last)
    {
        const float Difference = Tolerance * IntVector.Int2Float;
        return (place - guess).magnitude < Tolerance
            && velocity.LengthSquared() - last.LengthSquared() < Difference * Difference
            && Vector3.Dot(velocity, last) >= StraightCosine * velocity.Length() * last.Length();
    }
}
