using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class UnitDressLiberationRequest(int unitDressID)
    : UserRequest(AT_UNIT_DRESS_LIBERATION, ATK_UNIT_DRESS_LIBERATION, URL_UNIT_DRESS_LIBERATION,
        T_OPE_UNIT.GetJsonUnitDressLiberation(unitDressID));
