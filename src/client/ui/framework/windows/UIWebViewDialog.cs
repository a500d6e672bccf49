/*
 * Opens a window first and lays the web page over it only when the popup has finished, so
 * EnterModal stores the address, camera and canvas for OnPopupFinish. Closing from the window's
 * side takes the page down before the base class goes on. When the page closes itself, CloseWindow
 * goes straight to the base class, as no page is left to take down.
 */
namespace Tessary.UI.Common;

/// <summary>Shows a web page inside a window.</summary>
public class UIWebViewDialog : UICommonWindow
{
    [Authored("where the page lies")]
    UIRect webViewRect;

    [Authored("follows the size of the title's back")]
    UIRect tabBg;

    [Authored] UIRect titleBg;

    [Authored("tells the kind of news", Optional = true)]
    ChangeSpriteImage? newsTypeIcon;

    [Authored] Label closeText;

    Action? closeHideCallback;
    Camera? canvasCameraCache;
    UIRect canvasRectCache;
    string urlCache = "";

    public static UIWebViewDialog CreateInstance(SceneObject template, Transform parent) =>
        template.Copy(parent).Get<UIWebViewDialog>()!;

    public void EnterModal(string? title, string? url, bool isIcon, int type, bool isFullPass)
    {
        var canvas = CommonUIManager.Instance.GetLayer(LayerTypes.High).Owner.GetAbove<Canvas>()!;
        EnterModal(canvas.Camera, canvas.Owner.Rect, LayerTypes.High, title, url, isIcon, type, isFullPass);
    }

    /// <param name="url">Behind the address of the notice pages, unless it is a whole one.</param>
    public void EnterModal(Camera? canvasCamera, UIRect canvasRect, LayerTypes layerType, string? title, string? url,
        bool isIcon, int type, bool isfullPass)
    {
        // A full address is used as it is, with null becoming empty; otherwise url is appended to
        // NoticeURI, and null appends nothing.
        urlCache = isfullPass ? url ?? "" : ConnectHost.Current.ConstConfig.Current.NoticeURI + url;
        newsTypeIcon.IfExists?.SetImageSprite(isIcon ? type : -1);
        closeText.Text = UIHost.Current.GetUiMsg(UiBuiltInMsg.MSG_BUILTIN_CMN_10000000);
        canvasCameraCache = canvasCamera;
        canvasRectCache = canvasRect;
        StartModal(title, layerType, true);
    }

    /// <summary>Called once, when the window has gone.</summary>
    public void SetCloseHideCallback(Action? callback) => closeHideCallback = callback;

    /// <summary>The page has closed itself.</summary>
    public void CloseWindow() => base.OnCloseCallback();

    protected override void OnPopupFinish()
    {
        // Without a camera the window still opens, but no page is requested.
        if (canvasCameraCache != null)
            UIHost.Current.ShowWebPage(urlCache, webViewRect, canvasCameraCache, canvasRectCache, CloseWindow);
    }

    protected override void OnUpdate()
    {
        // Follows the title for as long as updates run, and writes only when the sizes differ.
        if (tabBg.SizeDelta != titleBg.SizeDelta) tabBg.SizeDelta = titleBg.SizeDelta;
    }

    protected override void OnCloseCallback()
    {
        UIHost.Current.CloseWebPage();
        base.OnCloseCallback();
    }

    public override void Close()
    {
        UIHost.Current.CloseWebPage();
        base.Close();
    }

    protected override void OnHide()
    {
        // Goes by ref so that the field can be emptied: hiding again calls nothing.
        Callbacks.CallOnce(ref closeHideCallback);
        base.OnHide();
    }
}
