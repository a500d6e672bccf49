using LuaNative;

namespace Tessary.Data;

/// <summary>
/// The quest that is being fought: what the server sent for it, what goes from phase to phase, and the booty.
/// </summary>
public sealed partial class BattleDataInfo
{
    public readonly List<QuestPhaseMst> QuestPhaseMstList = [];
    public readonly List<WaveBattleInfo> WaveBattleInfoList = [];
    public readonly List<QuestNpcInfo> NpcList = [];
    public readonly Dictionary<int, MonsterMst> MonsterMstContainer = [];

    /// <summary>0 before the first phase.</summary>
    public int PhaseNo;
    /// <summary>The summon gauge at the end of the last phase.</summary>
    public int LastSummonPoint;
    /// <summary>The gauges of the player's units at the end of the last phase, until the next takes them.</summary>
    public List<BattleUnitSaveInfo>? SavedUnits;
    /// <summary>What the scripts keep from phase to phase.</summary>
    public Table? GlobalParam;
    public bool AutoDriveAvailable;
    public bool ManualDriveAvailable;
    /// <summary>The quest had been cleared before.</summary>
    public bool QuestCleared;
    /// <summary>In seconds.</summary>
    public float BattleTime;
    /// <summary>The wave that is being fought.</summary>
    public readonly BattleInfo WaveBattleInfo = new();
    /// <summary>All waves before.</summary>
    public readonly BattleInfo TotalBattleInfo = new();
    public int TotalGotZel;
    /// <summary>The money before skills changed it; they never give more.</summary>
    public int TotalOrigGotZel;
    public int TotalItemNormal;
    public int TotalItemRare;
    public int TotalUnitSoul;
    public int TotalBlueSoul;
    public int TotalRedSoul;
    /// <summary>For each side, the player's first; so are the next three.</summary>
    public readonly int[] TotalHits = new int[2];
    public readonly int[] TotalDamages = new int[2];
    public readonly int[] MaxDamages = new int[2];
    public readonly int[] NumKills = new int[2];
    public bool AutoBattle;

    public void Clear()
    {
        MonsterMstContainer.Clear();
        QuestPhaseMstList.Clear();
        WaveBattleInfoList.Clear();
        NpcList.Clear();
        ClearPhase();
    }

    /// <summary>Starts the quest over, with what the server sent for it.</summary>
    public void ClearPhase()
    {
        PhaseNo = 0;
        BattleTime = 0;
        SavedUnits = null;
        GlobalParam = null;
        TotalGotZel = TotalOrigGotZel = 0;
        TotalItemNormal = TotalItemRare = 0;
        TotalUnitSoul = TotalBlueSoul = TotalRedSoul = 0;
        WaveBattleInfo.Init();
        TotalBattleInfo.Init();
        Array.Clear(TotalHits);
        Array.Clear(TotalDamages);
        Array.Clear(MaxDamages);
        Array.Clear(NumKills);
    }

    public void SetQuestPhaseMst(QuestPhaseMst mst, bool clear)
    {
        if (clear) QuestPhaseMstList.Clear();
        QuestPhaseMstList.Add(mst);
    }

    public void SetWaveBattleInfo(WaveBattleInfo info) => WaveBattleInfoList.Add(info);

    public void SetMonsterMst(MonsterMst mst) => MonsterMstContainer[mst.ID] = mst;

    /// <summary>The phase of that number, or the first one after it that fits. A blank record for none.</summary>
    /// <param name="phaseNo">0 for the current phase.</param>
    /// <param name="forBattle">Passes over stories.</param>
    public QuestPhaseMst GetPhaseMst(int phaseNo, bool forBattle)
    {
        var wanted = Math.Max(phaseNo == 0 ? PhaseNo : phaseNo, 1);
        var first = FindPhaseMst(wanted);
        for (var i = first; first >= 0 && i < QuestPhaseMstList.Count; i++)
        {
            var phase = QuestPhaseMstList[i];
            if (phase.PhaseNo >= wanted && (!forBattle || phase.PhaseType == (int)QuestPhaseType.Battle)) return phase;
        }
        return default;
    }

    /// <summary>−1 for none.</summary>
    public int FindPhaseMst(int phaseNo) => QuestPhaseMstList.FindIndex(phase => phase.PhaseNo == phaseNo);

    public int GetCombinedCounter(BattleInfo.CounterID id) =>
        TotalBattleInfo.GetCounter(id) + WaveBattleInfo.GetCounter(id);

    public int GetMaxCounter(BattleInfo.CounterID id) =>
        Math.Max(TotalBattleInfo.GetCounter(id), WaveBattleInfo.GetCounter(id));

    /// <summary>How many different passive skills have fired.</summary>
    public int GetTotalPassiveCount() =>
        TotalBattleInfo.UsedPassives.Keys.Union(WaveBattleInfo.UsedPassives.Keys).Count();

    public int GetMagicLevelCount(int level, bool includeUpper) =>
        TotalBattleInfo.GetMagicLevelCount(level, includeUpper)
        + WaveBattleInfo.GetMagicLevelCount(level, includeUpper);

    public void AddDropItem(DropItemRarity rarity, int amount)
    {
        if (rarity == DropItemRarity.Normal) TotalItemNormal += amount;
        else TotalItemRare += amount;
    }

    public void AddGotZel(int dropZel)
    {
        TotalOrigGotZel += dropZel;
        ModifyGotZel(TotalGotZel + dropZel);
    }

    public int ModifyGotZel(int zel) => TotalGotZel = Math.Clamp(zel, 0, TotalOrigGotZel);

    /// <summary>Souls of units come one at a time.</summary>
    public void AddGotUnitSoul() => TotalUnitSoul++;

    public void AddGotSoul(int blueSoul, int redSoul)
    {
        TotalBlueSoul += blueSoul;
        TotalRedSoul += redSoul;
    }
}

/// <summary>What a unit takes along into the next phase.</summary>
public struct BattleUnitSaveInfo
{
    public int UnitID, Hp, Mp, Vit, Ether, GuardShield;
    /// <summary>For each of its skills.</summary>
    public int[] Sp, SpStack;
}
