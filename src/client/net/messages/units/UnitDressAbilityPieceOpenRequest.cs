using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class UnitDressAbilityPieceOpenRequest(int unitDressID, int pieceNO)
    : UserRequest(AT_UNIT_DRESS_ABILITY_PIECE_OPEN, ATK_UNIT_DRESS_ABILITY_PIECE_OPEN,
        URL_UNIT_DRESS_ABILITY_PIECE_OPEN, T_OPE_UNIT.GetJsonUnitDressAbilityPieceOpen(unitDressID, pieceNO))
{
    public override void OnKpiEvent() =>
        ReportFeat(AdSdk.TrackList.UnitAbilityRelease, AdSdk.UserProfileList.ExpFlagUnitAbilityRelease);
}
