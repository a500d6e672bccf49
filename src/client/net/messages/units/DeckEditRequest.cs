using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

/// <param name="deckEditFlags">One bit for the position of each changed deck.</param>
public sealed class DeckEditRequest(bool changeActualInfo, int deckEditFlags)
    : UserRequest(AT_DECK_EDIT, ATK_DECK_EDIT, URL_DECK_EDIT)
{
    protected override void CreateOperation()
    {
        if (changeActualInfo || deckEditFlags != 0)
            AddBody(T_USER_ACTUAL_INFO.ClassName(), T_USER_ACTUAL_INFO.GetJson());
        if (deckEditFlags != 0) AddBody(T_OPE_DECK.ClassName(), T_OPE_DECK.GetJson(deckEditFlags));
    }

    public override void OnKpiEvent() =>
        ReportFeat(AdSdk.TrackList.EditModify, AdSdk.UserProfileList.ExpFlagEditModify);
}
