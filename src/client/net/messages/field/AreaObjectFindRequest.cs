/*
 * Reports a found area object; CreateOperation adds the object's id as the body entry.
 */
using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class AreaObjectFindRequest(int areaObjectID)
    : UserRequest(AT_AREA_OBJECT_FIND, ATK_AREA_OBJECT_FIND, URL_AREA_OBJECT_FIND)
{
    protected override void CreateOperation() =>
        AddBody(T_OPE_AREA_OBJECT.ClassName(), T_OPE_AREA_OBJECT.GetJson(areaObjectID));
}
