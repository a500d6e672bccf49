using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_AREA_OBJECT() : RecordTable<T_OPE_AREA_OBJECT, int>(ConnectkeyConst.T_OPE_AREA_OBJECT,
    Column(P_AREA_OBJECT_ID, (ref r) => ref r))
{
    public static JsonKeyValue GetJson(int areaObjectID) => Row(areaObjectID);
}

public sealed class AreaObjectFindRequest(int areaObjectID)
    : UserRequest(AT_AREA_OBJECT_FIND, ATK_AREA_OBJECT_FIND, URL_AREA_OBJECT_FIND,
        T_OPE_AREA_OBJECT.GetJson(areaObjectID));
