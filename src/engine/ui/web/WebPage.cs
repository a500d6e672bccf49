using Vantrel.Platform;

namespace Vantrel.UI;

/// <summary>
/// Shows a web page of simple HTML over the game's picture. Links to the same site open in it; others, and those of the
/// form "app:word", are told to the game.
/// </summary>
public sealed partial class WebPage : Component
{
    /// <summary>Begins the address of a link that sends a word to the game.</summary>
    const string MessageScheme = "app:";

    /// <summary>Seconds.</summary>
    const int Patience = 20;

    [Authored("covers the page until it has come", Optional = true)] SceneObject? loading;
    [Authored("covers a page that doesn't come", Optional = true)] SceneObject? failure;

    (int Left, int Top, int Right, int Bottom) margins;
    HttpRequest? request;
    string url = "";

    /// <summary>Setting it loads the page, the same one anew.</summary>
    public string Url
    {
        get => url;
        set
        {
            url = value;
            Reload();
        }
    }

    /// <summary>The reader's, such as "en": a page that is written in it and in others shows this one alone.</summary>
    public string Language { get; set; } = "";

    /// <summary>Which of the game's words lead nowhere now: their links are left out of a page.</summary>
    public Predicate<string>? LeadsNowhere { get; set; }

    public bool IsVisible { get => Owner.Active; set => Owner.Active = value; }

    /// <summary>In native pixels from the screen's edges. The parent has to cover the screen.</summary>
    public (int Left, int Top, int Right, int Bottom) Margins
    {
        get => margins;
        set
        {
            margins = value;
            var rect = Owner.Rect;
            var width = (float)Screen.NativeWidth;
            var height = (float)Screen.NativeHeight;
            rect.AnchorMin = new(value.Left / width, value.Bottom / height);
            rect.AnchorMax = new(1 - value.Right / width, 1 - value.Top / height);
            rect.AnchoredPosition = rect.SizeDelta = default;
        }
    }

    /// <summary>A text that the page sends to the game: a word, or the address of another site.</summary>
    public event Action<string>? Messaged;

    public void Reload()
    {
        Clear();
        request?.Dispose();
        request = new HttpRequest(url) { Timeout = Patience }.Send();
        ShowState(isLoading: true, isFailed: false);
    }

    static string? WordIn(string link) =>
        link.StartsWith(MessageScheme, StringComparison.Ordinal) ? link[MessageScheme.Length..] : null;

    bool IsDeadLink(string link) => WordIn(link) is { } word && LeadsNowhere?.Invoke(word) == true;

    void Follow(string link)
    {
        if (WordIn(link) is { } word) Messaged?.Invoke(word);
        else if (FindAddress(link) is not { } target) Log.Warn($"{url} has a broken link: \"{link}\"");
        else if (target.GetLeftPart(UriPartial.Authority) == new Uri(url).GetLeftPart(UriPartial.Authority))
            Url = target.AbsoluteUri;
        else Messaged?.Invoke(target.AbsoluteUri);
    }

    /// <summary>None for what a page mustn't reach, such as the player's files.</summary>
    Uri? FindAddress(string link)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var page)) return null;
        if (!Uri.TryCreate(page, link, out var target)) return null;
        return target.Scheme is "http" or "https" || (page.IsFile && target.IsFile) ? target : null;
    }

    void ShowState(bool isLoading, bool isFailed)
    {
        if (loading != null) loading.Active = isLoading;
        if (failure != null) failure.Active = isFailed;
    }

    protected internal override void OnUpdate()
    {
        TakePictures();
        if (request is not { IsDone: true } reply) return;
        request = null;
        var isFailed = reply.IsNetworkError || reply.IsHttpError;
        if (isFailed) Log.Warn($"{url}: {reply.Error}");
        else Show(reply.Text);
        ShowState(isLoading: false, isFailed);
    }

    protected internal override void OnDestroyed()
    {
        Clear();
        request?.Dispose();
    }
}
