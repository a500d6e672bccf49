using Tessary.UI.Base;
using Vantrel;
using Vantrel.UI;

namespace Tessary.UI.Common;

/// <summary>Tells what the player got.</summary>
public class UICmnGet : UICommonWindow
{
    [Authored] Label Explain;
    [Authored] UIProxyButton OkButton;

    Action? okCallback;

    public void EnterModal(string titleMsg, string explain, Action? okCallback)
    {
        this.okCallback = okCallback;
        Explain.Text = explain;
        OkButton.SetClickCallback(OnCloseCallback);
        if (Get<UIMsgTextBinder>() is { } binder) binder.Reset();
        StartModal(titleMsg, LayerTypes.High, true);
    }

    protected override void OnHide()
    {
        var callback = okCallback;
        okCallback = null;
        callback?.Invoke();
        base.OnHide();
    }
}
