namespace Tessary.UI.Arena;

/// <summary>The editor for the arena's two parties. It stays until the server has them.</summary>
public sealed class UIArenaDeckAssemble : FadingPage<UIArenaDeckAssemble>
{
    [Authored] UIDeckAssemble deckAssemble;

    bool isUpdated;

    /// <param name="endCallback">Told whether the parties were changed.</param>
    public void EnterModal(Action<bool> endCallback, UIDeckData.DeckType selectDeckType)
    {
        isUpdated = false;
        Open(Titled(ArenaMsg.Decks), () => endCallback(isUpdated));
        deckAssemble.SetSelectable(true);
        deckAssemble.SetupForArenaScene(null, selectDeckType);
    }

    /// <summary>True when a request was sent.</summary>
    public bool RequestApplyDeckUpdated(Action<bool>? requestEndCallback)
    {
        if (!deckAssemble.ApplyDeckInfoList()) return false;
        isUpdated = true;
        return deckAssemble.DeckEditRequest(requestEndCallback);
    }

    public override bool IsTransitionBusy() => base.IsTransitionBusy() || deckAssemble.IsApiRequestBusy;

    public override void HideByBackButton(PageContext context)
    {
        var isSent = RequestApplyDeckUpdated(_ => base.HideByBackButton(context));
        if (!isSent) base.HideByBackButton(context);
    }

    protected override void Finish()
    {
        deckAssemble.Finish();
        deckAssemble.FinishLater();
    }
}
