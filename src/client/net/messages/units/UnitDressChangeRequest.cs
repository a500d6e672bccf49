using Tessary.Data;
using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class UnitDressChangeRequest(List<DataManager.ChangeUnitInfo> list)
    : BaseRequest(AT_UNIT_DRESS_CHANGE, ATK_UNIT_DRESS_CHANGE, URL_UNIT_DRESS_CHANGE)
{
    protected override void CreateBody()
    {
        AddBody(T_USER_INFO.ClassName(), T_USER_INFO.GetJson());
        AddBody(T_OPE_UNIT.ClassName(), T_OPE_UNIT.GetJsonUnitDressChange(list));
    }
}
