namespace Tessary.UI.Data;

/// <summary>The display records of one skill table, and the flags under which the server lists its skills.</summary>
sealed class SkillRecords<TRow>(
    Func<Accessor<TRow>> table, Func<TRow, (int SkillId, int SwitchIndex)> keys, Func<int, TRow, UISkillData> read)
    where TRow : unmanaged
{
    readonly Dictionary<int, UISkillData> localDatas = DataHolders.Create<UISkillData>();
    readonly Dictionary<int, int> skillIds = DataHolders.Create<int>();
    readonly Dictionary<int, int> switchIndexes = DataHolders.Create<int>();

    public UISkillData? GetData(int skillId, bool safeGet)
    {
        if (skillId == 0) return null;
        if (localDatas.TryGetValue(skillId, out var data)) return data;
        return !Find(skillId, out var row) && safeGet ? null : localDatas[skillId] = read(skillId, row);
    }

    public bool FindData(int skillId, out UISkillData? data) => localDatas.TryGetValue(skillId, out data);

    public bool Find(int skillId, out TRow row) => MasterUtil.GetMst(table(), skillId, out row);

    /// <summary>−1 for none.</summary>
    public int SkillOf(int switchIndex)
    {
        PrepareSwitches();
        return skillIds.GetValueOrDefault(switchIndex, -1);
    }

    /// <summary>−1 for none.</summary>
    public int SwitchOf(int skillId)
    {
        PrepareSwitches();
        return switchIndexes.GetValueOrDefault(skillId, -1);
    }

    /// <summary>Reads the table unless that is done. Where skills share a flag, the first one counts.</summary>
    public void PrepareSwitches()
    {
        if (skillIds.Count > 0) return;
        foreach (var row in table())
        {
            var (skillId, switchIndex) = keys(row);
            skillIds.TryAdd(switchIndex, skillId);
            switchIndexes.TryAdd(skillId, switchIndex);
        }
    }
}
