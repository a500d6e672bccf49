/*
 * Defines the one-column body for reporting a found treasure and the request that sends it. The
 * treasure id is the whole row.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("4HEa2xhK")]
public sealed class T_OPE_TREASURE() : RecordTable<T_OPE_TREASURE, int>(
    Column(P_AREA_TREASURE_ID, (ref r) => ref r))
{
    public static JsonKeyValue GetJson(int treasureId) => Row(treasureId);
}

[ServerAction("TREASURE_FIND", "3SwQVh8E", "Zk5D4SqYx2tmJ0Ng", "4q5rRMth8tcxhaLT", Error = "0404")]
public sealed class TreasureFindRequest(int treasureId) : UserRequest(T_OPE_TREASURE.GetJson(treasureId));
