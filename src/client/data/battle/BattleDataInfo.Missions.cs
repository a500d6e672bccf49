/*
 * Turns battle statistics into the numbers that missions ask about. CountFor gives single figures
 * and UsesFor sums uses by id, both over TotalBattleInfo and WaveBattleInfo; a magic used in both
 * counts once. CollectMissionSeedArray builds the list to send from CountFor and from the maps of
 * TotalBattleInfo alone, so map entries found only in WaveBattleInfo are not in it.
 */
using static Tessary.Constants.Game.MissionSeed;
using static Tessary.Data.BattleInfo;

namespace Tessary.Data;

public sealed partial class BattleDataInfo
{
    /// <summary>
    /// Sent as one number each. A seed added here needs a case in CountFor, or it yields 0 and is
    /// left out.
    /// </summary>
    static readonly MissionSeed[] counted =
    [
        MsUnitDead, MsWeakCnt, MsChangeOpeCnt, MsMaxHits, MsMaxDamage, MsTecSkillTypeCnt, MsBreakCnt, MsBreakClear,
        MsChainCnt, MsGuardCnt, MsMagicCnt, MsSpSkillCnt, MsSpSkillFinalatk, MsMaxHeal, MsCriticalCnt,
    ];

    /// <summary>
    /// Sent as pairs of id and value. A seed added here needs a case in MapFor, or its map is empty
    /// and it is left out.
    /// </summary>
    static readonly MissionSeed[] mapped =
    [
        MsSkillKindCnt, MsMagicKindCnt, MsMagicClassCnt, MsUnitSkillCnt, MsUnitMagicCnt, MsUnitSpSkillCnt, MsSummonCnt,
        MsUnitMaxDamage, MsUnitMaxHeal,
    ];

    /// <summary>What missions ask for, in the waves before and the present one.</summary>
    public int CountFor(MissionSeed seed) => seed switch
    {
        MsUnitDead => GetCombinedCounter(CounterID.NumDeaths),
        MsWeakCnt => GetCombinedCounter(CounterID.NumWeaks),
        MsChangeOpeCnt => GetCombinedCounter(CounterID.NumChangeOperations),
        MsMaxHits => GetMaxCounter(CounterID.MaxHits),
        MsMaxDamage => MaxDamages[0],
        MsTecSkillTypeCnt => GetTotalPassiveCount(),
        MsBreakCnt => GetCombinedCounter(CounterID.NumBreaks),
        MsBreakClear => GetCombinedCounter(CounterID.NumFinishInBreak),
        MsChainCnt => GetMaxCounter(CounterID.MaxChains),
        MsGuardCnt => GetCombinedCounter(CounterID.NumGuards),
        MsMagicCnt => TotalBattleInfo.UsedMagics.Keys.Union(WaveBattleInfo.UsedMagics.Keys).Count(),
        MsSpSkillCnt => GetCombinedCounter(CounterID.NumSpecials),
        MsSpSkillFinalatk => GetCombinedCounter(CounterID.NumFinishInSpecial),
        MsMaxHeal => GetMaxCounter(CounterID.MaxHealValue),
        MsCriticalCnt => GetCombinedCounter(CounterID.NumCriticals),
        _ => 0,
    };

    /// <summary>The uses of skills, magics or levels from one number to the other.</summary>
    public int UsesFor(MissionSeed seed, int from, int to)
    {
        // Both ends of the range count: from 10 to 20 takes in ids 10 and 20. A seed without a map
        // gives 0.
        return Sum(MapFor(seed, TotalBattleInfo)) + Sum(MapFor(seed, WaveBattleInfo));

        int Sum(Dictionary<int, int> uses)
        {
            var sum = 0;
            foreach (var (id, times) in uses)
                if (id >= from && id <= to) sum += times;
            return sum;
        }
    }

    /// <summary>What the server needs to tell which missions the finished waves met.</summary>
    public List<MissionSeedInfo> CollectMissionSeedArray()
    {
        var seeds = new List<MissionSeedInfo>();
        // Deaths are told even when there are none; other counts of 0 are left out.
        foreach (var seed in counted) AddMissionSeedInfo(seeds, seed, CountFor(seed), seed == MsUnitDead);
        foreach (var seed in mapped)
        {
            var map = MapFor(seed, TotalBattleInfo);
            // An id of 101 with a value of 2 becomes 101:2. The pairs are only built when joined,
            // so an empty map builds none.
            var entries = map.Select(static entry => $"{entry.Key}:{entry.Value}");
            if (map.Count > 0) seeds.Add(new() { id = (int)seed, value = string.Join(UtilityConst.Connma, entries) });
        }
        // The two loops append in the order of their own lists, so only this sort puts the ids in
        // ascending order.
        seeds.Sort(static (a, b) => a.id.CompareTo(b.id));
        return seeds;
    }

    /// <param name="forced">Tells 0, too.</param>
    public static void AddMissionSeedInfo(List<MissionSeedInfo> list, MissionSeed id, int value, bool forced = false)
    {
        if (value > 0 || forced) list.Add(new() { id = (int)id, value = value.ToString(CultureInfo.InvariantCulture) });
    }

    /// <summary>
    /// An unknown seed gets a new empty map instead of null, so callers can loop over it unchecked.
    /// </summary>
    static Dictionary<int, int> MapFor(MissionSeed seed, BattleInfo battle) => seed switch
    {
        MsSkillKindCnt => battle.UsedSkills,
        MsMagicKindCnt => battle.UsedMagics,
        MsMagicClassCnt => battle.UsedMagicLevels,
        MsUnitSkillCnt => battle.UnitUsedSkills,
        MsUnitMagicCnt => battle.UnitUsedMagics,
        MsUnitSpSkillCnt => battle.UnitUsedSpecials,
        MsSummonCnt => battle.UsedSummons,
        MsUnitMaxDamage => battle.UnitMaxDamages,
        MsUnitMaxHeal => battle.UnitMaxHeals,
        _ => [],
    };
}
