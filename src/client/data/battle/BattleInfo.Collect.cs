/*
 * Records the events of a battle or wave, one call for each, in the counters, maps and lists that
 * Init creates. The Collect methods sort an event into those stores with the small helpers for
 * counting up and for keeping the greatest value. Merge uses the same helpers to fold one record
 * into another, so how a value is collected and how it is merged must agree: sums are added,
 * maxima compared, bits joined. Init replaces the collections instead of emptying them, so one
 * fetched earlier no longer follows this record.
 */
using SkillMst = Tessary.Battle.Data.SkillMst;

namespace Tessary.Data;

public sealed partial class BattleInfo
{
    public void IncrementCounter(CounterID id) => Counter[(int)id]++;

    /// <summary>Keeps the greater value.</summary>
    public void MaxCounter(CounterID id, int value) => Counter[(int)id] = Math.Max(Counter[(int)id], value);

    /// <summary>
    /// A missing key is added with 0 and then raised in place, so the first use gives 1 with a
    /// single lookup.
    /// </summary>
    public static void IncrementDictionary(Dictionary<int, int> map, int key) =>
        CollectionsMarshal.GetValueRefOrAddDefault(map, key, out _)++;

    /// <summary>Keeps the greater value.</summary>
    public static void MaxDictionary(Dictionary<int, int> map, int key, int value)
    {
        ref var known = ref CollectionsMarshal.GetValueRefOrAddDefault(map, key, out var exists);
        // A new key takes the value as it is: a first value of −5 stays −5, where a comparison
        // with the default would leave 0.
        known = exists ? Math.Max(known, value) : value;
    }

    /// <summary>
    /// The source stays as it was: {5:2} merged with {5:3, 7:1} becomes {5:5, 7:1}.
    /// </summary>
    public static void MergeDictionary(Dictionary<int, int> dst, Dictionary<int, int> src)
    {
        foreach (var (key, count) in src)
            CollectionsMarshal.GetValueRefOrAddDefault(dst, key, out _) += count;
    }

    public static void MergeMaxDictionary(Dictionary<int, int> dst, Dictionary<int, int> src)
    {
        foreach (var (key, value) in src)
            MaxDictionary(dst, key, value);
    }

    /// <summary>
    /// The type decides which maps are raised; a type without a case here leaves no trace.
    /// </summary>
    public void CollectUseSkill(int unitDressId, SkillMst skill)
    {
        switch ((SkillType)skill.SkillType)
        {
            case SkillType.SkillTypeNorm:
                IncrementDictionary(UsedSkills, skill.SkillId);
                IncrementDictionary(UnitUsedSkills, unitDressId);
                break;
            case SkillType.SkillTypeMagic or SkillType.SkillTypeCast:
                IncrementDictionary(UsedMagics, skill.SkillId);
                // A cast counts among the magics but not by level, so the level counts can add up
                // to less than the uses in UsedMagics.
                if (skill.SkillType == (int)SkillType.SkillTypeMagic)
                    IncrementDictionary(UsedMagicLevels, skill.AbsoluteLv);
                IncrementDictionary(UnitUsedMagics, unitDressId);
                break;
            case SkillType.SkillTypeSpecial:
                IncrementDictionary(UnitUsedSpecials, unitDressId);
                IncrementCounter(CounterID.NumSpecials);
                break;
        }
    }

    /// <param name="attackerId">The unit's id; null when nobody dealt it.</param>
    public void CollectDamage(int? attackerId, int damage, bool weak, bool critical, bool guarded)
    {
        // The flags are independent: a single hit can raise all three counters.
        if (weak) IncrementCounter(CounterID.NumWeaks);
        if (critical) IncrementCounter(CounterID.NumCriticals);
        if (guarded) IncrementCounter(CounterID.NumGuards);
        if (attackerId is { } id) MaxDictionary(UnitMaxDamages, id, damage);
    }

    /// <param name="healerId">The unit's id; null when nobody gave it.</param>
    public void CollectHeal(int? healerId, int heal)
    {
        // The record heal counts even without a healer; only the entry by unit needs one.
        MaxCounter(CounterID.MaxHealValue, heal);
        if (healerId is { } id) MaxDictionary(UnitMaxHeals, id, heal);
    }

    /// <summary>The last enemy fell.</summary>
    public void CollectFinish(bool inBreak, bool inSpecial)
    {
        if (inBreak) IncrementCounter(CounterID.NumFinishInBreak);
        if (inSpecial) IncrementCounter(CounterID.NumFinishInSpecial);
    }

    public void CollectChainCount(int numChains) => MaxCounter(CounterID.MaxChains, numChains);

    public void CollectComboCount(int numHits) => MaxCounter(CounterID.MaxHits, numHits);

    public void CollectSummonSkill(int beastID) => IncrementDictionary(UsedSummons, beastID);

    public void CollectPassives(int skillId) => IncrementDictionary(UsedPassives, skillId);

    /// <summary>
    /// Index 3 sets the value 8, and setting it again changes nothing. This counter holds bits, so
    /// IncrementCounter or MaxCounter would spoil it.
    /// </summary>
    public void SetBadStatus(BadStatusType type) =>
        Counter[(int)CounterID.BadStatuses] |= 1 << BattleConstants.BadStatusToIndex(type);

    public void AddKnockDownMonsterId(int id, int num)
    {
        // The tuples are values, so the loop goes by reference to change the count inside the
        // list. The list may grow only after the loop, as the span would otherwise show an old
        // array.
        foreach (ref var monster in CollectionsMarshal.AsSpan(KnockDownMonsterIds))
        {
            if (monster.MonsterId != id) continue;
            monster.Count += num;
            return;
        }
        KnockDownMonsterIds.Add((id, num));
    }

    public void AddEncountMonsterId(int id)
    {
        if (!EncountMonsterIds.Contains(id)) EncountMonsterIds.Add(id);
    }

    public void AddDropTreasureInfo(DropTreasureInfo info) => DropTreasureInfos.Add(info);

    public void AddUnitSoulInfo(DropTreasureInfo info) => UnitSoulInfos.Add(info);

    public bool IsCapturedSpirit(SpiritType type) => CapturedSpirits.Contains(type);

    /// <summary>
    /// Adds without looking for a duplicate; Merge asks IsCapturedSpirit first.
    /// </summary>
    public void AddCapturedSpirit(SpiritType type) => CapturedSpirits.Add(type);

    /// <summary>
    /// A phase beyond the list counts as not stolen from, and asking doesn't lengthen the list.
    /// Monster 2 is tested with the mask 4.
    /// </summary>
    public bool IsStoleFromMonster(int phaseNo, int monsterIndex) =>
        phaseNo < StoleFlag.Count && (StoleFlag[phaseNo] & 1 << monsterIndex) != 0;

    public void SetStoleFromMonster(int phaseNo, int monsterIndex) => StealFlags(phaseNo) |= 1 << monsterIndex;

    /// <summary>
    /// Fills up with zeros to reach the phase: with one entry, phase 3 adds three. Use the
    /// reference at once, since later growth may move the list to another array.
    /// </summary>
    ref int StealFlags(int phaseNo)
    {
        while (StoleFlag.Count <= phaseNo)
            StoleFlag.Add(0);
        return ref CollectionsMarshal.AsSpan(StoleFlag)[phaseNo];
    }
}
