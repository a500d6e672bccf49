/*
 * Builds the quest operation tables the client sends and takes the same table back from a reply.
 * GetJson fills the declared columns in full, while the open, restart and give-up builders name a
 * shorter column list and pass their values in that list's order. Restart and give-up take the
 * start time from DataManager, so the user's quest start info must be filled before they are
 * called.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("NP48TMFc")]
public sealed class T_OPE_QUEST() : RecordTable<T_OPE_QUEST, OpeQuest>(
    Column(P_QUEST_ID, (ref r) => ref r.QuestId),
    Column(P_QUEST_CATEGORY, (ref r) => ref r.QuestCategory),
    Column(P_DUNGEON_CAMPAIGN_SCHEDULE_INFO, (ref r) => ref r.DungeonCampaignScheduleInfo),
    Column(P_REIN_FRIEND_ID, (ref r) => ref r.ReinFriendId),
    Column(P_ADDITION_DIA, (ref r) => ref r.AdditionDia),
    Column(P_FIRST_CLEAR, (ref r) => ref r.FirstClear))
{
    /// <summary>
    /// The values stand in the order of the declared columns, so a new column needs a value here
    /// too; P_FIRST_CLEAR goes out as null.
    /// </summary>
    public static JsonKeyValue GetJson(
        string questId, string questCategory, string dungeonCampaignScheduleInfo, string reinforceFriendId,
        bool isUseCrystal) =>
        Row(questId, questCategory, dungeonCampaignScheduleInfo, reinforceFriendId, isUseCrystal, null);

    public static JsonKeyValue GetOpenJson(int dungeonID) => Row(ColumnsDungeonOpen(), dungeonID);

    public static JsonKeyValue GetRestartJson(string questId) => Row(ColumnsContinueOrRestart(), questId, StartTime);

    public static JsonKeyValue GetGiveUpJson(string questId) => Row(ColumnsGiveUp(), questId, StartTime);

    public static string[] ColumnsDungeonOpen() => [P_DUNGEON_ID];

    public static string[] ColumnsContinueOrRestart() => [P_QUEST_ID, P_QUEST_START_TIME];

    public static string[] ColumnsGiveUp() => ColumnsContinueOrRestart();

    /// <summary>
    /// Read at each call, so a start time that a later reply brings is picked up.
    /// </summary>
    static int StartTime => DataManager.Instance.UserQuestStartInfo.QuestStartTime;
}

public sealed class OpeQuestResponse : RecordResponse<T_OPE_QUEST, OpeQuest>
{
    protected override bool NeedsRow => false;

    public override void Receive() => DataManager.Instance.OpeQuest = Row;
}
