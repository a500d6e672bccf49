/*
 * Numbers units and actions, and finds a unit by asking each party in turn.
 */
namespace Tessary.Battle;

/// <summary>The numbers by which records and scripts name units and actions.</summary>
public sealed partial class BattleManager
{
    const int FirstOtherUnitID = 101;

    public SaveParam saveParam { get; } = new();

    int newLuaUID;

    public int GetNewActionID() => ++saveParam.NewActionID;
    public int GetNewLuaUID() => ++newLuaUID;

    /// <summary>
    /// Player indexes 0 and 1 give 1 and 2. Others count on from 101 by a saved counter, so a
    /// counter at 3 gives 104.
    /// </summary>
    public int GetNewUnitUniqueID(PartyType partyType, int localIndex) =>
        partyType == PartyType.Player ? localIndex + 1 : FirstOtherUnitID + saveParam.NewUnitUniqueID++;

    public ILuaUnit? GetUnitByID(int uniqueID) => FindUnit(uniqueID);

    public BattleUnit? FindUnit(int uniqueID)
    {
        if (uniqueID < 1) return null;
        foreach (var party in PartyList)
            if (party.GetUnitByID(uniqueID, out var unit)) return unit;
        return null;
    }
}
