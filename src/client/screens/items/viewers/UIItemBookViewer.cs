/*
 * Turns an item's master data into page objects and lets a UIItemBookReader show them. Setup reads
 * the layout settings from EXT_INFO and starts SetupComic or SetupNovel; both wait for
 * LoadPictures, build their pages and pass them to the reader through Read. OnUpdate drives the
 * reader and counts the time until title and slider slide away, which MoveUI does in both
 * directions. Finish saves the bookmark, ends the reader and only then disposes the loads. The
 * bookmarks are stored as two parallel lists in the menu settings.
 */
using Ovrane.Localization;
using Tessary.Resources;

namespace Tessary.UI;

/// <summary>Opens a novel, a memo or a comic where the player left it. Title and slider hide while one reads.</summary>
public sealed class UIItemBookViewer : ItemPage<UIItemBookViewer>
{
    /// <summary>The fields of an item's EXT_INFO.</summary>
    enum ExtInfoType { BGView, BGImage, BGLayout, BGColor, Font, PageDirection }

    /// <summary>The page at which an item was left.</summary>
    readonly record struct Bookmark(int Id, int Page);

    const float Duration = 0.3f, HideUITime = 3, BarMoveAmount = 220;
    const string BGImageResourceType = "article";
    /// <summary>
    /// The same number means something else in each field: 1 is FitInside for BGView, Mirrored for
    /// BGLayout, White for BGColor and Leftwards for PageDirection.
    /// </summary>
    const int FitInside = 1, FitToScreen = 3, Mirrored = 1, White = 1, Black = 2, Leftwards = 1;

    [Authored] UIItemBookReader bookReader;
    [Authored] Image comicPageTemplate;
    [Authored] UIItemNovelPageItem novelPageTemplate, memoPageTemplate;
    [Authored] UIRect titleTrans, sliderTrans;
    [Authored] Label titleText;
    [Authored] Image bgImage;
    [Authored] FontAsset[] fontSets = [];

    /// <summary>
    /// Holds the comic's pages in reading order, or the novel's paper as its first entry. The loads
    /// are kept until Finish, since the pages show their sprites.
    /// </summary>
    readonly List<AssetBundleLoadAssetOperation> bundleReqList = [];
    string[] extInfo = [];
    int itemId;
    float hideUITimer, defaultTitlePosY, defaultSliderPosY;
    /// <summary>
    /// isHideUI is the state the bars are in or moving towards; isUIMoving is true until they
    /// arrive.
    /// </summary>
    bool isHideUI, isUIMoving, isReadLeft;

    /// <param name="bookmarkId">The book's place among the bookmarks; -1 without one.</param>
    public static void CheckBookmark(int itemId, out int bookmarkId, out int pageId)
    {
        var marks = ReadBookmarks();
        bookmarkId = marks.FindIndex(mark => mark.Id == itemId);
        // An item without a bookmark opens at page 0, the first.
        pageId = bookmarkId < 0 ? 0 : marks[bookmarkId].Page;
    }

    public void Setup(DetailSystemType sysType, int itemId, int itemParamNum, int pageId, Action? finishCallback)
    {
        Open(finishCallback, hasBackButton: true);
        this.itemId = itemId;
        // A missing EXT_INFO becomes one empty field, so that Ext returns null for each of them.
        extInfo = (MasterUtil.GetItemImportantMst(itemId).EXT_INFOValue() ?? "").Split(UtilityConst.Colon);
        bgImage.Enabled = Ext(ExtInfoType.BGColor) is White or Black;
        bgImage.Color = Ext(ExtInfoType.BGColor) == White ? Color.White : Color.Black;
        // Brings back bars that an earlier reading left hidden.
        MoveUI(hide: false, 0);
        var isComic = sysType == DetailSystemType.DetailSystemTypeBookC;
        // English is written across and read to the right, whatever the book's Japanese is.
        var isEnglishText = !isComic && LanguageManager.IsEnglish;
        var isVertical = sysType == DetailSystemType.DetailSystemTypeBookV && !isEnglishText;
        // A missing PageDirection counts as leftwards.
        isReadLeft = !isEnglishText && Ext(ExtInfoType.PageDirection) is null or Leftwards;
        StartRoutine(isComic
            ? SetupComic(itemParamNum, pageId)
            : SetupNovel(itemParamNum, pageId, isVertical ? novelPageTemplate : memoPageTemplate));
    }

