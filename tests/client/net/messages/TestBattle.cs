/*
 * Stands in for the battle record where code needs only IBattleStore and IBattleDataInfo. It is
 * both at once, as BattleDataInfo returns the object itself, so what is stored through one
 * interface can be read through the other. Setters collect into public lists for a test to
 * inspect, and results are plain properties that a test fills in beforehand.
 */
using Tessary.Connect;
using Tessary.Data;

namespace Vantrel.Tests;

/// <summary>A battle record that keeps what it is given.</summary>
sealed class TestBattle : IBattleStore, IBattleDataInfo
{
    public readonly List<QuestPhaseMst> Phases = [];
    public readonly List<WaveBattleInfo> Waves = [];
    public readonly Dictionary<int, MonsterMst> Monsters = [];
    /// <summary>
    /// Friends and NPCs share one list in order of choice and are told apart by sign: friend 8 is
    /// 8, NPC 7 is -7.
    /// </summary>
    public readonly List<int> Supports = [];

    public IBattleDataInfo BattleDataInfo => this;
    public void SetRainforceFriendData(int id) => Supports.Add(id);
    public void SetRainforceNpcData(int id) => Supports.Add(-id);

    /// <summary>
    /// Empties what the server sent about the battle; the supports and the results stay.
    /// </summary>
    public void Clear()
    {
        Phases.Clear();
        Waves.Clear();
        Monsters.Clear();
    }

    /// <summary>
    /// Appends whatever the flag says, so the list shows each phase that was handed over.
    /// </summary>
    public void SetQuestPhaseMst(QuestPhaseMst mst, bool clear) => Phases.Add(mst);
    public void SetWaveBattleInfo(WaveBattleInfo info) => Waves.Add(info);
    /// <summary>
    /// A monster with a known id replaces the earlier one, unlike phases and waves, which pile up.
    /// </summary>
    public void SetMonsterMst(MonsterMst mst) => Monsters[mst.ID] = mst;

    public IReadOnlyDictionary<int, MonsterMst> MonsterMstContainer => Monsters;
    public IReadOnlyList<(int MonsterId, int Count)> KnockDownMonsterIds { get; set; } = [];
    public IReadOnlyList<int> EncountMonsterIds { get; set; } = [];
    public IReadOnlyList<DropTreasureInfo> DropTreasureInfos { get; set; } = [];
    public IReadOnlyList<DropTreasureInfo> UnitSoulInfos { get; set; } = [];
    public bool HasCapturedSpirits { get; set; }
    public int TotalGotZel { get; set; }
    public int TotalBlueSoul { get; set; }
    public int TotalRedSoul { get; set; }
    public float BattleTime { get; set; }
    public List<MissionSeedInfo> CollectMissionSeedArray() => [new() { id = 1, value = "0" }];
}
