using Tessary.Data;

namespace Tessary.Connect;

/// <summary>The battle record: the server fills in the quest, the battle what came of it.</summary>
public interface IBattleDataInfo
{
    /// <summary>Forgets the battle before.</summary>
    void Clear();

    void SetQuestPhaseMst(QuestPhaseMst mst, bool clear);

    void SetWaveBattleInfo(WaveBattleInfo info);

    void SetMonsterMst(MonsterMst mst);

    IReadOnlyDictionary<int, MonsterMst> MonsterMstContainer { get; }
    IReadOnlyList<(int MonsterId, int Count)> KnockDownMonsterIds { get; }
    IReadOnlyList<int> EncountMonsterIds { get; }
    IReadOnlyList<DropTreasureInfo> DropTreasureInfos { get; }
    IReadOnlyList<DropTreasureInfo> UnitSoulInfos { get; }
    bool HasCapturedSpirits { get; }
    int TotalGotZel { get; }
    int TotalBlueSoul { get; }
    int TotalRedSoul { get; }
    /// <summary>Seconds.</summary>
    float BattleTime { get; }

    List<MissionSeedInfo> CollectMissionSeedArray();
}
