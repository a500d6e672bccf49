using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class UnitEquipRequest(IEnumerable<EquipEditParam> list)
    : UserRequest(AT_UNIT_EQUIP, ATK_UNIT_EQUIP, URL_UNIT_EQUIP, T_OPE_UNIT.GetJsonUnitEquipEdit(list))
{
    public override void OnKpiEvent() =>
        ReportFeat(AdSdk.TrackList.UnitModifyEquipment, AdSdk.UserProfileList.ExpFlagUnitModifyEquipment);
}
