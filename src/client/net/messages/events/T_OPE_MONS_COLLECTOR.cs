/*
 * Builds two request bodies from one table: each method lists the columns it fills, so an event
 * update carries no collector id or index.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("N7bbHOfn")]
public sealed class T_OPE_MONS_COLLECTOR()
    : WireTable<T_OPE_MONS_COLLECTOR>(P_MONSTER_COLLECTOR_EVENT_ID, P_MONSTER_COLLECTOR_ID, P_INDEX)
{
    public static JsonKeyValue GetEventJson(string eventID) => Row([P_MONSTER_COLLECTOR_EVENT_ID], eventID);

    public static JsonKeyValue GetRewardJson(int monsCollectorID, int index) =>
        Row([P_MONSTER_COLLECTOR_ID, P_INDEX], monsCollectorID, index);
}
