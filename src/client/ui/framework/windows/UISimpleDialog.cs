/*
 * Shows a message with an OK button or a question with yes and no, set up from a DialogParam.
 * EnterModal and EnterModalYN store their callback and the button texts, and Open does the rest up
 * to StartModal. An answer from a button or the back key calls back first and closes afterwards,
 * so the callback runs while the dialog is still open.
 */
namespace Tessary.UI.Common;

/// <summary>The message box: a text with one button, or a question with two.</summary>
public class UISimpleDialog : UICommonWindow
{
    public enum Result
    {
        /// <summary>
        /// Numbered differently from UIDialogBase.Result, where Yes is 1 and No is 2, so a cast
        /// between the two changes the answer.
        /// </summary>
        Yes = 0,
        No = 1,
    }

    [Authored("darkens what lies behind")]
    SceneObject backDrop;

    [Authored] UIProxyButton okButton;
    [Authored] public UIProxyButton yesButton;
    [Authored] UIProxyButton noButton;
    [Authored] Label okText;
    [Authored] Label yesText;
    [Authored] Label noText;
    [Authored] Label content;

    [Authored("the shared backdrop, which fills the screen", Optional = true)]
    SceneObject? backObj;

    Action? resultCallback;
    Action<Result>? resultCallbackYN;

    /// <summary>Copies keep it.</summary>
    public void SetBackdrop(Image image)
    {
        // The shared image only lends its rectangle for Cover; what the popup fades is the
        // dialog's own backDrop.
        backObj = image.Owner;
        popupFrame.SetBackdrop(backDrop.Get<Image>());
    }

    public void EnterModal(Action? callback, DialogParam param)
    {
        resultCallback = callback;
        okText.Text = param.cbutton ?? "";
        Open(param, isQuestion: false);
    }

    public void EnterModalYN(Action<Result>? callback, DialogParam param)
    {
        resultCallbackYN = callback;
        yesText.Text = param.rbutton ?? "";
        noText.Text = param.lbutton ?? "";
        Open(param, isQuestion: true);
    }

    public void SetMessage(string? content) => this.content.Text = content ?? "";

    public override void StartModal(string? titleMsg, LayerTypes dispLayer, bool enableCloseBt)
    {
        base.StartModal(titleMsg, dispLayer, enableCloseBt);
        // Follows the base call because that may move the window to another parent, which changes
        // the world position and scale that Cover works with.
        if (backObj != null) Cover(backDrop.Rect, backObj.Rect);
    }

    /// <summary>Answers no, or presses the only button.</summary>
    public override void OnBackKey()
    {
        // The visible OK button tells a message from a question, as Open shows either it or the
        // other two.
        if (okButton.Owner.Active) OnOKCallback();
        else OnNOCallback();
    }

    void Open(DialogParam param, bool isQuestion)
    {
        okButton.Owner.Active = !isQuestion;
        yesButton.Owner.Active = noButton.Owner.Active = isQuestion;
        backDrop.Active = !param.noBackdrop;
        // Needed besides switching backDrop off, since the popup animation switches its backdrop
        // on again when it starts.
        if (param.noBackdrop) popupFrame.SetBackdrop(null);
        popupFrame.IsUnscaledTime = param.unscaledTime;
        // While this is set, the buttons still call back, but ExitModal leaves the dialog open.
        noCloseDialog = param.noClose;
        SetMessage(param.content);
        okButton.SetClickCallback(OnOKCallback);
        yesButton.SetClickCallback(OnYESCallback);
        noButton.SetClickCallback(OnNOCallback);
        if (param.parent != null) Transform.SetParent(param.parent);
        StartModal(param.title, param.parent != null ? LayerTypes.Custom : param.layer, false);
    }

    void OnOKCallback()
    {
        resultCallback?.Invoke();
        ExitModal();
    }

    void OnYESCallback() => Answer(Result.Yes);

    void OnNOCallback() => Answer(Result.No);

    void Answer(Result result)
    {
        resultCallbackYN?.Invoke(result);
        ExitModal();
    }

    /// <summary>Lays a rectangle over another one, wherever both are.</summary>
    static void Cover(UIRect rect, UIRect other)
    {
        // With anchors and pivot in one point, the position means the centre and SizeDelta is the
        // full size.
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = new Vector2(0.5f);
        rect.Position = other.ToWorld(new Vector3(other.Rect.Center, 0));
        // Evens out different scales: a width of 1000 at world scale 1 becomes 500 in a rectangle
        // at scale 2.
        rect.SizeDelta = other.Size * (other.WorldScale / rect.WorldScale).AsVector2();
    }
}
