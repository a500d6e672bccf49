/*
 * Pages through pictures, with a next button that turns into the closing button once the last page
 * was reached. EnterModal builds a page per image id and then calls OnChangePage itself for the
 * first page; later calls come from the scroll, which OnUpdate drives. The button and the back key
 * both go through OnClickNext, which moves on or closes depending on isEnd.
 */
namespace Tessary.UI.Common;

/// <summary>Explains something in pictures to page through. It can be closed on the last one.</summary>
public class UITipsDialog : UICommonWindow
{
    const int NextMessage = 30000600, EndMessage = 40000002;

    [Authored] UIPagedInfiniteScroll pagedScrollList;
    [Authored] UIPageIndex pageIndex;
    [Authored] UIProxyButton nextButton;
    [Authored] Label nextBtnText;
    [Authored("a page, as large as the window of the scroll")] UITipsItem itemTemplate;

    readonly List<UITipsItem> itemList = [];
    Action? closeCallback;
    double answersFrom;
    /// <summary>The last page was seen.</summary>
    bool isEnd;

    /// <summary>Seconds for which it stays deaf after it has come: such taps were meant for what lies below.</summary>
    public float Deafness { get; set; }

    public static UITipsDialog? CreateInstance(SceneObject template) => template.Copy().Get<UITipsDialog>();

    /// <param name="closeCallback">When the dialog has closed.</param>
    public void EnterModal(string title, int[] tipsImageIds, bool shouldBeDestroy, Action? closeCallback)
    {
        this.closeCallback = closeCallback;
        // Cleared before OnChangePage runs below, which may set it again at once.
        isEnd = false;
        nextBtnText.Text = Wording.Of(NextMessage);
        FillPages(tipsImageIds);
        pageIndex.Init();
        pageIndex.Setup(tipsImageIds.Length);
        pageIndex.ActivateIndex(0);
        pageIndex.Owner.Active = tipsImageIds.Length > 1;
        pagedScrollList.SetPageChangeCallback(OnChangePage);
        OnChangePage();
        nextButton.callback = (e, _, _) =>
        {
            if (e == EventType.Click) OnClickNext();
            // Gives true for a press that comes too early. With Deafness 0.5 and an opening that
            // ended at real time 10, that is a press before 10.5.
            return e == EventType.Down && Time.Real < answersFrom;
        };
        StartModal(title, LayerTypes.Top, false);
        // Set after StartModal, which sets it to true on a fresh start.
        this.shouldBeDestroy = shouldBeDestroy;
    }

    public override void OnBackKey() => OnClickNext();

    protected override void OnOpenFinish() => answersFrom = Time.Real + Deafness;

    protected override void OnHide()
    {
        Callbacks.CallOnce(ref closeCallback);
        base.OnHide();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        pagedScrollList.Destroy();
    }

    protected override void OnUpdate() => pagedScrollList.UpdateLogic();

    void FillPages(int[] tipsImageIds)
    {
        // A dialog that isn't destroyed on closing can be opened again and still has the pages
        // from last time.
        foreach (var item in itemList) Destroy(item.Owner);
        itemList.Clear();
        var content = pagedScrollList.Content!;
        var width = itemTemplate.Owner.Rect.Width;
        var cells = new UIRect[1, tipsImageIds.Length];
        for (var i = 0; i < tipsImageIds.Length; i++)
        {
            var item = SceneObject.Copy(itemTemplate, content);
            item.Owner.Active = true;
            item.Transform.LocalScale = Vector3.One;
            cells[0, i] = item.Owner.Rect;
            // Pages lie side by side: at a width of 600, the third starts at 1200, and three pages
            // make the content 1800 wide.
            cells[0, i].AnchoredPosition = new Vector2(width * i, 0);
            item.Load(tipsImageIds[i]);
            itemList.Add(item);
        }
        content.SetSize(0, width * tipsImageIds.Length);
        pagedScrollList.IndextInit();
        pagedScrollList.SetPageNum(tipsImageIds.Length, 1, cells);
        pagedScrollList.ToStartIndex(0, 0);
        pagedScrollList.SetEnabled(tipsImageIds.Length > 1);
    }

    void OnChangePage()
    {
        var page = pagedScrollList.GetHIndex();
        pageIndex.ActivateIndex(page);
        // With one picture, page 0 is already the last. With none, the count less one is -1, so
        // isEnd is set as well and OnClickNext never divides by zero. Paging back doesn't clear
        // isEnd.
        if (page < itemList.Count - 1) return;
        isEnd = true;
        nextBtnText.Text = Wording.Of(EndMessage);
    }

    void OnClickNext()
    {
        if (isEnd) ExitModal();
        else pagedScrollList.ToIndex((pagedScrollList.GetHIndex() + 1) % itemList.Count, 0);
    }
}
