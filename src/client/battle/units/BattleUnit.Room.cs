namespace Tessary.Battle.Unit;

// Bodies take room: whoever gets onto another's spot is pressed off it, and nobody presses the led unit.
public abstract partial class BattleUnit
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

    bool IsWalking => nowState is UnitState.Access or UnitState.Move;

    /// <summary>Who stands ready doesn't slide: it steps aside by itself. A recorded walk has it all.</summary>
    bool GivesWay => !IsOperationUnit && subUnitId == 0 && !IsFly && !approach.IsHopping
        && (IsWalking && !manager.IsPlayback
            || nowState is UnitState.Standby or UnitState.Main or UnitState.Damage or UnitState.Sandbag);

    bool TakesRoom => !HideFlg && !IsFly && Status.IsAlive && nowState is not (UnitState.Appear or UnitState.Disappear);

    void GiveWay()
    {
        if (!GivesWay || manager.IsPlayTimeStopSkill() || manager.IsBattleJudged()) return;
        var pressure = Vector3.Zero;
        foreach (var party in manager.PartyList)
            foreach (var other in party.UnitList)
                if (other != this && other.TakesRoom) pressure += PressureOf(other);
        if (pressure == Vector3.Zero) return;
        if (IsWalking && IsMoving) pressure = AcrossItsWay(pressure);
        var (from, share) = (position, MathF.Min(1, 1 / pressure.Length()));
        PlaceOnStage(from + new IntVector(pressure * (share * PressedSpeed * Fps)));
        mover.Shift(position - from);
    }

    /// <summary>None where the two have room, and the more the nearer they are.</summary>
    Vector3 PressureOf(BattleUnit other)
    {
        var (own, its) = (Rindle.GetRadius(), other.Rindle.GetRadius());
        var room = (other.IsOperationUnit && other.Party == Party ? LedRoomShare : RoomShare) * (own + its);
        var way = (position - other.position).ToVector3() * new Vector3(1, 0, DepthShare);
        var closeness = 1 - way.Length() / room;
        if (closeness <= 0) return Vector3.Zero;
        if (!IsWalking) closeness = MathF.Min(1, Firmness * closeness);
        if (other.IsOperationUnit) way.Z += BehindLed;
        if (way == Vector3.Zero) way.Z = GetUniqueID() - other.GetUniqueID();
        var weight = other.IsOperationUnit ? 1 : its / (own + its);
        return Vector3.Normalize(way) * (2 * weight * closeness);
    }

    /// <summary>Who walks goes round others, and is neither stopped nor hurried.</summary>
    Vector3 AcrossItsWay(Vector3 pressure)
    {
        var side = Vector3.Normalize(new Vector3(-mover.moveVec.z, 0, mover.moveVec.x));
        return side * MathF.CopySign(pressure.Length(), Vector3.Dot(pressure, side));
    }
}
