/*
 * Fills a copy of a template with texts and callbacks and opens it as a modal window:
 * CreateInstance comes first, then EnterModal. Either button runs its own callback and then
 * OnCloseCallback, where the base class acts before the caller's close callback is invoked.
 */
namespace Tessary.UI.Common;

/// <summary>A text with two buttons of the caller's; the window grows with the text.</summary>
public class UITwoButtonDialog : UICommonWindow
{
    [Authored("grows by the height of the text")]
    UIRect windowRect;

    [Authored] Label mainText;
    [Authored] Label leftBtnText;
    [Authored] Label rightBtbText;
    [Authored] UIProxyButton leftButton;
    [Authored] UIProxyButton rightButton;

    Action? closeCallback;

    public static UITwoButtonDialog CreateInstance(UITwoButtonDialog template) => SceneObject.Copy(template);

    /// <param name="closeCallback">After either button and the close button, but not after the back key.</param>
    public void EnterModal(LayerTypes dispLayer, string titleMsg, string mainTextMsg, string leftBtnMsg,
        string rightBtnMsg,
        Action? leftBtnCallback, Action? rightBtnCallback, Action? closeCallback)
    {
        this.closeCallback = closeCallback;
        title.IfExists?.Text = titleMsg;
        mainText.Text = mainTextMsg;
        leftBtnText.Text = leftBtnMsg;
        rightBtbText.Text = rightBtnMsg;
        // Needs the new text in place, since the preferred height comes from it. It adds to the
        // present height: 200 with a text of 60 becomes 260, and another call would add again.
        windowRect.SetSize(1, windowRect.Height + mainText.PreferredHeight);
        if (Get<UIMsgTextBinder>() is { } binder) binder.Reset();
        Bind(leftButton, leftBtnCallback);
        Bind(rightButton, rightBtnCallback);
        StartModal("", dispLayer, true);
    }

    protected override void OnCloseCallback()
    {
        base.OnCloseCallback();
        closeCallback?.Invoke();
    }

    /// <summary>
    /// With a null callback the button still closes the window.
    /// </summary>
    void Bind(UIProxyButton button, Action? pressed) => button.SetClickCallback(() =>
    {
        pressed?.Invoke();
        OnCloseCallback();
    });
}
