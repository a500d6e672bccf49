namespace Tessary.UI.Data;

/// <summary>Skills by the flag under which the server lists them, and the other way round. The first of a kind counts.</summary>
sealed class SkillSwitches
{
    readonly Dictionary<int, int> skillIds = [];
    readonly Dictionary<int, int> switchIndexes = [];

    public void Add(int skillId, int switchIndex)
    {
        skillIds.TryAdd(switchIndex, skillId);
        switchIndexes.TryAdd(skillId, switchIndex);
    }

    /// <summary>−1 for none.</summary>
    public int SkillOf(int switchIndex) => skillIds.GetValueOrDefault(switchIndex, -1);

    /// <summary>−1 for none.</summary>
    public int SwitchOf(int skillId) => switchIndexes.GetValueOrDefault(skillId, -1);
}
