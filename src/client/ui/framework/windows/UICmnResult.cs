/*
 * Shows a title and an explanation with an OK button, whose click runs the caller's callback while
 * the window is still open and only then starts the closing.
 */
using Tessary.UI.Base;
using Tessary.UI.Common;
using Vantrel;
using Vantrel.UI;

namespace Tessary.UI.Unit;

/// <summary>Tells what a change of a unit has brought.</summary>
public class UICmnResult : UICommonWindow
{
    [Authored] Label Explain;
    [Authored] UIProxyButton OkButton;

    public void EnterModal(string titleMsg, string explain, Action? okCallback)
    {
        Explain.Text = explain;
        OkButton.SetClickCallback(() =>
        {
            okCallback?.Invoke();
            OnCloseCallback();
        });
        if (Get<UIMsgTextBinder>() is { } binder) binder.Reset();
        StartModal(titleMsg, LayerTypes.High, false);
    }
}
