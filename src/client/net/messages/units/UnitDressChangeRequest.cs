using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class UnitDressChangeRequest(List<DataManager.ChangeUnitInfo> list)
    : UserRequest(AT_UNIT_DRESS_CHANGE, ATK_UNIT_DRESS_CHANGE, URL_UNIT_DRESS_CHANGE)
{
    protected override void CreateOperation() =>
        AddBody(T_OPE_UNIT.ClassName(), T_OPE_UNIT.GetJsonUnitDressChange(list));
}
