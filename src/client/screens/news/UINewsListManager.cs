/*
 * Puts together the news view of tabs, banners and list for its two owners. Setup stores the
 * callback and the location, fits frames and tabs to them, and fills the view at once or, with
 * isUpdate, after a server call. Owners must keep calling UpdateLogic, which steps that wait as
 * well as the banner strip. A click on a tab rebuilds just the list. On the page, closing an
 * article marks it as read, and ExecuteNoticeReadUpdate sends such changes later.
 */
using Tessary.UI.Shop;

namespace Tessary.UI;

/// <summary>The news with their tabs and banners, for the title's window and for the page at home.</summary>
public sealed class UINewsListManager : Component
{
    const float BannerAreaSpace = 200, ScrollFrameExtendedRange = -400, TabPositionStartValue = -258;
    const float DialogScale = 0.95f, PageTabsY = -10, DialogTabsY = -12;

    [Authored] UINewsBannerScroll bannerScroll;
    [Authored("its upper edge makes room for the banners")] UIRect scrollUiArea;
    [Authored("on the page they run on below the screen")] UIRect[] extendRects = [];
    [Authored("lies in such a frame, and stays where it is")] UIRect scrollRect;
    [Authored] UIRect tabRootOn, tabRootOff;
    [Authored] UINewsList newsList;
    [Authored] SceneObject tabTemplate;

    readonly MiniStateMachines msm = new();

    UINewsTab[] tabs = [];
    Action? nextCallback;
    NewsReader reader;
    NewsLocation newsLocation;
    int newsTabType;
    /// <summary>
    /// What ExtendFrames has already applied, so that a repeated Setup doesn't move the frames
    /// again.
    /// </summary>
    float extension;
    bool isUpdateNormalizedPosition;

    bool IsPage => newsLocation == NewsLocation.HomeNewsPage;

    public static UINewsListManager CreateInstance(SceneObject template, Transform parent) =>
        template.Copy(parent).Get<UINewsListManager>()!;

    /// <summary>
    /// The texts of the types must follow one another in the enum, in the order of NewsType.
    /// </summary>
    public static string GetNewsTypeText(int type) => Text(UiBuiltInMsg.MSG_BUILTIN_NEWS_12000001 + type);

    internal static string Text(UiBuiltInMsg id) => AppManager.Instance.UiBuiltInMsgManager.GetUiMsg(id) ?? "";

    /// <summary>Of tabs and banners: the title's window is narrower than the page.</summary>
    internal static float ScaleAt(NewsLocation location) => location == NewsLocation.TitleDialog ? DialogScale : 1;

    /// <param name="callback">When the list stands.</param>
    /// <param name="isUpdate">Asks the server first.</param>
    public void Setup(Action? callback, NewsLocation newsLocation, bool isUpdate, Transform? dialogRoot = null,
        Camera? uiCamera = null, UIRect? canvasRect = null)
    {
        // These fields are set before anything else because without isUpdate the whole view is
        // filled, and the callback run, inside this call.
        nextCallback = callback;
        this.newsLocation = newsLocation;
        reader = new(uiCamera, canvasRect, dialogRoot);
        ExtendFrames(IsPage ? ScrollFrameExtendedRange : 0);
        SetupTabs();
        if (isUpdate) msm.Run(nameof(NoticeUpdate), Refresh());
        else UpdateNewsUI();
    }

    public void UpdateLogic()
    {
        msm.Update();
        if (isUpdateNormalizedPosition) newsList.UpdateNormalizedPosition();
        // SetBanner switches the strip off when there are no banners, and it then has nothing to
        // step.
        if (!bannerScroll.IsActiveAndEnabled) return;
        if (isUpdateNormalizedPosition) bannerScroll.UpdateNormalizedPosition();
        bannerScroll.UpdateLogic();
    }

    public void SetButtonEnabled(bool isEnabled)
    {
        newsList.SetButtonEnabled(isEnabled);
        bannerScroll.SetButtonEnabled(isEnabled);
    }

    public void Show(bool show) => newsList.Show(show);

    /// <summary>Holds list and banners at their beginnings.</summary>
    public void SetIsUpdateNormalizedPosition(bool isHeld) => isUpdateNormalizedPosition = isHeld;

    /// <summary>Tells the server what was read, and goes on however that ends.</summary>
    public void ExecuteNoticeReadUpdate(Action callback)
    {
        // Without a call to wait for, the callback runs at once. Otherwise it is passed for both
        // outcomes, so leaving doesn't hang on the server.
        if (ServerCall.SendChanges() is { } call) call.Then(this, callback, callback);
        else callback();
    }

