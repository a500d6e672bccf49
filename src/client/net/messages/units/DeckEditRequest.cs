using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

/// <param name="choice">Goes along with the decks, changed or not.</param>
public sealed class DeckEditRequest(UserActualInfo choice, DeckInfo[] decks)
    : UserRequest(AT_DECK_EDIT, ATK_DECK_EDIT, URL_DECK_EDIT,
        T_USER_ACTUAL_INFO.GetJson(choice), decks.Length == 0 ? null : T_OPE_DECK.Write(decks))
{
    public override void OnKpiEvent() =>
        ReportFeat(AdSdk.TrackList.EditModify, AdSdk.UserProfileList.ExpFlagEditModify);
}
