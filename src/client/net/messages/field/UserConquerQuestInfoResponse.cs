/*
 * Files conquer quest rows in DataManager's UserConquerQuestInfoList, keyed by ConquerQuestId, so
 * a quest is found by its id.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserConquerQuestInfoResponse : MapResponse<T_USER_CONQUER_QUEST_INFO, UserConquerQuestInfo>
{
    protected override Dictionary<int, UserConquerQuestInfo> Target => DataManager.Instance.UserConquerQuestInfoList;

    protected override int Key(in UserConquerQuestInfo row) => row.ConquerQuestId;
}
