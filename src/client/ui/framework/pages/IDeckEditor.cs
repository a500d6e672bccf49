namespace Tessary.UI;

/// <summary>A page that may hold decks which the server doesn't know yet.</summary>
public interface IDeckEditor
{
    /// <summary>True when a request was sent; the callback is told how it went.</summary>
    bool RequestApplyDeckUpdated(Action<bool>? requestEndCallback);
}
