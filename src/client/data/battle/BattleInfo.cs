namespace Tessary.Data;

/// <summary>What happened in a battle, or in one wave of it.</summary>
public sealed partial class BattleInfo
{
    public enum CounterID
    {
        NumDeaths = 0,
        NumWeaks = 1,
        NumChangeOperations = 2,
        NumBreaks = 3,
        NumFinishInBreak = 4,
        NumGuards = 5,
        NumSpecials = 6,
        NumFinishInSpecial = 7,
        NumCriticals = 8,
        NumContinue = 9,
        NumAutoBattle = 10,
        MaxChains = 11,
        MaxHits = 12,
        MaxHealValue = 13,
        /// <summary>One bit for each bad status that occurred.</summary>
        BadStatuses = 14,
        COUNT = 15,
    }

    public int[] Counter;
    /// <summary>Uses by skill id.</summary>
    public Dictionary<int, int> UsedSkills;
    public Dictionary<int, int> UsedPassives;
    public Dictionary<int, int> UsedMagics;
    /// <summary>Uses by the magic's own level.</summary>
    public Dictionary<int, int> UsedMagicLevels;
    /// <summary>Uses by the outfit of the unit, as in the next two.</summary>
    public Dictionary<int, int> UnitUsedSkills;
    public Dictionary<int, int> UnitUsedMagics;
    public Dictionary<int, int> UnitUsedSpecials;
    /// <summary>The greatest by unit id, as in the next one.</summary>
    public Dictionary<int, int> UnitMaxDamages;
    public Dictionary<int, int> UnitMaxHeals;
    /// <summary>Uses by beast id.</summary>
    public Dictionary<int, int> UsedSummons;
    public List<(int MonsterId, int Count)> KnockDownMonsterIds;
    public List<int> EncountMonsterIds;
    public List<DropTreasureInfo> DropTreasureInfos;
    public List<DropTreasureInfo> UnitSoulInfos;
    /// <summary>For each phase one bit a monster that was stolen from.</summary>
    public List<int> StoleFlag;
    public List<SpiritType> CapturedSpirits;

    public BattleInfo() => Init();

    public void Init()
    {
        Counter = new int[(int)CounterID.COUNT];
        UsedSkills = [];
        UsedPassives = [];
        UsedMagics = [];
        UsedMagicLevels = [];
        UnitUsedSkills = [];
        UnitUsedMagics = [];
        UnitUsedSpecials = [];
        UnitMaxDamages = [];
        UnitMaxHeals = [];
        UsedSummons = [];
        KnockDownMonsterIds = [];
        EncountMonsterIds = [];
        DropTreasureInfos = [];
        UnitSoulInfos = [];
        StoleFlag = [];
        CapturedSpirits = [];
    }

    public int GetCounter(CounterID id) => Counter[(int)id];

    /// <summary>The uses of magics of one level, or of that level and above.</summary>
    public int GetMagicLevelCount(int level, bool includeUpper)
    {
        var count = 0;
        foreach (var (used, times) in UsedMagicLevels)
        {
            if (used == level || (includeUpper && used > level)) count += times;
        }
        return count;
    }

    /// <summary>Adds what happened in another wave.</summary>
    public void Merge(BattleInfo other)
    {
        foreach (var (id, count) in other.KnockDownMonsterIds)
            AddKnockDownMonsterId(id, count);
        foreach (var id in other.EncountMonsterIds)
            AddEncountMonsterId(id);
        for (var id = CounterID.NumDeaths; id < CounterID.COUNT; id++)
        {
            var mine = GetCounter(id);
            var others = other.GetCounter(id);
            Counter[(int)id] = id switch
            {
                CounterID.MaxChains or CounterID.MaxHits or CounterID.MaxHealValue => Math.Max(mine, others),
                CounterID.BadStatuses => mine | others,
                // Who asks for these means the last blow of all, which isn't in a wave that was passed over.
                CounterID.NumFinishInBreak or CounterID.NumFinishInSpecial =>
                    other.KnockDownMonsterIds.Count > 0 ? others : mine,
                _ => mine + others,
            };
        }
        MergeDictionary(UsedSkills, other.UsedSkills);
        MergeDictionary(UsedSummons, other.UsedSummons);
        MergeDictionary(UsedMagics, other.UsedMagics);
        MergeDictionary(UsedMagicLevels, other.UsedMagicLevels);
        MergeDictionary(UsedPassives, other.UsedPassives);
        MergeDictionary(UnitUsedSkills, other.UnitUsedSkills);
        MergeDictionary(UnitUsedMagics, other.UnitUsedMagics);
        MergeDictionary(UnitUsedSpecials, other.UnitUsedSpecials);
        MergeMaxDictionary(UnitMaxDamages, other.UnitMaxDamages);
        MergeMaxDictionary(UnitMaxHeals, other.UnitMaxHeals);
        DropTreasureInfos.AddRange(other.DropTreasureInfos);
        UnitSoulInfos.AddRange(other.UnitSoulInfos);
        for (var phase = 0; phase < other.StoleFlag.Count; phase++)
            StealFlags(phase) |= other.StoleFlag[phase];
        foreach (var type in other.CapturedSpirits)
        {
            if (!IsCapturedSpirit(type)) AddCapturedSpirit(type);
        }
    }
}
