using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class ConquerQuestRewardReceiveRequest(int conquerQuestId)
    : UserRequest(AT_CONQUER_QUEST_REWARD_RECEIVE, ATK_CONQUER_QUEST_REWARD_RECEIVE, URL_CONQUER_QUEST_REWARD_RECEIVE,
        T_OPE_CONQUER_QUEST_ID.GetJson(conquerQuestId));
