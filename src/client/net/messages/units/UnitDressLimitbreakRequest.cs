/*
 * Asks for a limit break of one outfit, sending its id alone.
 */
namespace Tessary.Connect;

[ServerAction("UNIT_DRESS_LIMITBREAK", "T0MmZN8G", "rOLdXlL3HWBxnLqy", "LfNNcPbT1co8cwnX", Error = "0209")]
public sealed class UnitDressLimitbreakRequest(int unitDressID)
    : UserRequest(T_OPE_UNIT.GetJsonUnitDressLimitbreak(unitDressID))
{
    /// <summary>
    /// Like awakening, this overrides the base class's choice with Title on a refusal.
    /// </summary>
    public override Processing AfterRefusal => Processing.Title;

    public override void OnKpiEvent() =>
        ReportFeat(AdSdk.TrackList.UnitExceedingLimit, AdSdk.UserProfileList.ExpFlagUnitExceedingLimit);
}
