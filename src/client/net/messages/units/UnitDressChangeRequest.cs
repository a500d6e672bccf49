using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class UnitDressChangeRequest(IEnumerable<(int UnitId, int DressId)> list)
    : UserRequest(AT_UNIT_DRESS_CHANGE, ATK_UNIT_DRESS_CHANGE, URL_UNIT_DRESS_CHANGE,
        T_OPE_UNIT.GetJsonUnitDressChange(list));
