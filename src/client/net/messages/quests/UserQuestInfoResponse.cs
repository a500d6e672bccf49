/*
 * Has the base class file the received quest records in DataManager's dictionary by quest id.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserQuestInfoResponse : MapResponse<T_USER_QUEST_INFO, UserQuestInfo>
{
    protected override Dictionary<int, UserQuestInfo> Target => DataManager.Instance.UserQuestInfoList;

    protected override int Key(in UserQuestInfo row) => row.QuestID;
}
