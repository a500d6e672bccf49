using static Tessary.Data.BattleInfo;

namespace Tessary.Data;

public sealed partial class BattleDataInfo
{
    /// <summary>What the server needs to tell which missions the finished waves met.</summary>
    public List<MissionSeedInfo> CollectMissionSeedArray()
    {
        var total = TotalBattleInfo;
        var seeds = new List<MissionSeedInfo>();
        AddMissionSeedInfo(seeds, MissionSeed.MsUnitDead, total.GetCounter(CounterID.NumDeaths), true);
        AddMap(MissionSeed.MsSkillKindCnt, total.UsedSkills);
        AddMissionSeedInfo(seeds, MissionSeed.MsWeakCnt, total.GetCounter(CounterID.NumWeaks));
        AddMissionSeedInfo(seeds, MissionSeed.MsChangeOpeCnt, total.GetCounter(CounterID.NumChangeOperations));
        AddMissionSeedInfo(seeds, MissionSeed.MsMaxHits, total.GetCounter(CounterID.MaxHits));
        AddMissionSeedInfo(seeds, MissionSeed.MsMaxDamage, MaxDamages[0]);
        AddMissionSeedInfo(seeds, MissionSeed.MsTecSkillTypeCnt, total.UsedPassives.Count);
        AddMissionSeedInfo(seeds, MissionSeed.MsBreakCnt, total.GetCounter(CounterID.NumBreaks));
        AddMissionSeedInfo(seeds, MissionSeed.MsBreakClear, total.GetCounter(CounterID.NumFinishInBreak));
        AddMissionSeedInfo(seeds, MissionSeed.MsChainCnt, total.GetCounter(CounterID.MaxChains));
        AddMissionSeedInfo(seeds, MissionSeed.MsMagicCnt, total.UsedMagics.Count);
        AddMap(MissionSeed.MsMagicKindCnt, total.UsedMagics);
        AddMap(MissionSeed.MsMagicClassCnt, total.UsedMagicLevels);
        AddMissionSeedInfo(seeds, MissionSeed.MsSpSkillCnt, total.GetCounter(CounterID.NumSpecials));
        AddMissionSeedInfo(seeds, MissionSeed.MsSpSkillFinalatk, total.GetCounter(CounterID.NumFinishInSpecial));
        AddMissionSeedInfo(seeds, MissionSeed.MsMaxHeal, total.GetCounter(CounterID.MaxHealValue));
        AddMissionSeedInfo(seeds, MissionSeed.MsCriticalCnt, total.GetCounter(CounterID.NumCriticals));
        AddMap(MissionSeed.MsUnitSkillCnt, total.UnitUsedSkills);
        AddMap(MissionSeed.MsUnitMagicCnt, total.UnitUsedMagics);
        AddMap(MissionSeed.MsUnitSpSkillCnt, total.UnitUsedSpecials);
        AddMap(MissionSeed.MsSummonCnt, total.UsedSummons);
        AddMap(MissionSeed.MsUnitMaxDamage, total.UnitMaxDamages);
        AddMap(MissionSeed.MsUnitMaxHeal, total.UnitMaxHeals);
        return seeds;

        void AddMap(MissionSeed id, Dictionary<int, int> map)
        {
            var entries = map.Select(entry => $"{entry.Key}:{entry.Value}");
            if (map.Count > 0) seeds.Add(new() { id = (int)id, value = string.Join(UtilityConst.Connma, entries) });
        }
    }

    /// <param name="forced">Tells 0, too.</param>
    public static void AddMissionSeedInfo(List<MissionSeedInfo> list, MissionSeed id, int value, bool forced = false)
    {
        if (value > 0 || forced) list.Add(new() { id = (int)id, value = value.ToString(CultureInfo.InvariantCulture) });
    }
}
