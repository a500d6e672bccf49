namespace Tessary.Battle;

/// <summary>The numbers by which records and scripts name units, skills and actions.</summary>
public sealed partial class BattleManager
{
    const int FirstOtherUnitID = 101, SlotsPerUnit = 1024;

    /// <summary>The low two bits of a RUID tell whether a unit has the skill.</summary>
    const int RUIDStride = 4, OwnedRUID = 1, OwnerlessRUID = 3;

    readonly Dictionary<int, int> RUIDtoUnitSkillKey = [], UnitSkillKeytoRUID = [];
    int newRUIDbase, newLuaUID;

    public int GetNewActionID() => ++saveParam.NewActionID;
    public int GetNewLuaUID() => ++newLuaUID;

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

    /// <summary>Gives the skill its RUID; in a replay the one that it had when it was recorded.</summary>
    /// <param name="uid">The unit that has it, or 0.</param>
    /// <param name="option">Tells apart skills that no unit has.</param>
    public void RegisterRUID(int uid, BattleSkill skill, int option)
    {
        var key = uid != 0 ? uid * SlotsPerUnit + skill.SlotIndex : skill.Mst.SkillId * RUIDStride + option;
        if (IsPlayback)
        {
            skill.RUID = UnitSkillKeytoRUID.GetValueOrDefault(key, skill.RUID);
            return;
        }
        skill.RUID = ++newRUIDbase * RUIDStride + (uid != 0 ? OwnedRUID : OwnerlessRUID);
        RUIDtoUnitSkillKey[skill.RUID] = key;
    }

    public BattleSkill? RUIDtoUnitSkill(int ruid, out BattleUnit? unit)
    {
        unit = null;
        if (ruid % RUIDStride != OwnedRUID || !RUIDtoUnitSkillKey.TryGetValue(ruid, out var key)) return null;
        unit = FindUnit(key / SlotsPerUnit);
        return unit == null ? null : unit.GetSkillBySlotIndex(key % SlotsPerUnit);
    }

    /// <param name="ruids">Pairs of a RUID and its key.</param>
    void RestoreRUID(int[] ruids)
    {
        RUIDtoUnitSkillKey.Clear();
        UnitSkillKeytoRUID.Clear();
        for (var i = 0; i + 1 < ruids.Length; i += 2)
            (RUIDtoUnitSkillKey[ruids[i]], UnitSkillKeytoRUID[ruids[i + 1]]) = (ruids[i + 1], ruids[i]);
    }
}
