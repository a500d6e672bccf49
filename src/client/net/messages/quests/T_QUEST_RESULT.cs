/*
 * Maps the server's quest result table onto QuestResult and keeps the rows in DataManager's
 * QuestResultList. The columns declared here describe the reply; GetJson, in the request half of
 * the class, names its own shorter list. Once the base class has received the rows, the response
 * copies the values that concern the whole quest from the first row to the rest, so a reader may
 * take them from whichever row it holds.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("SD2xtbcd")]
public sealed partial class T_QUEST_RESULT() : RecordTable<T_QUEST_RESULT, QuestResult>(
    Column(P_QUEST_ID, (ref r) => ref r.QuestId),
    Column(P_QUEST_RESULT, (ref r) => ref r.QuestResultValue),
    Column(P_EXP_TOTAL_ADD, (ref r) => ref r.ExpTotalAdd),
    Column(P_EXP_TOTAL, (ref r) => ref r.ExpTotal),
    Column(P_EXP_SINGLE, (ref r) => ref r.ExpSingle),
    Column(P_EXP_QUEST, (ref r) => ref r.ExpQuest),
    Column(P_EXP_MONSTER, (ref r) => ref r.ExpMonster),
    Column(P_AP_TOTAL_ADD, (ref r) => ref r.ApTotalAdd),
    Column(P_AP_TOTAL, (ref r) => ref r.ApTotal),
    Column(P_AP_QUEST, (ref r) => ref r.ApQuest),
    Column(P_AP_MONSTER, (ref r) => ref r.ApMonster),
    Column(P_ZEL_TOTAL_ADD, (ref r) => ref r.ZelTotalAdd),
    Column(P_ZEL_TOTAL, (ref r) => ref r.ZelTotal),
    Column(P_ZEL_QUEST, (ref r) => ref r.ZelQuest),
    Column(P_ZEL_MONSTER, (ref r) => ref r.ZelMonster),
    Column(P_SOUL_BLUE_TOTAL, (ref r) => ref r.SoulBlueTotal),
    Column(P_SOUL_RED_TOTAL, (ref r) => ref r.SoulRedTotal),
    Column(P_REWARD_FIRSTCLEAR, (ref r) => ref r.RewardFirstclearValue),
    Column(P_REWARD_FIRST_UNIT_DRESS, (ref r) => ref r.RewardFirstUnitDressValue),
    Column(P_DROP_ITEM, (ref r) => ref r.DropItemValue),
    Column(P_MONSTER_ID_ENCOUNT, (ref r) => ref r.MonsterIdEncountValue),
    Column(P_MONSTER_ID_KNOCKDOWN, (ref r) => ref r.MonsterIdKnockdownValue),
    Column(P_BATTLE_TIME, (ref r) => ref r.BattleTime),
    Column(P_BATTLE_TIME_NEW, (ref r) => ref r.BattleTimeNew),
    Column(P_MISSION_SEED, (ref r) => ref r.MissionSeedValue),
    Column(P_CAPTURE_SPIRIT, (ref r) => ref r.CaptureSpiritValue),
    Column(P_DROP_UNIT_SOUL, (ref r) => ref r.DropUnitSoulValue),
    Column(P_DROP_UNIT_SOUL_QUEST, (ref r) => ref r.DropUnitSoulQuestValue),
    Column(P_MISSION_CLEAR, (ref r) => ref r.MissionClear),
    Column(P_ARK_ETHER_INFO, (ref r) => ref r.ArkEtherInfo));

public sealed class QuestResultResponse : ListResponse<T_QUEST_RESULT, QuestResult>
{
    /// <summary>
    /// Looked up at each use, so the loop in Receive works on the list that DataManager holds.
    /// </summary>
    protected override List<QuestResult> Target => DataManager.Instance.QuestResultList;

    /// <summary>What concerns the whole quest stands in the first row.</summary>
    public override void Receive()
    {
        // Has to come first, since the loop below works on the rows it puts into Target.
        base.Receive();
        // Starts at 1 because row 0 is the source. With no row or a single one the body does not
        // run, so Target[0] is not read from an empty list. Of three rows, the second and third
        // take both values from the first and keep their other fields; the changed copy that
        // "with" makes must be written back to its index.
        for (var i = 1; i < Target.Count; i++)
            Target[i] = Target[i] with { MissionClear = Target[0].MissionClear, ArkEtherInfo = Target[0].ArkEtherInfo };
    }
}
