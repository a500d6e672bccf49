/*
 * Starts a conquer quest; CreateOperation adds the quest, unit dress and time ids together as one
 * body entry.
 */
using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class ConquerQuestStartRequest(int conquerQuestId, int unitDressId, int conquerTimeId)
    : UserRequest(AT_CONQUER_QUEST_START, ATK_CONQUER_QUEST_START, URL_CONQUER_QUEST_START)
{
    protected override void CreateOperation() => AddBody(
        T_OPE_CONQUER_QUEST_START.ClassName(),
        T_OPE_CONQUER_QUEST_START.GetJson(conquerQuestId, unitDressId, conquerTimeId));
}
