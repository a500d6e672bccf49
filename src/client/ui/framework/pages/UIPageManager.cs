namespace Tessary.UI;

/// <summary>
/// The menu screens of the running scene. They lie on one stack above a default page, as a rule the scene itself; the
/// one on top says how the common interface looks.
/// </summary>
public sealed partial class UIPageManager : Component
{
    static UIPageManager? instance;

    readonly MiniStateMachines msm = new();
    IUIPage? top;

    /// <summary>Made on first use; it stays through scene changes.</summary>
    public static UIPageManager Instance
    {
        get
        {
            if (instance != null) return instance;
            var owner = new SceneObject(nameof(UIPageManager));
            Scenes.KeepAlive(owner);
            return instance = owner.Add<UIPageManager>();
        }
    }

    public static bool IsValid => instance != null;

    /// <summary>Where pages are made; each scene sets it at its start.</summary>
    public Transform? PageLayer { get; set; }
    public Vantrel.UI.Canvas? PageCanvas { get; set; }

    /// <summary>Lists ignore input while the home menu lies over them.</summary>
    public bool IsOpenHomeMenu { get; set; }

    public static void Destroy()
    {
        if (instance != null) Destroy(instance.Owner);
        instance = null;
    }

    /// <summary>For a scene that starts.</summary>
    /// <param name="apply">Shows the common interface as the context says.</param>
    public void Setup(IUIPage? defaultPage, PageContext? defaultContext, bool apply)
    {
        BindTitleBar();
        IsOpenHomeMenu = false;
        defaultEntry = new PageEntry(defaultPage, defaultContext ?? default, display.GetStatus());
        if (apply) ApplyContext(defaultEntry, false);
    }

    /// <summary>Takes the back button, whoever had it before.</summary>
    public void BindTitleBar() => ChangeBackBtnCallback(null);

    /// <summary>To the scene first, then to the open pages from the bottom up.</summary>
    public void BroadcastPageEvent(IUIPageEvent evt)
    {
        UIHost.Current.CurrentScenePage?.OnPageEvent(evt);
        for (var i = 0; i < pageStack.Count; i++) pageStack[i].page?.OnPageEvent(evt);
    }

    /// <summary>Whether the scene or any open page is just opening or closing.</summary>
    public bool IsSomePageTransitionBusy()
    {
        if (UIHost.Current.CurrentScenePage is { } scene && scene.IsTransitionBusy()) return true;
        for (var i = 0; i < pageStack.Count; i++)
            if (IsAtWork(pageStack[i].page) && pageStack[i].page!.IsTransitionBusy()) return true;
        return false;
    }

    protected override void OnCreated() => BindTitleBar();

    protected override void OnUpdate()
    {
        msm.Update();
        if (doubleInputCheckCount > 0) doubleInputCheckCount--;
        // What was changed on a page is kept once the player has left it.
        if (ReferenceEquals(top, GetPage(0))) return;
        top = GetPage(0);
        ConnectManager.SendChanges();
    }

    protected override void OnDestroyed() => msm.Dispose();

    /// <summary>Pages are hidden and go with their scene, whatever they were doing.</summary>
    static bool IsAtWork(IUIPage? page) =>
        page is not Component target || (target != null && target.IsActiveAndEnabled);
}