    /// <summary>
    /// The first press brings hidden bars back and only a later one closes the page. While the bars
    /// move, the press does nothing.
    /// </summary>
    public override bool CanHideByBackButton(PageContext context)
    {
        if (isUIMoving) return false;
        if (!isHideUI) return true;
        MoveUI(hide: false, Duration);
        return false;
    }

    protected override void OnInit()
    {
        base.OnInit();
        // MoveUI reckons from these resting places, so they have to be read before the bars are
        // first moved.
        defaultTitlePosY = titleTrans.AnchoredPosition.Y;
        defaultSliderPosY = sliderTrans.AnchoredPosition.Y;
    }

    protected override void Finish()
    {
        // A finished book begins anew.
        if (bookReader.PageNum > 0)
            SaveBookmark(bookReader.CurPageId < bookReader.PageNum - 1 ? bookReader.CurPageId : 0);
        // This empties PageNum, so the bookmark has to be saved before it. Of 10 pages, leaving at
        // index 8 saves 8 and leaving at index 9 saves 0; with no pages yet, the old bookmark
        // stays. The pages go before the loads whose sprites they show.
        bookReader.Finish();
        foreach (var load in bundleReqList) load.Dispose();
        bundleReqList.Clear();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        bookReader.UpdateLogic();
        // Time counts only while the bars are shown and the slider is free, so hiding starts once
        // and not in every frame after HideUITime.
        hideUITimer = bookReader.IsOperatingSlider || isHideUI ? 0 : hideUITimer + Time.Delta;
        if (hideUITimer >= HideUITime) MoveUI(hide: true, Duration);
    }

    static List<Bookmark> ReadBookmarks()
    {
        var menu = DataManager.Instance.MenuSetting;
        List<Bookmark> marks = [];
        // Ids 12 and 40 with pages 3 and 0 give the marks (12, 3) and (40, 0). Zip stops at the
        // shorter list, and a pair that doesn't parse is dropped, as happens with the single empty
        // entry of an empty list.
        foreach (var (id, page) in Split(menu.impBookmarkId).Zip(Split(menu.impBookmarkPage)))
            if (int.TryParse(id, CultureInfo.InvariantCulture, out var book)
                && int.TryParse(page, CultureInfo.InvariantCulture, out var place))
                marks.Add(new(book, place));
        return marks;

        static string[] Split(string? list) => (list ?? "").Trim('[', ']').Split(UtilityConst.Connma);
    }

    void SaveBookmark(int page)
    {
        var marks = ReadBookmarks();
        if (marks.FindIndex(mark => mark.Id == itemId) is >= 0 and var index) marks[index] = new(itemId, page);
        else marks.Add(new(itemId, page));
        // The ref makes the assignments reach DataManager's own setting. Both lists are written
        // from the same marks to keep their entries in step, and before SaveConfig stores them.
        ref var menu = ref DataManager.Instance.MenuSetting;
        menu.impBookmarkId = $"[{string.Join(UtilityConst.Connma, marks.Select(static mark => mark.Id))}]";
        menu.impBookmarkPage = $"[{string.Join(UtilityConst.Connma, marks.Select(static mark => mark.Page))}]";
        SaveUtil.SaveConfig();
    }

    /// <summary>
    /// A field that is absent, empty or not a number gives null, and each caller chooses what that
    /// means.
    /// </summary>
    int? Ext(ExtInfoType field) =>
        int.TryParse(extInfo.ElementAtOrDefault((int)field), CultureInfo.InvariantCulture, out var value)
            ? value
            : null;

    IEnumerator LoadPictures(string? archive, string? names)
    {
        // Without names the list stays empty, which gives a novel no paper and a comic no pages.
        if (string.IsNullOrEmpty(archive) || string.IsNullOrEmpty(names)) yield break;
        foreach (var name in names.Split(UtilityConst.Connma))
            bundleReqList.Add(AssetBundleManager.LoadAssetAsync(archive, name, typeof(Sprite)));
        while (bundleReqList.Exists(static load => !load.IsDone)) yield return null;
    }

