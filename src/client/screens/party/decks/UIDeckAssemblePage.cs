/*
 * Hosts the deck editor as a page: EnterModal keeps the opener's callback and prepares the editor,
 * and going back sends the edits before telling the opener. DeckDoor leads here from a page call,
 * handing over its Closed action as that callback.
 */
namespace Tessary.UI;

/// <summary>The footer's page for the decks that go on quests.</summary>
public sealed class UIDeckAssemblePage : QuestRoadPage<UIDeckAssemblePage>, IDeckEditor
{
    [Authored] UIDeckAssemble deckAssemble;

    Action? endCallback;

    public void EnterModal(Action? endCallback)
    {
        Init();
        this.endCallback = endCallback;
        Open(Wording.Of(QuestMsg.Decks), withFooter: true);
        deckAssemble.SetupForHome();
        AppManager.Instance.Analytics.AnalyticsTrak(AdSdk.TrackList.EditTop, null);
    }

    /// <summary>
    /// The request is made only if ApplyDeckInfoList returns true; otherwise the answer is false
    /// and requestEndCallback is not passed on.
    /// </summary>
    public bool RequestApplyDeckUpdated(Action<bool>? requestEndCallback) =>
        deckAssemble.ApplyDeckInfoList() && deckAssemble.DeckEditRequest(requestEndCallback);

    public override bool IsTransitionBusy() => base.IsTransitionBusy() || deckAssemble.IsApiRequestBusy;

    public override void HideByBackButton(PageContext context)
    {
        // The result is ignored, so the page closes even when no request goes out.
        RequestApplyDeckUpdated(null);
        deckAssemble.Finish();
        base.HideByBackButton(context);
        deckAssemble.FinishLater();
        endCallback?.Invoke();
    }
}

sealed class DeckDoor() : PageDoor<UIDeckAssemblePage>(UIPageManager.Page.Deck)
{
    protected override void Enter(UIDeckAssemblePage page, PageCall call) => page.EnterModal(call.Closed);
}
