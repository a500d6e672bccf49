/*
 * Claims a conquer quest's reward, with the quest id as the body.
 */
namespace Tessary.Connect;

[ServerAction("CONQUER_QUEST_REWARD_RECEIVE", "kjxSE0u3", "lDuoyoFik667khr7", "nwGn0J5aJlk1Be4X")]
public sealed class ConquerQuestRewardReceiveRequest(int conquerQuestId)
    : UserRequest(T_OPE_CONQUER_QUEST_ID.GetJson(conquerQuestId));
