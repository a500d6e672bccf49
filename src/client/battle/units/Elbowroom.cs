using static Tessary.Battle.Unit.BattleUnit;

namespace Tessary.Battle.Unit;

/// <summary>
/// Bodies take room: whoever gets onto another's spot is pressed off it. Nobody presses the led unit, nor one that no
/// blow may move.
/// </summary>
public sealed class Elbowroom(BattleUnit unit)
{
    /// <summary>The share of their radii that two units keep between them, and a comrade to the led unit.</summary>
    const float RoomShare = 0.85f, LedRoomShare = 1.25f;

    /// <summary>Seen from above, who stands behind another needs twice the room of who stands beside it.</summary>
    const float DepthShare = 0.5f;

    /// <summary>Scene units: whoever is pressed off the led unit's spot rather gets behind it than before it.</summary>
    const float BehindLed = 0.4f;

    /// <summary>Scene units a second. Anybody walks faster, and so arrives.</summary>
    const float PressedSpeed = 3;

    /// <summary>Who stands is pressed off at once; who walks goes round others in a bow.</summary>
    const float Firmness = 4;

    /// <summary>Who stands ready steps aside by itself, and slides only when somebody stands on it.</summary>
    const float IdleCloseness = 0.3f;

    bool IsWalking => unit.nowState is UnitState.Access or UnitState.Move;

    /// <summary>A recorded walk has it all.</summary>
    bool GivesWay => !unit.IsOperationUnit && unit.subUnitId == 0 && !IsLeaping && !unit.Movement.IsHopping
        && (IsWalking ? !unit.manager.IsPlayback : unit.CheckForcedMove() && IsPressed);

    bool IsPressed => unit.nowState == UnitState.Idle && !unit.mover.IsCurveActive
        || unit.nowState is UnitState.Standby or UnitState.Main || IsStruck;

    bool IsStruck => unit.nowState is UnitState.Damage or UnitState.Sandbag or UnitState.Guard;

    /// <summary>Through the air by its own leap, not by a blow.</summary>
    bool IsLeaping => unit.IsFly && !IsStruck;

    bool IsTaken => !unit.HideFlg && !IsLeaping && unit.Status.IsAlive
        && unit.nowState is not (UnitState.Appear or UnitState.Disappear);

    public void GiveWay()
    {
        if (!GivesWay || unit.manager.IsPlayTimeStopSkill() || unit.manager.IsBattleJudged()) return;
        var pressure = Vector3.Zero;
        foreach (var party in unit.manager.PartyList)
            foreach (var other in party.UnitList)
                if (other != unit && other.Elbowroom.IsTaken) pressure += PressureOf(other);
        if (pressure == Vector3.Zero) return;
        if (IsWalking && unit.IsMoving) pressure = AcrossItsWay(pressure);
        var from = unit.position;
        var share = MathF.Min(1, 1 / pressure.Length());
        unit.PlaceOnStage(from + new IntVector(pressure * (share * PressedSpeed * Fps)));
        unit.mover.Shift(unit.position - from);
    }

    /// <summary>None where the two have room, and the more the nearer they are.</summary>
    Vector3 PressureOf(BattleUnit other)
    {
        var closeness = ClosenessTo(other);
        if (closeness <= (unit.nowState == UnitState.Idle ? IdleCloseness : 0)) return Vector3.Zero;
        if (!IsWalking) closeness = MathF.Min(1, Firmness * closeness);
        var way = WayFrom(other);
        if (other.IsOperationUnit) way.Z += BehindLed;
        if (way == Vector3.Zero) way.Z = unit.GetUniqueID() - other.GetUniqueID();
        var own = unit.Rindle.GetRadius();
        var its = other.Rindle.GetRadius();
        var weight = other.IsOperationUnit ? 1 : its / (own + its);
        return Vector3.Normalize(way) * (2 * weight * closeness);
    }

    /// <summary>1 on its spot, 0 where both have room.</summary>
    float ClosenessTo(BattleUnit other)
    {
        var share = other.IsOperationUnit && other.Party == unit.Party ? LedRoomShare : RoomShare;
        return 1 - WayFrom(other).Length() / (share * (unit.Rindle.GetRadius() + other.Rindle.GetRadius()));
    }

    Vector3 WayFrom(BattleUnit other) =>
        (unit.position - other.position).ToVector3() * new Vector3(1, 0, DepthShare);

    /// <summary>Who walks goes round others, and is neither stopped nor hurried.</summary>
    Vector3 AcrossItsWay(Vector3 pressure)
    {
        var side = Vector3.Normalize(new Vector3(-unit.mover.moveVec.z, 0, unit.mover.moveVec.x));
        return side * MathF.CopySign(pressure.Length(), Vector3.Dot(pressure, side));
    }
}
