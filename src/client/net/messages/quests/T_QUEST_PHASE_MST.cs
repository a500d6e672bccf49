/*
 * Reads the phases of a quest from the server's table and hands them to BattleDataInfo. The
 * response walks the parsed rows in the order they came and keeps nothing itself.
 * P_BATTLE_GROUP_INFO is declared without a field, so its value does not reach QuestPhaseMst.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("Cl2DdWcg")]
public sealed class T_QUEST_PHASE_MST()
    : RecordTable<T_QUEST_PHASE_MST, QuestPhaseMst>(
    Column(P_QUEST_PHASE_GROUP_ID, (ref r) => ref r.QuestPhaseGroupId),
    Column(P_PHASE_NO, (ref r) => ref r.PhaseNo),
    Column(P_PHASE_TYPE, (ref r) => ref r.PhaseType),
    Column(P_ADVENTURE_ID, (ref r) => ref r.AdventureID),
    Column(P_BATTLE_GROUP_INFO),
    Column(P_IGNORE_LOSE, (ref r) => ref r.IgnoreLose),
    Column(P_BATTLE_BG_ID, (ref r) => ref r.BattleBgID),
    Column(P_TERRAIN_EFFECT_ID, (ref r) => ref r.TerrainEffectID),
    Column(P_BOSS_APPEAR_CAMERA, (ref r) => ref r.BossAppearCamera),
    Column(P_BOSS_DEAD_CAMERA, (ref r) => ref r.BossDeadCamera),
    Column(P_SOUND_ID, (ref r) => ref r.SoundId),
    Column(P_SWITCH_NEED, (ref r) => ref r.SwitchNeed),
    Column(P_SWITCH_FORBIDDEN, (ref r) => ref r.SwitchForbidden));

public sealed class QuestPhaseMstResponse : RowsResponse<T_QUEST_PHASE_MST, QuestPhaseMst>
{
    public override void Receive()
    {
        // An empty table runs no step of the loop, so the phases BattleDataInfo already holds are
        // left alone.
        foreach (var row in Rows)
            DataManager.Instance.BattleDataInfo.SetQuestPhaseMst(row, false);
    }
}
