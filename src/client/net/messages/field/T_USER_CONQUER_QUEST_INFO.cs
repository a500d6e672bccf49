/*
 * Maps the user's conquer quest rows to records and delivers them to a dictionary in DataManager.
 * The user id is declared without a field, so it is not kept.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("rum5fKTE")]
public sealed class T_USER_CONQUER_QUEST_INFO()
    : RecordTable<T_USER_CONQUER_QUEST_INFO, UserConquerQuestInfo>(
    Column(P_USER_ID),
    Column(P_CONQUER_QUEST_ID, (ref r) => ref r.ConquerQuestId),
    Column(P_UNIT_DRESS_ID, (ref r) => ref r.UnitDressId),
    Column(P_CONQUER_TIME_ID, (ref r) => ref r.ConquerTimeId),
    Column(P_CONQUER_CLEARTIME, (ref r) => ref r.ConquerCleartime));

public sealed class UserConquerQuestInfoResponse : MapResponse<T_USER_CONQUER_QUEST_INFO, UserConquerQuestInfo>
{
    protected override Dictionary<int, UserConquerQuestInfo> Target => DataManager.Instance.UserConquerQuestInfoList;

    /// <summary>
    /// The quest id is the key, so a quest has at most one entry.
    /// </summary>
    protected override int Key(in UserConquerQuestInfo row) => row.ConquerQuestId;
}
