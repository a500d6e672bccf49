namespace Tessary.UI.Unit;

/// <summary>A small window of a unit's growth: an explanation, and a button that agrees and closes it.</summary>
public abstract class UICostWindow : UICommonWindow
{
    public delegate void OkCallback();

    [Authored] protected Label Explain;
    [Authored] UIProxyButton OkButton;

    OkCallback? okCallback;

    public virtual void EnterModelCommon(OkCallback? okCallback)
    {
        this.okCallback = okCallback;
        OkButton.SetClickCallback(OkClick);
    }

    public void SetUp()
    {
        Transform.SetParent(CommonUIManager.Instance.GetLayer(LayerTypes.High));
        if (Get<UIMsgTextBinder>() is { } binder) binder.Reset();
    }

    protected void Open(UiMsg title) => StartModal(Wording.Of(title), LayerTypes.High, true);

    void OkClick()
    {
        okCallback?.Invoke();
        OnCloseCallback();
    }
}
