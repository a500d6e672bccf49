/*
 * Defines the body shared by the requests that open a conquer quest and claim its reward.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("NLfExP9Y")]
public sealed class T_OPE_CONQUER_QUEST_ID()
    : RecordTable<T_OPE_CONQUER_QUEST_ID, int>(
    Column(P_CONQUER_QUEST_ID, (ref r) => ref r))
{
    public static JsonKeyValue GetJson(int conquerQuestId) => Row(conquerQuestId);
}
