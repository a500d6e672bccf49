namespace Tessary.UI.Login;

/// <summary>Base of the windows before the game. What a button asks for happens once the window has gone.</summary>
public abstract class UILoginDialog : UICommonWindow
{
    [Authored("in the order of the texts")]
    protected Label[] fixedTextList = [];

    Action? endCallback;

    public static T CreateInstance<T>(SceneObject template, Transform parent) where T : UILoginDialog =>
        template.Copy(parent).Get<T>()!;

    protected static string GetUiMsg(UiBuiltInMsg id) => AppManager.Instance.UiBuiltInMsgManager.GetUiMsg(id) ?? "";

    /// <summary>Opens below the parent that it was made for.</summary>
    protected void Open(UiBuiltInMsg title, bool enableCloseBt, params ReadOnlySpan<UiBuiltInMsg> fixedTexts)
    {
        for (var i = 0; i < fixedTexts.Length; i++) fixedTextList[i].Text = GetUiMsg(fixedTexts[i]);
        StartModal(GetUiMsg(title), LayerTypes.Custom, enableCloseBt);
    }

    protected void CloseWith(Action? callback)
    {
        endCallback = callback;
        Close();
    }

    protected void SetClosing(UIProxyButton button, Action? callback) =>
        button.SetClickCallback(() => CloseWith(callback));

    protected override void OnHide()
    {
        Callbacks.CallOnce(ref endCallback);
        base.OnHide();
    }
}
