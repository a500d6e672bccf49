namespace Tessary.Battle;

/// <summary>
/// The numbers by which the log names skills. A replay gives each skill the one that it was recorded with.
/// </summary>
public sealed class SkillIds(BattleManager battle)
{
    const int SlotsPerUnit = 1024;

    /// <summary>The low two bits of a RUID tell whether a unit has the skill.</summary>
    const int Stride = 4, Owned = 1, Ownerless = 3;

    readonly Dictionary<int, int> keys = [], recorded = [];
    int last;

    /// <summary>Each RUID and its key, one after the other.</summary>
    public int[] Pairs => [.. keys.SelectMany(static pair => (int[])[pair.Key, pair.Value])];

    /// <param name="uid">The unit that has it, or 0.</param>
    /// <param name="option">Tells apart skills that no unit has.</param>
    public void Register(int uid, BattleSkill skill, int option)
    {
        var key = uid != 0 ? uid * SlotsPerUnit + skill.SlotIndex : skill.Mst.SkillId * Stride + option;
        if (battle.IsPlayback)
        {
            skill.RUID = recorded.GetValueOrDefault(key, skill.RUID);
            return;
        }
        skill.RUID = ++last * Stride + (uid != 0 ? Owned : Ownerless);
        keys[skill.RUID] = key;
    }

    /// <returns>Null for a skill that no unit of this battle has.</returns>
    public BattleSkill? Find(int ruid)
    {
        if (ruid % Stride != Owned || !keys.TryGetValue(ruid, out var key)) return null;
        return battle.FindUnit(key / SlotsPerUnit) is { } unit ? unit.GetSkillBySlotIndex(key % SlotsPerUnit) : null;
    }

    public void Restore(int[] pairs)
    {
        keys.Clear();
        recorded.Clear();
        for (var i = 0; i + 1 < pairs.Length; i += 2)
        {
            keys[pairs[i]] = pairs[i + 1];
            recorded[pairs[i + 1]] = pairs[i];
        }
    }
}
