using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_CONQUER_QUEST_START()
    : RecordTable<T_OPE_CONQUER_QUEST_START, (int QuestId, int UnitDressId, int TimeId)>(
    ConnectkeyConst.T_OPE_CONQUER_QUEST_START,
    Column(P_CONQUER_QUEST_ID, (ref r) => ref r.QuestId),
    Column(P_UNIT_DRESS_ID, (ref r) => ref r.UnitDressId),
    Column(P_CONQUER_TIME_ID, (ref r) => ref r.TimeId))
{
    public static JsonKeyValue GetJson(int conquerQuestId, int unitDressId, int conquerTimeId) =>
        Row(conquerQuestId, unitDressId, conquerTimeId);
}

public sealed class ConquerQuestStartRequest(int conquerQuestId, int unitDressId, int conquerTimeId)
    : UserRequest(AT_CONQUER_QUEST_START, ATK_CONQUER_QUEST_START, URL_CONQUER_QUEST_START,
        T_OPE_CONQUER_QUEST_START.GetJson(conquerQuestId, unitDressId, conquerTimeId));
