/*
 * Shows the banners for one news location as a strip of pages and opens the article of a clicked
 * one. Setup fetches the banners, gives each a reusable item, lays the pages side by side and
 * hands them to the scroll. It also makes the reader that clicks go through, so it has to come
 * first. After that the owner steps the strip with UpdateLogic. Release lets the images go but
 * keeps the items for the next Setup, while DestroyLogic ends the strip.
 */
namespace Tessary.UI;

/// <summary>The banners of the news, as pages that go round. Its owner steps it.</summary>
public sealed class UINewsBannerScroll : Component
{
    [Authored("as wide as a page")] UIRect root;
    [Authored] UIPagedInfiniteScroll scrollUI;
    [Authored(Optional = true)] UIPageIndex? pageIndex;
    [Authored] SceneObject BannerItemTemplate;

    readonly List<UINewsListBannerItem> bannerItemList = [];
    NewsReader reader;

    /// <summary>False without any banner. The three places are for a scene without the common interface.</summary>
    public bool Setup(bool isPageIndex, Camera? uiCamera, UIRect? canvasRect, Transform? dialogRoot,
        NewsLocation location)
    {
        reader = new(uiCamera, canvasRect, dialogRoot);
        var banners = NewsDataHolder.GetBannerData(location);
        // The items and the scroll are left as they were, so the caller has to hide the strip when
        // this returns false.
        if (banners.Length == 0) return false;
        var content = scrollUI.Content!;
        var size = new Vector2(root.Width, content.Height);
        var pages = new UIRect[1, banners.Length];
        // Items outlive a Setup and are reused by index. After a run with five banners, one with
        // three shows items 0 to 2 again, and this keeps 3 and 4 out of sight.
        foreach (var item in bannerItemList) item.Show(false);
        for (var i = 0; i < banners.Length; i++)
        {
            if (i == bannerItemList.Count)
                bannerItemList.Add(UINewsListBannerItem.CreateInstance(BannerItemTemplate, content));
            var item = bannerItemList[i];
            item.Show(true);
            item.Setup(new(banners[i]), OnClickCallback);
            var page = pages[0, i] = item.GetRect();
            page.SizeDelta = size;
            // Pages touch without a gap: at a width of 600 the third one starts at 1200, and three
            // of them make the content 1800 wide.
            page.AnchoredPosition = new(size.X * i, 0);
        }
        content.SetSize(0, size.X * banners.Length);
        scrollUI.IndextInit();
        scrollUI.SetPageNum(banners.Length, 1, pages);
        scrollUI.ToStartIndex(0, 0);
        SetupDots(isPageIndex, banners.Length);
        // A single banner has no other page to go to.
        scrollUI.SetEnabled(banners.Length > 1);
        return true;
    }

    public void UpdateLogic() => scrollUI.UpdateLogic();

    public void UpdateNormalizedPosition() => scrollUI.UpdateNormalizedPosition();

    public void SetButtonEnabled(bool isEnabled)
    {
        foreach (var item in bannerItemList) item.SetButtonEnabled(isEnabled);
    }

    public void Release()
    {
        foreach (var item in bannerItemList) item.Release();
    }

    /// <summary>When its owner goes.</summary>
    public void DestroyLogic()
    {
        bannerItemList.Clear();
        scrollUI.Destroy();
    }

    /// <summary>Only the list counts what was read.</summary>
    public void OnClickCallback(UINewsListBannerItem item) => reader.Open(item.NewsData, null);

    void SetupDots(bool isShown, int count)
    {
        // Covers a scene without dots as well as dots whose object has gone.
        if (pageIndex is not { Exists: true } dots) return;
        dots.Owner.Active = isShown;
        if (!isShown) return;
        dots.Init();
        dots.Setup(count);
        scrollUI.SetPageChangeCallback(() => dots.ActivateIndex(scrollUI.GetHIndex()));
    }
}

/// <summary>A page of the strip.</summary>
public sealed class UINewsListBannerItem : UIItemRenderer
{
    public delegate void ClickedCallback(UINewsListBannerItem item);

    public sealed record Parameter(UINewsData NewsData);

    [Authored] UIResourceImage banner;
    [Authored] UIProxyButton bgPaneButton;

    public UINewsData NewsData => ((Parameter)UserData!).NewsData;

    public static UINewsListBannerItem CreateInstance(SceneObject template, Transform parent) =>
        template.Copy(parent).Get<UINewsListBannerItem>()!;

    public void Setup(Parameter inData, ClickedCallback clickedCallback)
    {
        // Has to come before the banner is set up, because NewsData reads the article out of
        // UserData.
        UserData = inData;
        SetButtonEnabled(true);
        bgPaneButton.SetClickCallback(() => clickedCallback(this));
        banner.Setup(NewsData.Banner, ResourceUtil.CacheType.Notice, true, null, null);
    }

    public UIRect GetRect() => Owner.Rect;

    public void SetButtonEnabled(bool isEnabled) => bgPaneButton.Enabled = isEnabled;

    public void Release() => banner.Release();
}

/// <summary>Where articles open: on the common interface, unless the scene names places of its own.</summary>
readonly record struct NewsReader(Camera? Camera, UIRect? Canvas, Transform? DialogRoot)
{
    public void Open(UINewsData news, Action? closed)
    {
        var title = UINewsListManager.GetNewsTypeText(news.Type);
        var isWhole = news.Mst.PathFull > 0;
        var dialog = CommonUIManager.Instance.GetWebViewDialog();
        dialog.SetCloseHideCallback(closed);
        // The scene's own places count as a set: if one of the three is missing, the dialog opens
        // without them and keeps its parent.
        if (Camera == null || Canvas == null || DialogRoot == null)
        {
            dialog.EnterModal(title, news.Url, true, news.Type, isWhole);
            return;
        }
        dialog.Transform.SetParent(DialogRoot, keepWorld: false);
        dialog.EnterModal(Camera, Canvas, LayerTypes.Custom, title, news.Url, true, news.Type, isWhole);
    }
}
