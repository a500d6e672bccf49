/*
 * Answers script questions about positions, walls, unit lists, target searches and the state of
 * the wave and battle. Units go back to scripts mostly as lists of unique ids, which AddIds builds
 * from party lists and Found from the results of a search. Sides are always relative to a unit,
 * usually the own one, and Allies and Opponents turn a side into the candidates for a search.
 * Searches leave their hits in a list shared through BattleUtils, so these must be read before the
 * next search.
 */
using LuaNative;
using static Tessary.Battle.Constants.BattleConstants;

namespace Tessary.Battle;

// What scripts may ask about places, sides and the battle as a whole.
public abstract partial class BattleAIBaseLuaExecuter
{
    /// <summary>
    /// Scratch space shared by all executers; what is in it holds only until the next id array is
    /// read.
    /// </summary>
    static readonly int[] TmpIds = new int[10];
    /// <summary>
    /// Allies and Opponents return this very list for a side that isn't asked for, so nothing may
    /// ever be added to it.
    /// </summary>
    static readonly List<BattleUnit> nobody = [];

    [Published]
    static (int, int, int) UnitGetPos(ILuaUnit unit) => unit.GetPosition() is var at ? (at.x, at.y, at.z) : default;

    /// <summary>From the first unit to the second, or from the own unit to the only one named.</summary>
    [Published]
    (int X, int Z) UnitPosVector(ILuaUnit first, int? second)
    {
        // With a second id the way runs from first to that unit; without one it runs from the own
        // unit to first. If either end is missing the result is (0, 0), the same as for two units
        // on one spot.
        var (from, to) = second is { } id ? (first, GetUnitByID(id)) : (ownUnit, first);
        if (from == null || to == null) return default;
        var way = to.GetGroundPosition() - from.GetGroundPosition();
        return (way.x, way.z);
    }

    /// <summary>The same as a distance and an angle in degrees: 0 into the depth, 90 to the right.</summary>
    [Published]
    (int, int) UnitCalcPos(ILuaUnit first, int? second)
    {
        // A way of x 300 and z 400 gives distance 500 and angle 36, as the casts cut off
        // fractions. Places to the left have negative angles, down to -90 straight left.
        var (x, z) = UnitPosVector(first, second);
        return ((int)double.Hypot(x, z), (int)double.RadiansToDegrees(Math.Atan2(x, z)));
    }

    [Published]
    static (bool, bool) InsideArea(BattleUnit unit, int dx, int dz)
    {
        // Tests the place that the offset leads to, with a separate answer for each axis, so a
        // script can tell which direction leaves the stage.
        var at = unit.GetGroundPosition() + new IntVector(dx, 0, dz);
        return (BattleUtils.IsOnStageX(at.x), BattleUtils.IsOnStageZ(at.z));
    }

    /// <summary>To the back, the left, the right and the front.</summary>
    [Published]
    (int, int, int, int) GetDistanceWall()
    {
        // Without an own unit the distances are measured from the zero position.
        var at = ownUnit?.GetGroundPosition() ?? default;
        return (LimitMaxZ - at.z, at.x - LimitMinX, LimitMaxX - at.x, at.z - LimitMinZ);
    }

    [Published]
    List<int> UnitAllys(int? id)
    {
        var unit = NamedOrOwn(id);
        var ids = AddIds(NewList(), unit?.GetAllyUnitList(), UnitCond.BOTH);
        // The ally list contains the unit itself, so it is taken out again. Dead allies stay in,
        // as BOTH lets them through.
        ids.Remove(unit?.GetUniqueID() ?? 0);
        return ids;
    }

    [Published]
    List<int> UnitOpponents(int? id) => AddIds(NewList(), NamedOrOwn(id)?.GetOpponentUnitList(), UnitCond.ALIVE);

    [Published]
    List<int> UnitGetList(UnitSide side, UnitCond cond)
    {
        var ids = NewList();
        if (ownUnit == null) return ids;
        // Only OWN needs this step; for ALL and ALLY the own unit already comes with its ally
        // list.
        if (side == UnitSide.OWN && Matches(ownUnit, cond)) ids.Add(ownUnit.GetUniqueID());
        if (side is UnitSide.ALL or UnitSide.ALLY) AddIds(ids, ownUnit.GetAllyUnitList(), cond);
        return AddIds(ids, Opponents(ownUnit, side), cond);
    }

    /// <summary>Takes x, z, a radius and a side; before them may stand the unit whose sides are meant.</summary>
    [Published(Arguments = "[unit], x, z, radius, side")]
    List<int> UnitFindInCircle()
    {
        // Five arguments mean that a unit stands first and moves the others up by one: x is then
        // at 1 and the side at 4, instead of 0 and 3.
        var first = _script.GetStackCount() >= 5 ? 1 : 0;
        var x = ReadInt(first);
        var z = ReadInt(first + 1);
        var radius = ReadInt(first + 2);
        var side = (UnitSide)ReadInt(first + 3);
        if ((first == 1 ? ReadUnit(0) : ownUnit) is not { } unit) return NewList();
        var ids = Found(BattleUtils.FindUnitInCircle(x, z, radius, Allies(unit, side), Opponents(unit, side)));
        // For OWN both candidate lists are empty, so the unit is added here, whatever the radius.
        if (side == UnitSide.OWN) ids.Add(unit.GetUniqueID());
        return ids;
    }

