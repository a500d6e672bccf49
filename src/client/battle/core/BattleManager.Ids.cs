namespace Tessary.Battle;

/// <summary>A passive skill whose name is to be shown.</summary>
/// <param name="actionID">What has made it fire; 0 for nothing in particular.</param>
public readonly record struct PassiveLineInfo(int uid, int id, int actionID);

/// <summary>The numbers by which records and scripts name units, skills and actions.</summary>
public sealed partial class BattleManager
{
    const int FirstOtherUnitID = 101, SlotsPerUnit = 1024;

    /// <summary>The low two bits of a RUID tell whether a unit has the skill.</summary>
    const int RUIDStride = 4, OwnedRUID = 1, OwnerlessRUID = 3;

    readonly Dictionary<int, int> RUIDtoUnitSkillKey = [], UnitSkillKeytoRUID = [];
    readonly List<PassiveLineInfo> passiveLineList = [], passiveLineLog = [];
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

    public void AddPassiveLine(BattleUnit owner, int passiveID, int actionID) =>
        passiveLineList.Add(new(owner.Status.UniqueID, passiveID, actionID));

    /// <summary>The line has been shown for this action, or is about to be.</summary>
    public bool FindPassiveLine(int passiveID, int actionID) =>
        FindPassiveLine(passiveLineLog, passiveID, actionID) || FindPassiveLine(passiveLineList, passiveID, actionID);

    static bool FindPassiveLine(List<PassiveLineInfo> lines, int passiveID, int actionID)
    {
        foreach (var line in lines)
            if (line.id == passiveID && line.actionID == actionID) return true;
        return false;
    }

    /// <summary>Orders lines by their units.</summary>
    public static int ComparePassiveLine(PassiveLineInfo a, PassiveLineInfo b) => a.uid - b.uid;

    public void ClearPassiveLineLog(BattleUnit unit)
    {
        ShowPassiveLines();
        for (var i = passiveLineLog.Count - 1; i >= 0; i--)
            if (passiveLineLog[i].uid == unit.Status.UniqueID) passiveLineLog.RemoveAt(i);
    }

    void ShowPassiveLines()
    {
        if (passiveLineList.Count == 0) return;
        LogMng.CreateShowPassiveLog(passiveLineList);
        foreach (var line in passiveLineList)
            if (line.actionID != 0) passiveLineLog.Add(line);
        passiveLineList.Clear();
    }
}
