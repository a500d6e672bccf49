using Tessary.UI.Base;
using Vantrel;

namespace Tessary.UI.Common;

/// <summary>Asks whether stories that the player has seen are to be skipped.</summary>
public class UIStorySkipDialog : UICommonWindow
{
    [Authored] UIProxyButton decideBt;

    Action? closeCallback;

    public void EnterModal(Action? closeCallback, bool shouldBeDestroy)
    {
        this.closeCallback = closeCallback;
        decideBt.SetClickCallback(Close);
        if (Get<UIMsgTextBinder>() is { } binder) binder.Reset();
        StartModal("", LayerTypes.Top, false);
        this.shouldBeDestroy = shouldBeDestroy;
    }

    public override void Close()
    {
        closeCallback?.Invoke();
        base.Close();
    }
}
