namespace Vantrel.Platform;

/// <summary>A web page laid over the game's picture. Nothing draws it yet: it keeps what it is told and passes messages on.</summary>
public sealed class WebPage : Component
{
    public string Url { get; set; } = "";

    public bool IsVisible { get; set; }

    /// <summary>In native pixels from the screen's edges.</summary>
    public (int Left, int Top, int Right, int Bottom) Margins { get; set; }

    /// <summary>A text that the page sends to the game.</summary>
    public event Action<string>? Messaged;

    public void Send(string message) => Messaged?.Invoke(message);
}
