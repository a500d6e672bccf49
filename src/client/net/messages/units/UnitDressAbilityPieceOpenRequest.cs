/*
 * Asks to open one ability piece of an outfit, given by outfit id and piece number, and reports
 * the feature for analytics.
 */
namespace Tessary.Connect;

[ServerAction("UNIT_DRESS_ABILITY_PIECE_OPEN", "P7Kj1F8Q", "IZ2EWaBgTxq2EmUw", "MFoczbFu1b9lGIOd", Error = "0211")]
public sealed class UnitDressAbilityPieceOpenRequest(int unitDressID, int pieceNO)
    : UserRequest(T_OPE_UNIT.GetJsonUnitDressAbilityPieceOpen(unitDressID, pieceNO))
{
    public override void OnKpiEvent() =>
        ReportFeat(AdSdk.TrackList.UnitAbilityRelease, AdSdk.UserProfileList.ExpFlagUnitAbilityRelease);
}
