using static Tessary.Battle.Unit.BattleUnit;

namespace Tessary.Battle.Unit;

/// <summary>Moves a unit a step at a time: by its velocities, or along the curves of a timeline's move clips.</summary>
public sealed partial class UnitMover(BattleUnit unit)
{
    const float GroundFriction = 0.8f;
    const int SmallestDrift = 100;

    /// <summary>The walking velocity, a second.</summary>
    public IntVector moveVec;

    /// <summary>The knock-back's velocity, a second.</summary>
    public IntVector damageVec;

    /// <summary><see cref="moveVec"/> is the whole way of this step.</summary>
    public bool pathMove;

    /// <summary>The upward velocity lost in each step in the air.</summary>
    public int gravity = BattleConstants.NormalForcedGravity;

    /// <summary>During a time stop only a knock-back goes on.</summary>
    public bool Paused;

    int moveDrift;
    float driftFrac;

    public bool IsLaunch => moveVec.y > 0 || damageVec.y > 0;
    public bool IsMoving => moveVec.x != 0 || moveVec.z != 0;

    public void MoveClear()
    {
        moveVec = IntVector.zero;
        pathMove = false;
        CancelToMove();
    }

    /// <summary>The curves go before the velocities.</summary>
    public void Step()
    {
        if (!IsCurveActive) StepByVelocity();
        else if (!Paused) StepAlongCurves();
    }

    public void StepByVelocity()
    {
        if (unit.nowState is UnitState.Appear or UnitState.Disappear or UnitState.Constraint) return;
        if (ApplyMoveVector(ref unit.position)) unit.ApplyPosition();
        unit.LimitPosition();
        if (unit.IsFly)
        {
            moveVec.y -= gravity;
            return;
        }
        Land();
        moveVec *= GroundFriction;
        damageVec *= GroundFriction;
    }

    /// <summary>Adds this step's way to the position; false when nothing moves it.</summary>
    public bool ApplyMoveVector(ref IntVector position)
    {
        var walks = !Paused && (moveVec.isNotZero || moveDrift != 0);
        if (walks)
        {
            position += pathMove ? moveVec : moveVec * Fps;
            position.x += moveDrift;
        }
        position += damageVec * Fps;
        return walks || damageVec.isNotZero;
    }

    public IntVector PositionAfterStep(IntVector position)
    {
        ApplyMoveVector(ref position);
        return position;
    }

    /// <summary>The upward part of a knock-back ends here, too, or it would throw the unit again and again.</summary>
    public void Land() => moveVec.y = damageVec.y = 0;

    /// <param name="value">Thousandths a second; to the right unless <paramref name="dir"/> is 0.</param>
    public void UpdateDrift(bool active, int dir, int value)
    {
        if (active)
        {
            driftFrac += Fps * value;
            var whole = (int)MathF.Floor(driftFrac);
            driftFrac -= whole;
            moveDrift = dir != 0 ? whole : -whole;
            return;
        }
        moveDrift = 2 * moveDrift / 3;
        if (Math.Abs(moveDrift) < SmallestDrift) moveDrift = 0;
    }
}
