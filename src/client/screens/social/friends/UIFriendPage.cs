/*
 * Runs the friend page: the player's own card, the category tabs and the fading between list,
 * search and gifts. The door calls EnterModalStandAlone, which prepares the lists and tabs and
 * then shows the friends. A tab tap goes through OnClickCategory to a method that fades in its
 * group with FadeList and fills it. Search results share the list's group, and isPageBack makes
 * the back button return from them to the search. A page above reports a changed friend with
 * SetListUpdate, and the list is redrawn on resuming.
 */
using Tessary.UI.Shop;

namespace Tessary.UI.Friend;

sealed class FriendDoor() : PageDoor<UIFriendPage>(UIPageManager.Page.Friend)
{
    protected override void Enter(UIFriendPage page, PageCall call) => page.EnterModalStandAlone();

    protected override void Leave(UIFriendPage page) => page.EndModal();
}

/// <summary>The player's own card, and below it friends, applications, the search or the day's gifts.</summary>
public sealed partial class UIFriendPage : FadingPage<UIFriendPage>
{
    /// <summary>
    /// These are indices into canvasGroups, so the authored array must keep this order. ListGroup
    /// serves friends, applications and search results alike.
    /// </summary>
    const int ListGroup = 0, SearchGroup = 1, GiftGroup = 2;
    const float CategoryFadeOutTime = 0.2f;

    [Authored] UIFriendList itemList;
    [Authored] UIFriendGiftList giftList;
    [Authored] UIFriendSearch friendSearch;
    [Authored("hold the list, the search and the gifts")] CanvasGroup[] canvasGroups = [];
    [Authored("a tab for each category")] UIToggleGroup TabGroup;
    [Authored("one behind each tab")] Image[] tabGlowImages = [];
    [Authored("on its badge")] Label friendAppCnt;
    [Authored] Image UnitIconImage;
    [Authored] UIBitmapNumber UnitLevelValue;
    [Authored] PlainText NameText, CommentText;

    FriendCategory category;
    /// <summary>
    /// The wait between fading out and fading in. It is killed when another change of group begins,
    /// and when the page is destroyed.
    /// </summary>
    Tween? categoryFade;
    /// <summary>False while the results of a search are shown: the way back leads to the search then.</summary>
    bool isPageBack = true;
    bool isListUpdate;

    static DataManager Store => DataManager.Instance;

    static UIPageManager Pages => UIPageManager.Instance;

    /// <summary>
    /// The store's friends are fresh: <see cref="UIPageManager.ShowFriend"/> has just asked for them.
    /// </summary>
    public void EnterModalStandAlone()
    {
        Open(Titled(FriendMsg.Friends) with
        {
            showBackButton = PageContext.ShowMode.Hide, showFooter = PageContext.ShowMode.Ignore,
        }, null);
        // Set before the tabs are, so that a callback for the opening tab finds its category
        // already chosen and ends in OnClickCategory.
        category = FriendCategory.List;
        TakeStock();
        UpdateMyLeaderIcon();
        UpdateGiftIcon(Store.UserTeamInfo.GiftID);
        giftList.Initialize(OnClickPanel, OnSendGift, OnReceiveGift, OnAllSend, OnAllReceive, GiftListTabSetup);
        itemList.Initialize(OnClickPanel, OnSendFriend, OnAgreeFriend, OnRejectFriend, OnNearRank);
        TabGroup.Setup((int)category, (index, isOn) =>
        {
            if (isOn) OnClickCategory((FriendCategory)index);
        });
        UpdateTabGlows();
        // Hides whatever an earlier visit left visible, so only the friend list fades in.
        foreach (var group in canvasGroups) group.Alpha = 0;
        OnFriendLst();
        giftList.SetReceiveGiftCntText(giftReceiveIDs);
        SetFriendAppCnt(0);
    }

    public void EndModal() => HideByBackButton(default);

    /// <summary>A friend was deleted or marked on a page above.</summary>
    public void SetListUpdate(bool isUpdate) => isListUpdate = isUpdate;

    /// <summary>
    /// Frees the taps when the page is shown again, either after a profile or after a search whose
    /// answer was dropped because the page had been left.
    /// </summary>
    public override void Show(bool show)
    {
        base.Show(show);
        if (show) isClick = false;
    }

    public override bool CanHideByBackButton(PageContext context)
    {
        // On search results the first press only leads back to the search. OnFriendSearch sets
        // isPageBack again, so the next press leaves the page. Clearing the whole stack is never
        // held up.
        if (context.IsStackClear || isPageBack) return true;
        OnFriendSearch();
        return false;
    }

    public override void HideByBackButton(PageContext context)
    {
        if (!isApi) IsSendApi(null);
        base.HideByBackButton(context);
    }

