/*
 * Shows the ark list for two uses: browsing, where a tap opens the detail page, and a query, where
 * taps and long presses go to the caller. Both run Prepare and then Enter, but differ in the
 * callback, the page's title and bars, and the take-off entry. Each accepted touch goes to the
 * stored callback, which lasts until Finish drops it. The door at the end opens the page for
 * browsing.
 */
using Tessary.Tutorial;

namespace Tessary.UI;

/// <summary>Lists the player's arks: to look at one, or to choose one for a place in a party.</summary>
public sealed class UIArkSelectPage : FadingListPage<UIArkSelectPage>
{
    public struct SelectParam
    {
        /// <summary>Who the ark is chosen for.</summary>
        public UIUnitData? unitData;
        public bool unselectable;
        /// <summary>Marks the arks that the deck has already.</summary>
        public bool forDeckSet;
        public int selectDeckType, selectDeckNo, selectSlotNo, selectArkId;
        public UIArkData? currentArk;
        /// <summary>The event whose bonuses the icons show.</summary>
        public int limitedEventId;
    }

    public enum SelectType { Standard = 0, LongPressed = 1 }

    /// <param name="ark">The empty record where the player takes the ark off.</param>
    public delegate void SelectedCallback(SelectType selectType, UIArkData? ark);

    const int ListTitle = 30200000, ChangeTitle = 30200001;

    [Authored] UIArkList2 arkList2;

    SelectedCallback? selectedCallback;
    /// <summary>
    /// Kept apart from browsing: Leave writes it only in exchange mode, and StartQuery hands it
    /// back when the next query opens.
    /// </summary>
    float ScrollPositionBackupEx = 1;
    bool isArkExchangeMode;
    long lastEventFrame = -1;

    protected override UIItemGrid List => arkList2;

    public void EnterModal(Action? endCallback)
    {
        Prepare(ShowDetail, default, isExchange: false, isUseEmpty: false);
        Enter(new PageContext
        {
            showTitle = PageContext.ShowMode.Show, title = Wording.Of(ListTitle),
            showSubText = PageContext.ShowMode.Hide, showBackButton = PageContext.ShowMode.Hide,
            showHeader = PageContext.ShowMode.Show, showFooter = PageContext.ShowMode.Show,
        }, endCallback, 1);
    }

    /// <summary>The page stays open until the caller ends the query.</summary>
    /// <param name="currentData">What the place holds; only then is there an entry that takes it off.</param>
    public void StartQuery(UIArkData? currentData, SelectParam? param, SelectedCallback? selectedCallback,
        Action? endCallback)
    {
        // Without param the struct's defaults apply: no deck marks, no event, no current ark. The
        // take-off entry needs a real ark in the place, so null, an empty record and id 0 all rule
        // it out.
        Prepare(selectedCallback, param ?? default, isExchange: true, currentData is { empty: false, id: not 0 });
        Enter(new PageContext
        {
            showTitle = PageContext.ShowMode.Show, title = Wording.Of(ChangeTitle),
            showBackButton = PageContext.ShowMode.Show, showFooter = PageContext.ShowMode.Hide,
        }, endCallback, ScrollPositionBackupEx);
        if (TutorialManager.Instance.isActiveSequenceControlFlg(ControlFlg.ArkListSetup)) OfferFirstArk();
    }

    public void EndQuery() => Leave();

    protected override void Leave()
    {
        base.Leave();
        // Read after base.Leave, so that the value taken is the one the base leaves behind.
        if (isArkExchangeMode) ScrollPositionBackupEx = ScrollPositionBackup;
    }

    protected override void OnStoreChanged() => arkList2.FollowStore();

    protected override void Finish()
    {
        selectedCallback = null;
        // Runs over all arks, not just those that were scrolled into view.
        foreach (var ark in ArkDataHolder.All)
            if (ark.isNew) ark.ClearNewData();
    }

    protected override void OnClickItem(object sender, TouchEventDelegator.ClickEvent e)
    {
        // Takes one touch per frame, so a tap and a long press arriving together can't both reach
        // the caller. The frame is noted only for an accepted touch; one on an unselectable item
        // doesn't block the next.
        if (lastEventFrame == Time.Frame || e.item is not (UIArkIcon or UIArkPanel) || !e.item.selectable) return;
        lastEventFrame = Time.Frame;
        selectedCallback?.Invoke(e.type == EventType.LongPress ? SelectType.LongPressed : SelectType.Standard,
            e.item.UserData as UIArkData);
    }

    void Prepare(SelectedCallback? selected, SelectParam param, bool isExchange, bool isUseEmpty)
    {
        Init();
        selectedCallback = selected;
        isArkExchangeMode = isExchange;

        Show(true);
        // Comes before Setup, whose renderers read each ark's selected flag to highlight it.
        ArkDataHolder.SelectArk(param.currentArk);
        arkList2.Setup(param, isUseEmpty, isExchange, isExchange);
    }

    void OfferFirstArk()
    {
        // Lays the items out now, because the first renderer is looked up right after. The flag is
        // cleared below even if there is no renderer to point at.
        arkList2.LayoutItems();
        var first = arkList2.GetTutorialFocusTarget();
        if (first != null) TutorialManager.Instance.RegisterFocusTarget(first.Owner);
        TutorialManager.Instance.SequenceControlFlgOff(ControlFlg.ArkListSetup);
    }

    void ShowDetail(SelectType selectType, UIArkData? ark)
    {
        if (selectType != SelectType.Standard || ark is null || UIArkDetail.CreateInstance() is not { } page) return;
        UISound.Play(SeId.Decision);
        page.EnterModal(ark, UIArkDetail.ViewMode.Standard, false, null);
    }
}

sealed class ArkListDoor() : PageDoor<UIArkSelectPage>(UIPageManager.Page.Ark)
{
    protected override void Enter(UIArkSelectPage page, PageCall call) => page.EnterModal(null);

    protected override void Leave(UIArkSelectPage page) => page.Show(false);
}
