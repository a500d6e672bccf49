/*
 * Defines the one-column body for reporting a found area object and the request that sends it. The
 * row is the id itself, held as a plain int.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("wAJkti3h")]
public sealed class T_OPE_AREA_OBJECT() : RecordTable<T_OPE_AREA_OBJECT, int>(
    Column(P_AREA_OBJECT_ID, (ref r) => ref r))
{
    public static JsonKeyValue GetJson(int areaObjectID) => Row(areaObjectID);
}

[ServerAction("AREA_OBJECT_FIND", "St8I4Feg", "JZL9uWHoER6Q9q0p", "MK3hAbN2PVLUQMN3")]
public sealed class AreaObjectFindRequest(int areaObjectID) : UserRequest(T_OPE_AREA_OBJECT.GetJson(areaObjectID));