    public override void ResumeByBackButton(PageContext context)
    {
        base.ResumeByBackButton(context);
        // A deletion or a new favourite mark on the profile page sets the flag before that page
        // goes back, so the store is followed here once and the flag is cleared.
        if (isListUpdate) FollowStore();
        isListUpdate = false;
    }

    protected override void OnInit()
    {
        base.OnInit();
        itemList.TouchEvent = giftList.TouchEvent = TouchEvent;
        friendSearch.SetUp(OnIDSearch, OnNearRank);
        giftSetBtn.SetClickCallback(ShowSetGift);
        giftList.setBtn.SetClickCallback(ShowSetGift);
    }

    protected override void Finish() => setGiftDialog = null;

    protected override void OnDestroyed()
    {
        // Killing the wait drops its callback, which would otherwise touch groups that are gone.
        // The point counter is taken to its end instead.
        categoryFade?.Kill();
        friendPointCountTweener?.Complete();
        base.OnDestroyed();
    }

    /// <summary>After the store has changed behind the page.</summary>
    void FollowStore()
    {
        TakeStock();
        giftList.SetReceiveGiftCntText(giftReceiveIDs);
        // The received gifts are counted anew in every category, but only gifts and friends are
        // redrawn; applications and search results stay as they are.
        if (category == FriendCategory.Gift) UpdateGiftList();
        else if (category == FriendCategory.List) itemList.Setup(category, true, 0, false);
    }

    void UpdateMyLeaderIcon()
    {
        var leader = Store.UserActualInfo.LeadUnitID;
        // With no leader, or one whose unit data is missing or empty, the default dress info
        // supplies the icon and the level.
        var dress = leader > 0 && UnitDataHolder.GetUnit(leader) is { empty: false } unit
            ? unit.GetNowDressInfo()
            : default;
        PlayerRow.LoadUnitIcon(UnitIconImage, UnitUtil.GetCharacterId(dress.UnitDressID, 0));
        UnitLevelValue.SetNumber(dress.Lv);
        NameText.Text = Store.UserInfo.HandleName;
        CommentText.Text = FriendMsg.Comment(Store.UserTeamInfo.IntroMsg);
    }

    void SetFriendAppCnt(int throughID) => friendAppCnt.ShowAsBadge(itemList.GetApplicationCnt(throughID));

    void UpdateTabGlows()
    {
        foreach (var (index, glow) in tabGlowImages.Index()) glow.Owner.Active = index == (int)category;
    }

    void OnClickCategory(FriendCategory chosen)
    {
        // Tapping the current tab neither restarts the fade nor rebuilds the list.
        if (chosen == category) return;
        category = chosen;
        UpdateTabGlows();
        if (category == FriendCategory.Search) OnFriendSearch();
        else if (category == FriendCategory.Gift) OnFriendGift();
        else OnFriendLst();
    }

    /// <summary>
    /// Serves both friends and applications; category, already changed by the caller, tells the
    /// list which of them to show.
    /// </summary>
    void OnFriendLst()
    {
        FadeList(ListGroup, true);
        itemList.Setup(category, true, 0, false);
    }

    void OnFriendGift()
    {
        FadeList(GiftGroup, true);
        giftList.Setup(GiftType.Receive, true, giftReceiveIDs);
    }

    /// <summary>What is shown fades out, and then the group fades in.</summary>
    /// <param name="leavesByBack">Otherwise the back button shows, and leads to the search.</param>
    void FadeList(int target, bool leavesByBack)
    {
        isPageBack = leavesByBack;
        Pages.SetCurrentContext(Pages.GetCurrentContext(0) with
        {
            showBackButton = isPageBack ? PageContext.ShowMode.Hide : PageContext.ShowMode.Show,
        }, true);
        // A wait left over from a quick earlier change would switch off the group chosen now.
        categoryFade?.Kill();
        var shown = canvasGroups[target];
        foreach (var group in canvasGroups)
        {
            Tweens.Kill(group);
            // No group takes touches while the old one fades; the shown one gets them back after
            // CategoryFadeOutTime.
            group.BlocksRaycasts = false;
            if (group != shown) group.FadeTo(0, CategoryFadeOutTime).Unscaled();
        }
        // The target starts invisible but active, so callers can fill it while the others fade
        // out. If it was already shown, it vanishes at once and fades in again.
        shown.Alpha = 0;
        shown.Owner.Active = true;
        categoryFade = Tweens.After(CategoryFadeOutTime, () =>
        {
            foreach (var group in canvasGroups) group.Owner.Active = group.BlocksRaycasts = group == shown;
            // The search panel is switched off only after its fade, since OnShow deactivates it at
            // once and empties its field.
            if (target != SearchGroup) friendSearch.OnShow(false);
            shown.FadeTo(1, DefaultTransitionTimespan).Unscaled();
        });
    }
}
