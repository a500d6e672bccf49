namespace Tessary.UI;

/// <summary>The ways that lead from the footer, the header and the home's banners to the pages.</summary>
public sealed partial class UIPageManager
{
    /// <summary>Frames after a page change in which a second tap doesn't count.</summary>
    const int DoubleInputCheckCountLimit = 5;

    int doubleInputCheckCount;

    /// <summary>Footer button that was current before the last change; −1 for none.</summary>
    int prevFooterId = -1;

    /// <summary>A banner's wish, for the list that it leads to.</summary>
    int jumpPageParam;

    /// <summary>Set by the application.</summary>
    public static PageDoors Doors { get; set; }

    public Page activePage { get; private set; }

    static bool IsHome => UIHost.Current.CurrentSceneType == SceneTypes.Home;

    public void SetActivePage(Page page) => activePage = page;

    public bool IsDoubleInputCheck() => doubleInputCheckCount > 0;

    /// <summary>For taps: edits of the page that is left go to the server first.</summary>
    public void RequestShowPage(Page page)
    {
        if (IsDoubleInputCheck() || page == activePage) return;
        if (IsHome && activePage == Page.Deck && DeckEditSendApi(GoOn)) return;
        if (IsHome && activePage == Page.Friend && FriendSendApi(GoOn)) return;
        GoOn(true);

        void GoOn(bool isSent)
        {
            if (isSent) ShowPage(page, true);
        }
    }

    /// <param name="clearPageStask">In the home scene, closes the open pages first.</param>
    public void ShowPage(Page page, bool clearPageStask)
    {
        if (IsDoubleInputCheck() || page == activePage) return;
        var clears = IsHome && activePage != Page.Home && clearPageStask;
        // A refused change leaves everything as it was, so that the button can be tried again.
        if (clears && !ClearPageStack(true, page == Page.Home)) return;
        if (!ShowPageInternal(page, true, null))
        {
            if (!clears) return;
            activePage = page;
            RestoreDefault();
            return;
        }
        if (IsHome) ApplyFooter(page);
        activePage = page;
    }

    /// <summary>True when a page opened or closed.</summary>
    public bool ShowPageInternal(Page page, bool show, Action? callback)
    {
        if (IsDoubleInputCheck()) return false;
        doubleInputCheckCount = DoubleInputCheckCountLimit;
        return show ? Open(page, callback) : Close(page);
    }

    bool Open(Page page, Action? callback)
    {
        switch (page)
        {
            case Page.Home:
                return ClearPageStack(true, true);
            case Page.Diamond:
                return Doors.Open(page, new(callback) { IsOverHome = isHomeScene && activePage == Page.Home });
            case Page.EventDungeon:
                msm.Run(nameof(CycleEvent), CycleEvent());
                return true;
            default:
                return Doors.Open(page);
        }
    }

    bool Close(Page page)
    {
        if (page == Page.Home) defaultEntry.page?.Show(false);
        else Doors.Close(page);
        return true;
    }

    public void ApplyFooter(Page page)
    {
        if (PageToFooter(page) is { } button) ApplyFooter(button);
    }

    /// <summary>The first pages stand in the order of the footer.</summary>
    static FooterButton? PageToFooter(Page page) => page <= Page.Menu ? FooterButton.Home + (int)page : null;

    public void ApplyFooter(FooterButton footerButton) =>
        prevFooterId = CommonUIManager.Instance.ApplyFooterButton(footerButton, false);

    /// <summary>True when an open page sent its decks.</summary>
    public bool DeckEditSendApi(Action<bool>? callback) =>
        FindPage<IDeckEditor>() is { } page && page.RequestApplyDeckUpdated(callback);

    /// <summary>True when an open page sent the gift for friends.</summary>
    public bool FriendSendApi(Action<bool>? callback) =>
        FindPage<IGiftEditor>() is { } page && page.IsSendApi(callback);

    public void ShowDeckPage(bool isLongPress) => ShowFromFooter(Page.Deck);

    public void ShowUnitListPage(bool isLongPress) => ShowFromFooter(Page.Unit);

    public void ShowArkListPage(bool isLongPress) => ShowFromFooter(Page.Ark);

    public void ShowGachaListPage(bool isLongPress) => ShowFromFooter(Page.Gacha);

    public void ShowEventDungeon() => ShowFromFooter(Page.EventDungeon);

    void ShowFromFooter(Page page)
    {
        if (!IsSomePageTransitionBusy()) RequestShowPage(page);
    }

    public void ShowHomeMenu(bool isLongPress)
    {
        if (IsSomePageTransitionBusy() || IsDoubleInputCheck()) return;
        ApplyFooter(FooterButton.Menu);
        DeckEditSendApi(null);
        FriendSendApi(null);
        if (!Doors.Open(Page.Menu, new(RestoreFooter))) RestoreFooter();
    }

    void RestoreFooter()
    {
        if (prevFooterId >= 0) ApplyFooter((FooterButton)prevFooterId);
    }

    /// <summary>The crystal shop.</summary>
    public void ShowDiamond(Action? callback)
    {
        if (!isHomeScene) activePage = Page.Home;
        if (!Doors.IsShown(Page.Diamond) && ShowPageInternal(Page.Diamond, true, callback)) activePage = Page.Diamond;
    }

    /// <summary>Where the news lead.</summary>
    /// <param name="param">A quest for the event dungeons, a unit dress for stories.</param>
    public void PageJumpFromHome(Page page, int param, Action? finishCallback)
    {
        jumpPageParam = param;
        if (page == Page.EventDungeon)
        {
            if (FunctionManager.IsAchieved(FuncitonList.FunctionEvent)) ShowPage(page, true);
            else FunctionManager.OpenConditionDialog(FuncitonList.FunctionEvent);
            return;
        }
        if (page is not (Page.Shop or Page.UnitStoryUnitList or Page.UnitStoryQuestList)) return;
        if (Doors.Open(page, new(finishCallback) { Param = param, IsJump = true })) activePage = page;
    }

    T? FindPage<T>() where T : class
    {
        foreach (var entry in pageStack)
            if (entry.page is T match) return match;
        return null;
    }
}

/// <summary>A page that may hold decks which the server doesn't know yet.</summary>
public interface IDeckEditor
{
    /// <summary>True when a request was sent; the callback is told how it went.</summary>
    bool RequestApplyDeckUpdated(Action<bool>? requestEndCallback);
}

/// <summary>A page that may hold a gift for friends which the server doesn't know yet.</summary>
public interface IGiftEditor
{
    /// <summary>True when a request was sent; the callback is told how it went.</summary>
    bool IsSendApi(Action<bool>? callback);
}