    public void Release()
    {
        newsList.Release();
        bannerScroll.Release();
        Show(false);
    }

    protected override void OnDestroyed()
    {
        bannerScroll.DestroyLogic();
        msm.Dispose();
    }

    void ExtendFrames(float range)
    {
        // Going from 0 to -400 gives a change of -400: the frames' lower edges drop by 400, and
        // the scroll rect's rises by 400 within its frame, which leaves it in place. A second call
        // with -400 changes nothing.
        var change = new Vector2(0, range - extension);
        extension = range;
        foreach (var frame in extendRects) frame.OffsetMin += change;
        scrollRect.OffsetMin -= change;
    }

    void SetupTabs()
    {
        // Tabs are made on the first Setup and kept, but each Setup goes back to the Event tab.
        if (tabs.Length == 0) tabs = [.. Enumerable.Range(0, (int)NewsType.Max).Select(CreateTab)];
        SetTabIsOnIndex((int)NewsType.Event);
        foreach (var root in (UIRect[])[tabRootOn, tabRootOff])
        {
            root.LocalScale = new Vector3(ScaleAt(newsLocation));
            root.AnchoredPosition = new(0, IsPage ? PageTabsY : DialogTabsY);
        }
    }

    UINewsTab CreateTab(int type)
    {
        var tab = UINewsTab.CreateInstance(tabTemplate, tabRootOff);
        // Tabs stand in a row from the start value: at a width of 130 they lie at -258, -128, 2
        // and 132.
        tab.Owner.Rect.AnchoredPosition = new(tab.Owner.Rect.Width * type + TabPositionStartValue, 0);
        tab.Init(type, GetNewsTypeText(type), tabRootOn, tabRootOff);
        tab.SetClickCallback(OnClickTab, type);
        return tab;
    }

    void SetTabIsOnIndex(int type)
    {
        newsTabType = type;
        foreach (var tab in tabs)
        {
            tab.SetIsOn(tab.Type == type);
            // Reads isOn, so it has to follow SetIsOn. The chosen tab is then made unselectable,
            // so a click can't reload the list it already shows.
            tab.SetParentRoot(tab.isOn);
            tab.SetSelectable0(!tab.isOn);
        }
    }

    void OnClickTab(int type, bool value)
    {
        // A tab that goes off needs no work, since the one that goes on loads the list.
        if (!value) return;
        newsList.Setup(type, newsLocation, OnClickCallback);
        SetTabIsOnIndex(type);
    }

    IEnumerator Refresh()
    {
        // Before the sign-on no job has anything to send.
        yield return IsPage ? ServerCall.Send(new NoticeUpdate()) : ServerCall.SendAlone(new NoticeUpdateTitle());
        UpdateNewsUI();
    }

    void UpdateNewsUI()
    {
        // Comes before SetBanner, which then sets up what is left.
        NewsDataHolder.DropOldBanners();
        UpdateTabMarks();
        SetBanner();
        Show(true);
        newsList.Setup(newsTabType, newsLocation, OnClickCallback);
        // Comes last because owners start their opening or fade here and expect a finished list.
        nextCallback?.Invoke();
    }

    void SetBanner()
    {
        var isAny = bannerScroll.Setup(false, reader.Camera, reader.Canvas, reader.DialogRoot, newsLocation);
        bannerScroll.Owner.Active = isAny;
        // With banners the list's upper edge drops by 200 to make room, and without them it goes
        // back to the top.
        scrollUiArea.OffsetMax = new(0, isAny ? -BannerAreaSpace : 0);
    }

    void UpdateTabMarks()
    {
        foreach (var tab in tabs) tab.SetNewIcon(NewsDataHolder.GetNewCount(tab.Type) > 0);
    }

    void OnClickCallback(UINewsListItem item)
    {
        // Links leave through the web address and skip the reader, so they aren't marked as read.
        if (item.NewsData.Type == (int)NewsType.Official) WebAddress.Open(item.NewsData.Url);
        else reader.Open(item.NewsData, () => CheckNoticeReadUpdate(item));
    }

    void CheckNoticeReadUpdate(UINewsListItem selectedItem)
    {
        // Runs when the article closes, by which time the row may have gone. The order matters: on
        // the title the first test ends it before MarkRead can change anything.
        if (!IsPage || selectedItem == null || !NewsDataHolder.MarkRead(selectedItem.NewsData)) return;
        selectedItem.UpdateNew();
        UpdateTabMarks();
    }
}
