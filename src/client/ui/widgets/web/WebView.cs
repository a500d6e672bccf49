/*
 * Shows a web page on a canvas of its own and turns the words that the page sends into steps of
 * the game. Init copies the page's template and hooks up its events, so it must run before
 * anything that loads, places or shows the page. A message then reaches OnMessage, which closes
 * the page through CloseCallback, opens a screen or hands an address to WebAddress. FindJump reads
 * the words that may carry a number, both there and where the page asks what leads nowhere.
 */
using Ovrane.Localization;
using Vantrel.Assets;
using Vantrel.Platform;

namespace Tessary.UI;

/// <summary>A web page over the interface, and what it may ask of the game.</summary>
public class WebView : CustomComponent
{
    const string PagePath = "Common/UI/WebPage";

    /// <summary>Pages are loaded anew when they are older than that, in the clock's ticks.</summary>
    const long FreshTicks = 60_000_000;

    Canvas canvas;
    WebPage webViewObject;

    /// <summary>Before the page gives way to a screen, too.</summary>
    public Action? CloseCallback { get; set; }
    public Action? BackKeyCallback { get; set; }
    public bool IsInitialized { get; private set; }

    public void Init()
    {
        canvas = Owner.Add<Canvas>();
        webViewObject = BuiltIn.Get<SceneObject>(PagePath)!.Copy(Transform).Get<WebPage>()!;
        webViewObject.Language = LanguageManager.Instance.CurrentLang.ToString();
        webViewObject.Messaged += OnMessage;
        // While the scene is Invalid, the words that would open a screen are reported as dead
        // ends; close, inquiry and addresses are not.
        webViewObject.LeadsNowhere = static word => UIHost.Current.CurrentSceneType == SceneTypes.Invalid
            && (word is "gachaTop" or "eventTop" || FindJump(word) is not null);
        if (webViewObject.Owner.FindBelow("failure/text") is { } text)
            text.Get<Label>()!.Text = UIHost.Current.GetUiMsg(UiBuiltInMsg.MSG_BUILTIN_ERROR_005);
        if (webViewObject.Owner.FindBelow("failure/retry") is { } place && place.Get<UIProxyButton>() is { } retry)
        {
            retry.SetText(UIHost.Current.GetUiMsg(UiBuiltInMsg.MSG_BUILTIN_ERROR_004));
            retry.SetClickCallback(webViewObject.Reload);
        }
        IsInitialized = true;
    }

    public void LoadContents(string url) => webViewObject.Url = AddDate(url, Clock.Now.Ticks);

    /// <summary>Keeps old copies of a page out.</summary>
    public static string AddDate(string url, long ticks)
    {
        // The date must stand before the fragment, and a question mark behind # does not count.
        // With 120000001 ticks, news?id=3#top becomes news?id=3&date=2#top, and the address stays
        // the same until the quotient changes.
        var end = url.IndexOf('#') is >= 0 and var place ? place : url.Length;
        var mark = url.AsSpan(0, end).Contains('?') ? '&' : '?';
        return url.Insert(end, $"{mark}date={ticks / FreshTicks}");
    }

    /// <summary>Lays the page over a rectangle, just above the canvas that this one lies on.</summary>
    public void SetInsets(UIRect rect, Camera camera, UIRect canvas)
    {
        // Here canvas is the parameter, the rectangle that the margins are measured from; LieAbove
        // sets the field of that name.
        var page = ScreenRectOf(rect, camera);
        var whole = ScreenRectOf(canvas, camera);
        var scale = new Vector2(Screen.NativeWidth, Screen.NativeHeight) / new Vector2(Screen.Width, Screen.Height);
        var low = (page.Min - whole.Min) * scale;
        var high = (whole.Max - page.Max) * scale;
        // For a whole of 1080 by 1920 from 0, 0 and a page from 40, 200 to 1040, 1800, this gives
        // 40, 120, 40, 200, or twice as much where the native size is double. Fractions are cut
        // off.
        webViewObject.Margins = ((int)low.X, (int)high.Y, (int)high.X, (int)low.Y);
        LieAbove(rect.Owner.GetAbove<Canvas>()!, camera);
    }

    public void SetFullScreen() => webViewObject.Margins = default;

    public void ChangeVisible(bool visible) => webViewObject.IsVisible = visible;

    public void Destroy() => Destroy(Owner);

    void LieAbove(Canvas below, Camera camera)
    {
        canvas.Camera = camera;
        canvas.PlaneDistance = below.Root.PlaneDistance;
        canvas.SortingLayer = below.Sorter.SortingLayer;
        canvas.SortingOrder = below.Sorter.SortingOrder + 1;
        Owner.SetLayer(below.Owner.Layer, recursive: true);
    }

    static Rect ScreenRectOf(UIRect rect, Camera camera)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        // Starts inside out, so that the first corner sets both ends. All four corners are needed,
        // as a turned rectangle may have its extremes at any of them.
        var min = new Vector2(float.MaxValue);
        var max = new Vector2(float.MinValue);
        foreach (var corner in corners)
        {
            var point = camera.WorldToScreen(corner).AsVector2();
            min = Vector2.Min(min, point);
            max = Vector2.Max(max, point);
        }
        return new Rect(min, max - min);
    }

    /// <summary>Straight to an event's quest, the crystals' exchange or an outfit's stories.</summary>
    static (UIPageManager.Page Page, int Id)? FindJump(string message)
    {
        var (way, number) = message.Split('/') is [var first, var rest] ? (first, rest) : (message, "0");
        // The number of event/12 is 12 and that of a bare stories is 0, while event/x ends here
        // with null. A word with two slashes stays whole and matches no way below.
        if (!int.TryParse(number, CultureInfo.InvariantCulture, out var id)) return null;
        return way switch
        {
            "event" => (UIPageManager.Page.EventDungeon, id),
            "exchange" => (UIPageManager.Page.Shop, 0),
            "stories" => (UIPageManager.Page.UnitStoryUnitList, id),
            _ => null,
        };
    }

    void OnMessage(string message)
    {
        switch (message)
        {
            case "close":
                CloseCallback?.Invoke();
                break;
            case "gachaTop" or "eventTop" when UIHost.Current.CurrentSceneType != SceneTypes.Invalid:
                // Comes before the jump. WebViewManager puts its Close here, which destroys this
                // view, so only the message and the managers are used afterwards.
                CloseCallback?.Invoke();
                if (message == "gachaTop") UIPageManager.Instance.ShowPage(UIPageManager.Page.Gacha, true);
                else UIPageManager.Instance.ShowEventDungeon();
                break;
            // Outside the home scene event/12 ends up in the default case, where it is no absolute
            // address and nothing happens.
            case var _ when UIHost.Current.CurrentSceneType == SceneTypes.Home && FindJump(message) is var (page, id):
                CloseCallback?.Invoke();
                UIPageManager.Instance.PageJumpFromHome(page, id, null);
                break;
            case "inquiry":
                WebAddress.Open(ConnectHost.Current.ConstConfig.Current.InquiryURI);
                break;
            default:
                if (Uri.IsWellFormedUriString(message, UriKind.Absolute)) WebAddress.Open(message);
                break;
        }
    }
}