    IEnumerator SetupComic(int bookId, int pageId)
    {
        var book = MasterUtil.GetBookImgMst(bookId);
        var texts = MasterUtil.GetBookImgMstAccessor();
        titleText.Text = book.NAMEValue(texts) ?? "";
        yield return LoadPictures(MasterUtil.GetAssetBundleFileName(book.AB_ID), book.RESOURCE_INFOValue(texts));
        // The query runs when Read spreads it into a list, so the page objects are created there,
        // after the loads have finished.
        Read(pageId, bundleReqList.Select(load =>
        {
            var page = SceneObject.Copy(comicPageTemplate, bookReader.ContentRoot);
            page.Sprite = load.GetAsset<Sprite>();
            page.PreserveAspect = Ext(ExtInfoType.BGView) is FitInside or FitToScreen;
            if (page.PreserveAspect) page.Owner.Rect.SizeDelta = ComicSize();
            return page.Owner;
        }));
    }

    /// <summary>Fitted to the screen, a page takes the width of a wide one and the height of a tall one.</summary>
    Vector2 ComicSize()
    {
        // One size, worked out from the first picture, serves the whole comic. In a room of 2000 x
        // 1000, a first picture of 1000 x 1400 becomes 2000 x 2800 if the room is wider than
        // DefaultAspect, and otherwise about 714 x 1000.
        var room = bookReader.Owner.Rect.Size;
        if (Ext(ExtInfoType.BGView) != FitToScreen || bundleReqList[0].GetAsset<Sprite>() is not { Exists: true } first)
            return room;
        return first.Size * (room.X / room.Y > UICommonUtil.DefaultAspect
            ? room.X / first.Size.X
            : room.Y / first.Size.Y);
    }

    IEnumerator SetupNovel(int bookId, int pageId, UIItemNovelPageItem template)
    {
        titleText.Text = MasterUtil.GetBookNovelMst(bookId).NAMEValue() ?? "";
        yield return LoadPictures(BGImageResourceType, extInfo.ElementAtOrDefault((int)ExtInfoType.BGImage));
        var paper = bundleReqList is [var load, ..] ? load.GetAsset<Sprite>() : null;
        // Font counts from 1 and falls back to 1 when missing, so 1 picks fontSets[0]. A number
        // outside the array gives null.
        var font = fontSets.ElementAtOrDefault((Ext(ExtInfoType.Font) ?? 1) - 1);
        Read(pageId, MasterUtil.GetBookNovelDetailMstList(bookId).Select(row =>
        {
            var page = SceneObject.Copy(template, bookReader.ContentRoot);
            page.Owner.Active = true;
            page.Init(paper, Ext(ExtInfoType.BGLayout) == Mirrored);
            page.Setup(row.TEXT_BODYValue() ?? "", font);
            return page.Owner;
        }));
    }

    void Read(int pageId, IEnumerable<SceneObject> pages) =>
        bookReader.Setup([.. pages], pageId, isReadLeft, () =>
        {
            // A tap during the movement is ignored, so the bars finish one way before they turn
            // back.
            if (!isUIMoving) MoveUI(!isHideUI, Duration);
        });

    void MoveUI(bool hide, float seconds)
    {
        isHideUI = hide;
        isUIMoving = true;
        hideUITimer = 0;
        CommonUIManager.Instance.ShowBackButton(!hide, false);
        bookReader.SetPageSliderEnable(!hide);
        var away = hide ? BarMoveAmount : 0;
        // Stops an earlier movement, so that two tweens don't pull at the same bar. The title's
        // tween alone clears isUIMoving, as both take equally long.
        Tweens.Kill(this);
        sliderTrans.MoveAnchoredYTo(defaultSliderPosY - away, seconds).OwnedBy(this);
        titleTrans.MoveAnchoredYTo(defaultTitlePosY + away, seconds).OwnedBy(this).OnComplete(() => isUIMoving = false);
    }
}

/// <summary>A page of text on its paper.</summary>
public sealed class UIItemNovelPageItem : Component
{
    [Authored] UITextViewer textViewer;
    [Authored("the whole paper, then its mirrored halves")] Image[] bgImages = [];

    public void Init(Sprite? bgSprite, bool isMirror)
    {
        for (var i = 0; i < bgImages.Length; i++)
        {
            bgImages[i].Sprite = bgSprite;
            // The comparison i > 0 is made first. Mirrored, entry 0 is off and the rest are on;
            // otherwise only entry 0 is on.
            bgImages[i].Owner.Active = i > 0 == isMirror;
        }
    }

    public void Setup(string text, FontAsset? font) => textViewer.Setup(text, font);
}
