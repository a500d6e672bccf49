/*
 * Opens a dialog from a template and tells the caller when it closes. CreateInstance comes first,
 * then EnterModal, which keeps the callback before the window starts; it is called after the base
 * class has handled the closing.
 */
namespace Tessary.UI.Sample;

/// <summary>The least that a dialog needs.</summary>
public class UISampleDialog : UICommonWindow
{
    Action? closeCallback;

    public static UISampleDialog CreateInstance(SceneObject template) => template.Copy().Get<UISampleDialog>()!;

    public void EnterModal(LayerTypes dispLayer, Action? closeCallback)
    {
        this.closeCallback = closeCallback;
        if (Get<UIMsgTextBinder>() is { } binder) binder.Reset();
        StartModal("", dispLayer, true);
    }

    protected override void OnCloseCallback()
    {
        base.OnCloseCallback();
        closeCallback?.Invoke();
    }
}
