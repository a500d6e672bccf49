namespace Tessary.UI;

/// <summary>Shows web pages inside the game, one at a time. It goes with its scene, and the page with it.</summary>
public class WebViewManager : Component
{
    static WebViewManager? instance;

    WebView? webViewObj;
    Action? closeCallback;

    public static WebViewManager Instance =>
        instance != null ? instance : instance = new SceneObject(nameof(WebViewManager)).Add<WebViewManager>();

    public static bool IsValid => instance != null;

    public void Init()
    {
        if (webViewObj != null) return;
        webViewObj = new SceneObject("WebViewObj", Owner, rect: true).Add<WebView>();
        webViewObj.CloseCallback = Close;
        webViewObj.Init();
    }

    /// <param name="rect">What the page is to cover.</param>
    /// <param name="canvas">The rectangle of the canvas that it lies on.</param>
    /// <param name="closeCallback">Called once, whoever closes the page.</param>
    public void Show(string url, UIRect rect, Camera UIcamera, UIRect canvas, Action? closeCallback)
    {
        this.closeCallback = closeCallback;
        Init();
        webViewObj!.LoadContents(url);
        webViewObj.SetInsets(rect, UIcamera, canvas);
        webViewObj.ChangeVisible(true);
    }

    public void Close()
    {
        webViewObj.IfExists?.Destroy();
        webViewObj = null;
        Callbacks.CallOnce(ref closeCallback);
    }

    public void SetBackKeyCallback(Action? callback) => webViewObj.IfExists?.BackKeyCallback = callback;

    protected override void OnDestroyed() => Close();
}
