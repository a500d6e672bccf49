namespace Tessary.UI;

/// <summary>Pages open above each other and close from the top; each may refuse to close.</summary>
public sealed partial class UIPageManager
{
    readonly List<PageEntry> pageStack = [];
    readonly PageDisplay display = new();
    PageEntry defaultEntry;
    IUIPage? hiding;

    public int GetPageStackCount() => pageStack.Count;

    /// <param name="backIndex">Places below the top.</param>
    public IUIPage? GetPage(int backIndex) => HasEntry(backIndex) ? pageStack[^(backIndex + 1)].page : null;

    /// <summary>The empty context where there is no page.</summary>
    public PageContext GetCurrentContext(int backIndex) =>
        HasEntry(backIndex) ? pageStack[^(backIndex + 1)].context : default;

    /// <summary>Of the page on top.</summary>
    public void SetCurrentContext(PageContext context, bool apply)
    {
        if (pageStack.Count == 0) return;
        pageStack[^1] = pageStack[^1] with { context = context };
        if (apply) ApplyCurrentContext();
    }

    /// <summary>For a page that has finished opening: the delayed modes take effect now.</summary>
    public void ApplyCurrentContext()
    {
        if (pageStack.Count > 0) ApplyContext(pageStack[^1], true);
    }

    public void ApplyContext(PageEntry entry, bool applyDelay) => display.Apply(entry, applyDelay);

    public DispStatus GetDispStatus() => display.GetStatus();

    /// <summary>Puts a page that opens on top. Without a context it gets the back button.</summary>
    public void AddPage(IUIPage page, PageContext? context)
    {
        if (context is not { keepPreviousPage: true })
        {
            var below = pageStack.Count > 0 ? pageStack[^1] : defaultEntry;
            below.page?.Collapse(below.context);
        }
        var added = context ?? new PageContext { showBackButton = PageContext.ShowMode.Show };
        pageStack.Add(new PageEntry(page, added, GetDispStatus(), activePage));
        CommonUIManager.Instance.SetBackEnableTap(true);
        // A page is made once, so one that opens again may lie behind younger ones.
        if (page is Component { Exists: true } opened) opened.Transform.SetAsLastSibling();
        ApplyContext(pageStack[^1], false);
    }

    /// <summary>
    /// For a page that closes itself. The pages above it are closed first; one that refuses keeps the rest.
    /// </summary>
    public void RemovePage(IUIPage page)
    {
        // Its entry is gone already; an older one of the same page stays.
        if (ReferenceEquals(page, hiding)) return;
        var index = pageStack.FindLastIndex(entry => ReferenceEquals(entry.page, page));
        if (index < 0) return;
        while (pageStack.Count > index + 1)
            if (!CloseTop(isStackClear: false)) return;
        // A page that closed above may have taken this one with it.
        if (index >= pageStack.Count || !ReferenceEquals(pageStack[index].page, page)) return;
        var below = pageStack[index].below;
        pageStack.RemoveAt(index);
        ResumeTop(below);
    }

    /// <summary>The back button.</summary>
    public void Backward()
    {
        if (pageStack.Count == 0)
        {
            if (defaultEntry.context.showBackButton == PageContext.ShowMode.Show
                && defaultEntry.page is { } scene && scene.CanHideByBackButton(defaultEntry.context))
                scene.HideByBackButton(defaultEntry.context);
            return;
        }
        var top = pageStack[^1];
        if (top.page is { } page && !page.CanHideByBackButton(top.context)) return;
        pageStack.RemoveAt(pageStack.Count - 1);
        HidePage(top.page, top.context);
        ResumeTop(top.below);
    }

    /// <summary>False when a page refused to close.</summary>
    /// <param name="autoShrink">
    /// Asks and closes each page; otherwise they are just forgotten, as they go with their scene.
    /// </param>
    public bool ClearPageStack(bool autoShrink, bool autoRestoreDefault)
    {
        if (autoShrink)
        {
            while (pageStack.Count > 0)
                if (!CloseTop(isStackClear: true)) return false;
            if (autoRestoreDefault) RestoreDefault();
        }
        pageStack.Clear();
        activePage = Page.Home;
        return true;
    }

    public void RestoreDefault()
    {
        CommonUIManager.Instance.SetBackEnableTap(true);
        if (defaultEntry.page is { } page)
        {
            var isHome = UIHost.Current.CurrentSceneType == SceneTypes.Home;
            if (!isHome || activePage != Page.Home) page.ResumeByBackButton(defaultEntry.context);
            if (isHome && activePage != Page.Home) CommonUIManager.Instance.ApplyFooterButton(FooterButton.Home, false);
        }
        ApplyContext(defaultEntry, true);
        activePage = Page.Home;
    }

    public void ResumePage(PageEntry entry)
    {
        CommonUIManager.Instance.SetBackEnableTap(true);
        entry.page?.ResumeByBackButton(entry.context);
        ApplyContext(entry, false);
    }

    /// <param name="forShrink">Has no effect.</param>
    public void HidePage(IUIPage? page, PageContext context)
    {
        var outer = hiding;
        hiding = page;
        page?.HideByBackButton(context);
        hiding = outer;
    }

    /// <summary>False, and the page is resumed, when it refuses.</summary>
    bool CloseTop(bool isStackClear)
    {
        var top = pageStack[^1];
        top.context.IsStackClear |= isStackClear;
        if (top.page is { } page && !page.CanHideByBackButton(top.context))
        {
            ResumePage(top);
            return false;
        }
        pageStack.RemoveAt(pageStack.Count - 1);
        HidePage(top.page, top.context);
        return true;
    }

    void ResumeTop(Page kind)
    {
        if (pageStack.Count == 0)
        {
            RestoreDefault();
            return;
        }
        activePage = kind;
        ResumePage(pageStack[^1]);
    }

    bool HasEntry(int backIndex) => backIndex >= 0 && backIndex < pageStack.Count;
}
