/*
 * Defines the body for starting a conquer quest and the request that sends it, with a tuple as the
 * row type.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("GblER5pO")]
public sealed class T_OPE_CONQUER_QUEST_START()
    : RecordTable<T_OPE_CONQUER_QUEST_START, (int QuestId, int UnitDressId, int TimeId)>(
    Column(P_CONQUER_QUEST_ID, (ref r) => ref r.QuestId),
    Column(P_UNIT_DRESS_ID, (ref r) => ref r.UnitDressId),
    Column(P_CONQUER_TIME_ID, (ref r) => ref r.TimeId))
{
    /// <summary>
    /// Values are matched to columns by position: quest, unit dress, time. All three are ints, so a
    /// wrong order would still compile.
    /// </summary>
    public static JsonKeyValue GetJson(int conquerQuestId, int unitDressId, int conquerTimeId) =>
        Row(conquerQuestId, unitDressId, conquerTimeId);
}

[ServerAction("CONQUER_QUEST_START", "Fa6T1YeI", "qiOdf5lcS8MOyVAQ", "KZcAFGP9E1hMkegu")]
public sealed class ConquerQuestStartRequest(int conquerQuestId, int unitDressId, int conquerTimeId)
    : UserRequest(T_OPE_CONQUER_QUEST_START.GetJson(conquerQuestId, unitDressId, conquerTimeId));
