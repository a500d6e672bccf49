using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class ConquerQuestOpenRequest(int conquerQuestId)
    : UserRequest(AT_CONQUER_QUEST_OPEN, ATK_CONQUER_QUEST_OPEN, URL_CONQUER_QUEST_OPEN,
        T_OPE_CONQUER_QUEST_ID.GetJson(conquerQuestId));
