/*
 * Asks to awaken one outfit, sending its id alone.
 */
namespace Tessary.Connect;

[ServerAction("UNIT_DRESS_AWAKE", "i0Jfr4bX", "S3cvi1KvoTNQYc8b", "o7obroNP3AzfOEbT", Error = "0210")]
public sealed class UnitDressAwakeRequest(int unitDressID) : UserRequest(T_OPE_UNIT.GetJsonUnitDressAwake(unitDressID))
{
    /// <summary>
    /// A refusal leads to the Title processing instead of the base class's choice.
    /// </summary>
    public override Processing AfterRefusal => Processing.Title;

    public override void OnKpiEvent() =>
        ReportFeat(AdSdk.TrackList.UnitAwakening, AdSdk.UserProfileList.ExpFlagUnitAwakening);
}