    [Published]
    ILuaUnit? GetNearestUnit(UnitSide side) => ownUnit is not BattleUnit own ? null
        : side == UnitSide.OWN ? own
        : BattleUtils.GetNearUnit(own, TargetCond.Alives, enableOwn: false, Allies(own, side), Opponents(own, side));

    [Published]
    ILuaUnit? GetNearestUnitForFirst() => ownUnit is BattleUnit own ? BattleUtils.GetNearUnitForFirst(own) : null;
    [Published] static ILuaUnit? UnitGetOperationUnit(ILuaUnitManager manager) => manager.GetLuaOperationUnit();
    [Published]
    static int UnitGetAimedCount(BattleUnit unit, bool always = false) => BattleUtils.GetAimedCount(unit, always);
    /// <summary>
    /// The count call also fills the shared list that Found reads, so nothing may search in
    /// between.
    /// </summary>
    [Published]
    static List<int> UnitGetAimedList(BattleUnit unit, bool always = false) => Found(UnitGetAimedCount(unit, always));
    [Published] static int UnitGetSelectWeight(BattleUnit unit) => unit.BuffEffects.Targetability;

    [Published]
    int UnitTotalSelectWeight(LuaArg ids)
    {
        var total = 0;
        // Only the part of the array that was just filled is read; the rest may hold ids from an
        // earlier call. Ids that lead to no battle unit add nothing.
        foreach (var id in TmpIds.AsSpan(0, _script.GetIntArray(ids.Index, TmpIds)))
            if (GetUnitByID(id) is BattleUnit unit) total += unit.BuffEffects.Targetability;
        return total;
    }

    [Published]
    int UnitSelectTarget(ILuaUnitManager manager, LuaArg ids, int nobodyWeight = 0) =>
        BattleUtils.UnitSelectTarget(manager, TmpIds, _script.GetIntArray(ids.Index, TmpIds), nobodyWeight);

    [Published] static int GetWaveCount(ILuaUnitManager manager) => manager.GetWaveCount();
    [Published] static int NumWaves(ILuaUnitManager manager) => manager.NumWaves;
    [Published] static int GetBgTerrainType(BattleManager battle) => battle.BgMng.ActiveBg?.TerrainType ?? 0;

    [Published]
    static (float, float) GetWaveTimer(ILuaUnitManager manager) =>
        (manager.GetWaveElapsedTime(), manager.GetWaveLimitTime());

    [Published]
    static (int, int) GetTerrain(BattleManager battle) =>
        ((int)battle.Terrain.Type, battle.saveParam.CurrentTerrainEffID);

    /// <param name="asDropped">Before anything has taken some away.</param>
    [Published]
    static int GetTotalZel(bool asDropped = false) => asDropped ? Booty.TotalOrigGotZel : Booty.TotalGotZel;

    [Published] static (int, int) GetTotalTreasures() => (Booty.TotalItemNormal, Booty.TotalItemRare);

    static BattleDataInfo Booty => DataManager.Instance.BattleDataInfo;

    /// <summary>Those who stand on a stage.</summary>
    static List<BattleUnit> Allies(ILuaUnit unit, UnitSide side) =>
        side is UnitSide.ALL or UnitSide.ALLY && unit is BattleUnit fighter ? fighter.GetAllyUnitList() : nobody;

    static List<BattleUnit> Opponents(ILuaUnit unit, UnitSide side) =>
        side is UnitSide.ALL or UnitSide.OPPONENT ? unit.GetOpponentUnitList() : nobody;

    /// <summary>
    /// Only a battle unit can be off the field; units that a screen holds always count as there.
    /// </summary>
    static bool IsThere(ILuaUnit unit) => unit is not BattleUnit { Presence.IsOnField: false };

    static bool Matches(ILuaUnit unit, UnitCond cond) =>
        cond == UnitCond.BOTH || unit.IsAlive() == (cond == UnitCond.ALIVE);

    static List<int> AddIds(List<int> ids, IReadOnlyList<ILuaUnit?>? units, UnitCond cond)
    {
        // A null list gives a comparison that is false, so the loop doesn't run and ids comes back
        // unchanged. Empty places and units that don't exist or are off the field are skipped
        // before the condition is asked.
        for (var i = 0; i < units?.Count; i++)
        {
            if (units[i] is { } unit and not BattleUnit { Exists: false } && IsThere(unit) && Matches(unit, cond))
                ids.Add(unit.GetUniqueID());
        }
        return ids;
    }

    /// <summary>The ids of what a search has left in the shared list.</summary>
    static List<int> Found(int count)
    {
        var ids = NewList();
        foreach (var unit in BattleUtils.UnitList.AsSpan(0, count)) ids.Add(unit!.GetUniqueID());
        return ids;
    }
}
