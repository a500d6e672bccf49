/*
 * Reads the player's record of each quest, such as clear count and best time, into a dictionary in
 * DataManager. The table goes by two wire names, the second with the suffix _UPDATE. P_USER_ID is
 * declared without a field, so its value is not kept.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("l6V9YHcQ"), Wire("3q7gT7qh", "_UPDATE")]
public sealed class T_USER_QUEST_INFO()
    : RecordTable<T_USER_QUEST_INFO, UserQuestInfo>(
    Column(P_USER_ID),
    Column(P_QUEST_ID, (ref r) => ref r.QuestID),
    Column(P_FIRST_CLEAR_DATE, (ref r) => ref r.FirstClearDate),
    Column(P_FIRST_CLEAR_LV, (ref r) => ref r.FirstClearLv),
    Column(P_CLEAR_CNT, (ref r) => ref r.ClearCnt),
    Column(P_CLEAR_BEST_TIME, (ref r) => ref r.ClearBestTime),
    Column(P_DROP_ITEM_INFO, (ref r) => ref r.DropItemInfo));

public sealed class UserQuestInfoResponse : MapResponse<T_USER_QUEST_INFO, UserQuestInfo>
{
    protected override Dictionary<int, UserQuestInfo> Target => DataManager.Instance.UserQuestInfoList;

    /// <summary>
    /// Rows are filed by quest id, so one quest has at most one entry.
    /// </summary>
    protected override int Key(in UserQuestInfo row) => row.QuestID;
}
