/*
 * Adds up the damage and keeps the skill uses of one unit within a wave. Damage goes into one
 * record per attacker and element, under an int key that packs both. An action is stored in the
 * full list and in a list for its skill type, both cut to the same length. Save flattens this into
 * arrays, and Restore depends on their order to take them apart.
 */
using Tessary.Battle.Log;

namespace Tessary.Battle.Unit;

/// <summary>What one attacker has dealt a unit with one element.</summary>
public record struct BattleDamageRecord(int damage, int count)
{
    const int ElementShift = 20;

    /// <summary>
    /// The id fills the low 20 bits, so it must lie between 0 and 1,048,575 to decode again.
    /// Attacker 5 with element value 2 gives 5 + 2 × 1,048,576 = 2,097,157.
    /// </summary>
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
public sealed class WaveMemory
{
    const int DamageRecordInts = 3;

    readonly Dictionary<int, List<BattleActionRecord>> actionsByType = [];

    public Dictionary<int, BattleDamageRecord> Damages { get; } = [];

    /// <summary>The last few, the oldest first.</summary>
    public List<BattleActionRecord> Actions { get; } = [];

    /// <summary>The same of one kind; null for none.</summary>
    public List<BattleActionRecord>? ActionsOf(int skillType) => actionsByType.GetValueOrDefault(skillType);

    public void AddDamage(ILuaUnit attacker, ElementType element, int damage)
    {
        if (damage <= 0) return;
        var key = BattleDamageRecord.MakeCompositKey(attacker.GetUniqueID(), element);
        // A new key starts with zero damage and count, so hits of 30 and 20 leave (30, 1) and then
        // (50, 2).
        ref var record = ref CollectionsMarshal.GetValueRefOrAddDefault(Damages, key, out _);
        record = new(record.damage + damage, record.count + 1);
    }

    public void AddAction(in BattleActionRecord action)
    {
        Remember(Actions, action);
        Remember(CollectionsMarshal.GetValueRefOrAddDefault(actionsByType, action.skillType, out _) ??= [], action);
    }

    static void Remember(List<BattleActionRecord> actions, in BattleActionRecord action)
    {
        // The oldest makes room. As the limit applies per list, a type's list can still hold
        // actions that Actions has dropped.
        if (actions.Count == BattleConstants.MaxActionHistory) actions.RemoveAt(0);
        actions.Add(action);
    }

    public void Clear()
    {
        Damages.Clear();
        Actions.Clear();
        actionsByType.Clear();
    }

    public void Save(BattleUnitSave save)
    {
        // Count stands before damage here, the other way round than in the record; Restore reads
        // it in this order.
        save.dhs = [.. Damages.SelectMany(pair => (int[])[pair.Key, pair.Value.count, pair.Value.damage])];
        save.acs = [.. Actions.Select(BattleActionRecordSave.Save)];
        save.asis = [.. actionsByType.SelectMany(pair => (int[])[pair.Key, pair.Value.Count])];
        save.asks = [.. actionsByType.Values.SelectMany(list => list).Select(BattleActionRecordSave.Save)];
    }

    public void Restore(BattleUnitSave src)
    {
        Clear();
        foreach (var entry in src.dhs.Chunk(DamageRecordInts))
            if (entry is [var key, var count, var damage]) Damages[key] = new(damage, count);
        Actions.AddRange(src.acs.Select(action => action.Load()));
        // Nothing is read yet; each turn below takes its share off the front. With asis [3, 2, 7,
        // 1] type 3 gets the first two actions of asks and type 7 the third.
        var actions = src.asks.Select(action => action.Load());
        foreach (var entry in src.asis.Chunk(2))
        {
            if (entry is not [var skillType, var count]) continue;
            actionsByType[skillType] = [.. actions.Take(count)];
            actions = actions.Skip(count);
        }
    }
}
