/*
 * Sends edited decks with the user's choice; an empty deck array gives null instead of a deck
 * table, but a null array fails on Length.
 */
namespace Tessary.Connect;

/// <param name="choice">Goes along with the decks, changed or not.</param>
[ServerAction("DECK_EDIT", "v4oNWM1L", "opYmczN58hIZYvhC", "lFFgEBac32RYcXbD", Error = "0201")]
public sealed class DeckEditRequest(UserActualInfo choice, DeckInfo[] decks)
    : UserRequest(T_USER_ACTUAL_INFO.GetJson(choice), decks.Length == 0 ? null : T_OPE_DECK.Write(decks))
{
    public override void OnKpiEvent() =>
        ReportFeat(AdSdk.TrackList.EditModify, AdSdk.UserProfileList.ExpFlagEditModify);
}
