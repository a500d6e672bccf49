/*
 * Sends equipment edits, one row per outfit, so several outfits can change in one request, and
 * reports the feature.
 */
namespace Tessary.Connect;

[ServerAction("UNIT_EQUIP", "kigF19yn", "iOZy9pckH6nTKOCp", "A3iiY5wUqEjCVPW5", Error = "0205")]
public sealed class UnitEquipRequest(IEnumerable<EquipEditParam> list)
    : UserRequest(T_OPE_UNIT.GetJsonUnitEquipEdit(list))
{
    public override void OnKpiEvent() =>
        ReportFeat(AdSdk.TrackList.UnitModifyEquipment, AdSdk.UserProfileList.ExpFlagUnitModifyEquipment);
}
