namespace Tessary.UI;

/// <summary>A page that may hold a gift for friends which the server doesn't know yet.</summary>
public interface IGiftEditor
{
    /// <summary>True when a request was sent; the callback is told how it went.</summary>
    bool IsSendApi(Action<bool>? callback);
}
