namespace Tessary.UI.Common;

/// <summary>
/// Base of all modal windows. A window is a fresh copy of a template: it pops up on a common layer, has the back key
/// while it is open, and destroys itself when it has closed, or at the latest with the scene that it was opened
/// in. Touches do nothing while it comes and goes.
/// </summary>
public class UICommonWindow : Component
{
    const float MaskStretch = 1.2f;

    [Authored(Optional = true)]
    protected UIProxyButton? closeButton;

    [Authored]
    protected UIPopupAnimation popupFrame;

    [Authored(Optional = true)]
    protected Label? title;

    [Authored("catches touches inside the window while it comes and goes", Optional = true)]
    protected UIRect? LocalBlocker;

    [Authored("is stretched to long screens", Optional = true)]
    protected UIRect? mask;

    /// <summary>From the start to the end of the closing.</summary>
    protected bool initialized;

    /// <summary>Cleared after the start by windows that are opened again.</summary>
    protected bool shouldBeDestroy;

    /// <summary>Nothing closes the window while it is set.</summary>
    protected bool noCloseDialog;

    bool maskScaled, isBlockingTouch;
    StoreWatch store;

    /// <summary>Set before the start by whoever lives longer than a scene and waits for the answer.</summary>
    public bool OutlastsScene { get; set; }

    /// <summary>Ignored while the window is open or still closing.</summary>
    /// <param name="dispLayer">Custom leaves it below its parent.</param>
    public virtual void StartModal(string? titleMsg, LayerTypes dispLayer, bool enableCloseBt)
    {
        if (initialized) return;
        initialized = shouldBeDestroy = true;
        if (dispLayer != LayerTypes.Custom) Transform.SetParent(CommonUIManager.Instance.GetLayer(dispLayer));
        if (!OutlastsScene && UIHost.Current.CurrentScene is { Exists: true } scene) WindowOwner.Keep(scene, this);
        if (title != null && !string.IsNullOrEmpty(titleMsg)) title.Text = titleMsg;
        if (closeButton != null)
        {
            closeButton.SetClickCallback(OnCloseCallback);
            closeButton.Owner.Active = enableCloseBt;
        }
        if (mask != null && !maskScaled)
        {
            mask.LocalScale *= new Vector3(1, MaskStretch, 1);
            maskScaled = true;
        }
        Show(true);
    }

    public virtual void ExitModal()
    {
        // Whoever holds a window may outlast it.
        if (!noCloseDialog && this != null) Show(false);
    }

    public virtual void Show(bool show)
    {
        if (show) DoOpen();
        else DoClose();
    }

    public virtual void SetActiveLocalBlocker(bool enable) => LocalBlocker.IfExists?.Owner.Active = enable;

    public virtual void SetTouchEnable(bool enable)
    {
        isBlockingTouch = !enable;
        CommonUIManager.Instance.SetTouchEnable(enable, TouchFlags.Dialog);
    }

    /// <summary>Out of sight and away from the back key, without animation.</summary>
    public void Suspend()
    {
        CommonUIManager.Instance.WindowManager.Unregister(this);
        Owner.Active = false;
    }

    public void Resume()
    {
        CommonUIManager.Instance.WindowManager.Register(this);
        Owner.Active = true;
    }

    internal void FollowStore()
    {
        if (IsActiveAndEnabled && store.HasChanged()) OnStoreChanged();
    }

    /// <summary>The player's data have changed: once a frame at most.</summary>
    protected virtual void OnStoreChanged() { }

    protected virtual void OnOpenStart() { }

    /// <summary>Every frame while it pops up.</summary>
    protected virtual void OnOpening(float deltaTime) { }

    /// <summary>It can be touched now.</summary>
    protected virtual void OnOpenFinish() { }

    /// <summary>It has its full size; its backdrop may still be fading in.</summary>
    protected virtual void OnPopupFinish() { }

    protected virtual void OnCloseStart() { }

    /// <summary>The close button.</summary>
    protected virtual void OnCloseCallback() => ExitModal();

    public virtual void Close() => ExitModal();

    protected virtual void OnHide()
    {
        initialized = false;
        if (shouldBeDestroy) Destroy(Owner);
    }

    public virtual void OnBackKey() => Close();

    /// <summary>Nobody waits for a window that was switched off or went with its scene.</summary>
    protected override void OnDisabled()
    {
        if (!CommonUIManager.IsValid) return;
        if (isBlockingTouch) SetTouchEnable(true);
        // The page around it was hidden: unseen, it would keep the back key.
        if (this != null && initialized && Owner.Active && Owner.GetAbove<IUIPage>() is not null) Show(false);
    }

    protected override void OnDestroyed()
    {
        if (CommonUIManager.IsValid) CommonUIManager.Instance.WindowManager.Unregister(this);
    }

    void DoOpen()
    {
        store.Look();
        CommonUIManager.Instance.WindowManager.Register(this);
        SetTouchEnable(false);
        SetActiveLocalBlocker(true);
        Owner.Active = true;
        // Out of sight it opens later, and nobody waits for that.
        if (!Owner.ActiveInHierarchy) SetTouchEnable(true);
        OnOpenStart();
        popupFrame.Show(() =>
        {
            SetTouchEnable(true);
            SetActiveLocalBlocker(false);
            OnOpenFinish();
        }, OnPopupFinish, OnOpening);
    }

    void DoClose()
    {
        CommonUIManager.Instance.WindowManager.Unregister(this);
        OnCloseStart();
        if (!Owner.ActiveInHierarchy)
        {
            OnHide();
            return;
        }
        SetTouchEnable(false);
        SetActiveLocalBlocker(true);
        popupFrame.Hide(() =>
        {
            OnHide();
            SetTouchEnable(true);
            SetActiveLocalBlocker(false);
        });
    }
}
