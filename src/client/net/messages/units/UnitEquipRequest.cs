using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class UnitEquipRequest(List<EquipEditParam> list)
    : UserRequest(AT_UNIT_EQUIP, ATK_UNIT_EQUIP, URL_UNIT_EQUIP)
{
    protected override void CreateOperation() => AddBody(T_OPE_UNIT.ClassName(), T_OPE_UNIT.GetJsonUnitEquipEdit(list));

    public override void OnKpiEvent() =>
        ReportFeat(AdSdk.TrackList.UnitModifyEquipment, AdSdk.UserProfileList.ExpFlagUnitModifyEquipment);
}
