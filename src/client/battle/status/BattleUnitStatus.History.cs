namespace Tessary.Battle.Unit;

/// <summary>What one attacker has dealt a unit with one element.</summary>
public record struct BattleDamageRecord(int damage, int count)
{
    const int ElementShift = 20;

    public static int MakeCompositKey(int attackerID, ElementType element) =>
        attackerID + ((int)element << ElementShift);

    /// <returns>The attacker's id.</returns>
    public static int DecodeCompositKey(int compositKey, out ElementType element)
    {
        element = (ElementType)(compositKey >> ElementShift);
        return compositKey & (1 << ElementShift) - 1;
    }
}

/// <summary>A skill that a unit has used.</summary>
/// <param name="skillSlot">−1 for a skill without a slot.</param>
/// <param name="uid">The target.</param>
/// <param name="time">Seconds into the wave.</param>
public record struct BattleActionRecord(int skillType, int skillIndex, int skillSlot, int targSide, int uid,
    float time);

/// <summary>What a unit remembers of this wave, for its script to ask.</summary>
public sealed partial class BattleUnitStatus
{
    public readonly Dictionary<int, BattleDamageRecord> DamageHistory = [];
    /// <summary>The last few, the oldest first; so are the lists of the next.</summary>
    public readonly List<BattleActionRecord> ActionHistory = [];
    public readonly Dictionary<int, List<BattleActionRecord>> ActionHistoryBySkillType = [];
    /// <summary>Of the whole battle.</summary>
    public int TotalChainCount, MaxChainCount;

    public void AddDamageLog(ILuaUnit attacker, ElementType element, int damage)
    {
        if (damage <= 0) return;
        var key = BattleDamageRecord.MakeCompositKey(attacker.GetUniqueID(), element);
        ref var record = ref CollectionsMarshal.GetValueRefOrAddDefault(DamageHistory, key, out _);
        record = new(record.damage + damage, record.count + 1);
    }

    public void AddActionLog(BattleSkill? skill, BattleUnit? targUnit)
    {
        if (skill is null || targUnit == null) return;
        var slot = GetSkillBySlotIndex(skill.SlotIndex) == skill ? skill.SlotIndex : -1;
        var record = new BattleActionRecord(
            (int)skill.SkillType, skill.Index, slot, (int)targUnit.PartyType, targUnit.GetUniqueID(),
            manager.GetWaveElapsedTime());
        Remember(ActionHistory);
        Remember(CollectionsMarshal.GetValueRefOrAddDefault(ActionHistoryBySkillType, record.skillType, out _) ??= []);

        void Remember(List<BattleActionRecord> history)
        {
            if (history.Count == BattleConstants.MaxActionHistory) history.RemoveAt(0);
            history.Add(record);
        }
    }

    void ClearHistories()
    {
        DamageHistory.Clear();
        ActionHistory.Clear();
        ActionHistoryBySkillType.Clear();
    }
}
