using Tessary.Tutorial;

namespace Tessary.UI.Common;

/// <summary>
/// Base of the full-screen pages. Each page exists once: it is made from its template when it is first asked for, and
/// kept.
/// </summary>
public abstract partial class UISingletonPageBase<T> : UIButtonBase, IUIPage where T : UISingletonPageBase<T>
{
    [Authored("keeps fingers off the page while it comes and goes", Optional = true)] UIRect? LocalBlocker;

    protected readonly MiniStateMachines msm = new();
    protected bool initialized;
    StoreWatch store;

    public static T? Instance { get; private set; }

    /// <summary>None while the page's template isn't loaded.</summary>
    public static T? CreateInstance()
    {
        if (Instance == null) Instance = UIPageManager.Instance.CreatePage<T>();
        return Instance;
    }

    public void Destroy()
    {
        UIPageManager.Instance.RemovePage(this);
        Destroy(Owner);
    }

    /// <summary>Pages call it when they are entered; it acts the first time.</summary>
    protected virtual void Init()
    {
        store.Look();
        if (initialized) return;
        if (TouchEvent is null)
        {
            TouchEvent = new TouchEventDelegator(this);
            TouchEvent.Handler += OnClickItem;
        }
        OnInit();
        initialized = true;
    }

    protected virtual void OnInit() { }

    /// <summary>
    /// The player's data have changed: once a frame at most, and after others covered it. Scroll and selection stay.
    /// </summary>
    protected virtual void OnStoreChanged() { }

    /// <summary>A page that is blank without its data may make some up here.</summary>
    public virtual void ShowAlone()
    {
        Instance = (T)this;
        Init();
        Show(true);
        UIPageManager.Instance.AddPage(this, null);
    }

    /// <summary>One of the widgets that got the page's channel was touched.</summary>
    protected virtual void OnClickItem(object sender, TouchEventDelegator.ClickEvent e) { }

    public virtual bool CanHideByBackButton(PageContext context) => true;

    public virtual void HideByBackButton(PageContext context)
    {
        UIPageManager.Instance.RemovePage(this);
        Show(false);
    }

    public virtual void ResumeByBackButton(PageContext context) => Show(true);

    public virtual void Collapse(PageContext context) => Show(false);

    public virtual void OnTutorialEvent(TutorialEvent evt) { }

    public virtual void OnPageEvent(IUIPageEvent evt) { }

    protected virtual void SetActiveLocalBlocker(bool enable) => LocalBlocker.IfExists?.Owner.Active = enable;

    protected virtual void SetBackBtnEnableTap(bool backEnable) =>
        CommonUIManager.Instance.SetBackEnableTap(backEnable);

    protected override void OnUpdate()
    {
        base.OnUpdate();
        msm.Update();
        if (store.HasChanged()) OnStoreChanged();
        transition?.UpdateLogic(Time.UnscaledDelta);
    }

    protected override void OnDestroyed()
    {
        ClearTransition();
        msm.Dispose();
        moveCanvasReq.Clear();
        if (ReferenceEquals(Instance, this)) Instance = null;
        base.OnDestroyed();
    }
}
