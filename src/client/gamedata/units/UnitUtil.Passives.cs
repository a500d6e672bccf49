using Tessary.Master;

namespace Tessary.Util;

public static partial class UnitUtil
{
    /// <summary>A process list's entry has a probability when it has more numbers than this.</summary>
    const int NumbersWithoutProbability = 11;

    const int Always = 10000;

    /// <summary>Keeps the highest level of each passive skill. See <see cref="EncodePassiveLevel"/>.</summary>
    public static void AddPassiveLevel(Dictionary<int, int> map, int skillId, int level, bool isPersonality)
    {
        var encoded = EncodePassiveLevel(level, isPersonality);
        if (!map.TryGetValue(skillId, out var known) || known < encoded) map[skillId] = encoded;
    }

    /// <summary>A passive skill's level and whether it is the outfit's own, in one number.</summary>
    public static int EncodePassiveLevel(int level, bool isPersonality) => level * 2 + (isPersonality ? 1 : 0);

    public static int DecodePassiveLevel(int encoded, out bool isPersonality)
    {
        isPersonality = (encoded & 1) != 0;
        return encoded >> 1;
    }

    /// <summary>
    /// Reads a process list into what the battle runs: entries joined by "@", each the process id and its parameters,
    /// long ones with a probability between them. The battle's master records must be ready.
    /// </summary>
    public static void GetProcessParam(
        string? procStr, List<ProcessParam> list, PassiveAffiliation affiliation, int localID, int passiveID,
        bool hasPassiveLine)
    {
        if (string.IsNullOrEmpty(procStr)) return;
        foreach (var piece in procStr.Split(UtilityConst.Atmark))
        {
            var numbers = new PackedText(piece).Numbers();
            if (numbers is [] or [0, ..]) continue;
            var hasProbability = numbers.Length > NumbersWithoutProbability;
            var process = MstManager.Instance.GetProcessMst(numbers[0]);
            list.Add(new()
            {
                Affiliation = (int)affiliation,
                LocalID = localID,
                PassiveID = passiveID,
                ProcessID = numbers[0],
                Trigger = process.Trigger,
                Method = process.Method,
                Operation = process.Operation,
                Probability = hasProbability ? numbers[1] : Always,
                Params = numbers[(hasProbability ? 2 : 1)..],
                HasPassiveLine = hasPassiveLine,
                ProcessMst = process,
            });
        }
    }

    /// <param name="personalIds">The passive skills that are the outfit's own.</param>
    public static void AddPassiveSkill(
        List<ProcessParam> list, PassiveSkillMst row, Accessor<PassiveSkillMst> accessor,
        Dictionary<int, int>? map = null, int[]? personalIds = null)
    {
        var id = row.PASSIVE_SKILL_ID;
        AddProcesses(list, row, accessor, PassiveAffiliation.AutoSkill, id);
        if (map is not null)
            AddPassiveLevel(map, id, 1, personalIds is not null && Array.IndexOf(personalIds, id) >= 0);
    }

    /// <summary>The processes of all passive skills that an outfit has.</summary>
    public static void GetUnitEquippedAutoSkillsPassives(
        List<ProcessParam> list, UnitDressInfo info, Dictionary<int, int>? map = null)
    {
        var accessor = MasterUtil.GetPassiveSkillMstAccessor();
        foreach (var skill in info.skills ?? [])
            if (skill.isAutoSkill) AddPassiveSkill(list, skill.AutoSkillMst, accessor, map);
    }

    public static void GetUnitEquippedAutoSkillsPassives(
        List<ProcessParam> list, int[] autoSkillIds, int unitDressID, Dictionary<int, int>? map = null)
    {
        var accessor = MasterUtil.GetPassiveSkillMstAccessor();
        var personalIds = unitDressID > 0 && map is not null ? GetUnitDressPassiveSkillIDs(unitDressID) : null;
        foreach (var id in autoSkillIds)
        {
            if (MasterUtil.TryGetPassiveSkillMst(out var row, id))
                AddPassiveSkill(list, row, accessor, map, personalIds);
        }
    }

    public static void GetMonsterEquippedAutoSkillsPassives(
        List<ProcessParam> list, int[] autoSkillIds, Dictionary<int, int>? map = null)
    {
        var accessor = MasterUtil.GetMonsterPassiveSkillMstAccessor();
        foreach (var id in autoSkillIds)
        {
            if (!MasterUtil.GetMst(accessor, id, out var row)) continue;
            GetProcessParam(row.PROCESS_INFOValue(accessor), list, PassiveAffiliation.AutoSkill, id, id, false);
            if (map is not null) AddPassiveLevel(map, id, 1, false);
        }
    }

    /// <summary>The processes of passive skills joined by ":", all with one owner.</summary>
    public static void GetProcessesParam(
        string? text, List<ProcessParam> list, PassiveAffiliation affiliation, int localID)
    {
        foreach (var id in ReadIds(text))
        {
            if (MasterUtil.TryGetPassiveSkillMst(out var row, id))
                AddProcesses(list, row, MasterUtil.GetPassiveSkillMstAccessor(), affiliation, localID);
        }
    }

    /// <summary>The processes of passive skills joined by ":", each its own owner.</summary>
    public static void GetPassiveProcessParam(string? text, List<ProcessParam> list, PassiveAffiliation affiliation)
    {
        foreach (var id in ReadIds(text))
        {
            if (MasterUtil.TryGetPassiveSkillMst(out var row, id))
                AddProcesses(list, row, MasterUtil.GetPassiveSkillMstAccessor(), affiliation, id);
        }
    }

    /// <summary>The outfits that a quest lets the player steer, as in "1:2001-3:2003".</summary>
    public static List<(int Key, int UnitDressID)> ParseForceJoinInfo(string? text)
    {
        var members = new List<(int, int)>();
        foreach (var piece in text?.Split(UtilityConst.Hyphen, UtilityConst.Connma) ?? [])
        {
            var entry = new PackedText(piece);
            if (entry.Count == 2 && entry.TryNumber(0, out var key) && entry.TryNumber(1, out var unitDressId))
                members.Add((key, unitDressId));
        }
        return members;
    }

    static void AddProcesses(
        List<ProcessParam> list, PassiveSkillMst row, Accessor<PassiveSkillMst> accessor,
        PassiveAffiliation affiliation, int localID) =>
        GetProcessParam(
            row.PROCESS_INFOValue(accessor), list, affiliation, localID, row.PASSIVE_SKILL_ID,
            !string.IsNullOrEmpty(row.DISP_INFOValue(accessor)));
}
