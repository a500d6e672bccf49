namespace Tessary.UI.Option;

/// <summary>The window in which the player changes the settings. Closing it, in either way, saves them.</summary>
public sealed class UIOptionDialog : UICommonWindow
{
    public enum ControllEvent { LockScroll, UnlockScroll }

    [Authored] UIOptionList scrollList;

    readonly UIOptionManager manager = new();
    bool isPopupAnimating;
    float decelerationRateCache;

    UIScrollRectEx View => scrollList.ScrollRect;

    public static UIOptionDialog CreateInstance(SceneObject template) => template.Copy().Get<UIOptionDialog>()!;

    public void EnterModal()
    {
        if (initialized) return;
        manager.Init();
        manager.SetCtrlEventCallback(OnControllEvent);
        scrollList.Setup(manager.GetCategorizeSettings());
        StartModal(UiMsgUtil.GetUiMsg(OptionMsg.Title), LayerTypes.High, true);
    }

    public void OnControllEvent(ControllEvent e)
    {
        if (Enum.IsDefined(e)) View.interactable = e == ControllEvent.UnlockScroll;
    }

    public override void Close() => OnCloseCallback();

    protected override void OnCloseCallback()
    {
        manager.Save();
        ExitModal();
    }

    protected override void OnOpenStart() => (decelerationRateCache, isPopupAnimating) = (View.DecelerationRate, true);

    protected override void OnPopupFinish() =>
        (View.DecelerationRate, isPopupAnimating) = (decelerationRateCache, false);

    /// <summary>The growing window would set the list gliding.</summary>
    protected override void OnLateUpdate()
    {
        if (isPopupAnimating) (View.DecelerationRate, View.VerticalPosition) = (0, 1);
    }
}
