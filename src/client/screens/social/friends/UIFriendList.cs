/*
 * Shows friends, applicants or search results in a grid that can be sorted and filtered. Setup
 * picks the players from the store by category, turns them into rows with GetParam and refills the
 * grid; ApplySortFilter then orders them through SortAndFilter and renews the amounts and buttons
 * around the list. The fields category, rows and unitDatas describe the same filling, so Setup
 * renews them together. Initialize comes first on each visit and resets the paging of suggestions
 * and the refused applicants. Buying room for friends runs as a routine that OnUpdate drives.
 */
using Tessary.UI.Shop;
using static Tessary.UI.Friend.UIFriendListItem;
using static Tessary.UI.UIFilterDialogBase;
using static Tessary.UI.UISortDialogBase;

namespace Tessary.UI.Friend;

/// <summary>Lists friends, applications or what a search has found. Its page does the talking to the server.</summary>
public sealed class UIFriendList : UISortedGrid
{
    public const string SortFilterName = "UIFriendList";

    /// <summary>Suggestions on a page.</summary>
    const int searchMax = 10;

    [Authored] UIRect amountRect;
    [Authored] Label amountTitleText;
    [Authored("buys room for more friends")] UIProxyButton amountBtn;
    [Authored("shows the next suggestions")] UIProxyButton moreSearchBtn;
    [Authored] ShopFriendExtendModule friendExtendModule;

    /// <summary>Players whose applications were refused in this visit.</summary>
    readonly HashSet<int> throughIDs = [];
    readonly MiniStateMachines msm = new();

    ClickedCallback? panelClickCallback, sendCallback, agreeCallback, rejectCallback;
    FriendCategory category;
    /// <summary>The page of suggestions that comes next.</summary>
    int dispIndex;
    /// <summary>
    /// What the last Setup made. Sorting and filtering work on it by index, and Found repeats its
    /// strangers when no page is turned.
    /// </summary>
    Parameter[] rows = [];
    /// <summary>The rows' lead units, made when a filter first needs them.</summary>
    UIUnitData[]? unitDatas;

    /// <summary>The store holds suggestions that weren't shown yet.</summary>
    public bool IsApiSearch { get; set; }

    /// <summary>It shows the player that was found by id.</summary>
    public bool isSearchDispList { get; private set; }

    public static int OwnCapacity => GetFriendCapacity(Store.UserTeamInfo.Lv, Store.UserTeamInfo.FriendCntAdd);

    protected override List<SortDescriptor> GetDefaultSortDescriptors() => UIFriendSortDialog.DefaultSortDescriptors;

    protected override List<FilterDescriptorGroup> GetDefaultFilterDescriptorGroups() =>
        UIUnitFilterDialog.DefaultFilterDescriptorGroups;

    static DataManager Store => DataManager.Instance;

    /// <summary>
    /// For example, a level that allows 50 friends and 10 added places give 60.
    /// </summary>
    public static int GetFriendCapacity(int teamLv, int friendCntAdd) =>
        MasterUtil.GetTeamLvMst(teamLv).FRIEND_CNT + friendCntAdd;

    /// <summary>No friend, and neither has asked the other.</summary>
    public static bool IsStranger(int friendId) => !Store.FriendLeadUnitInfoList.ContainsKey(friendId)
        && !Store.FriendLeadUnitInfoReqList.ContainsKey(friendId)
        && !Store.FriendLeadUnitInfoResList.ContainsKey(friendId);

    /// <summary>
    /// Gift rows made here are friends to send to, hence GiftType.Send; waiting gifts get their
    /// rows from the gift list. LeadUnitInfo goes along because filtering and a repeated search
    /// need the whole record.
    /// </summary>
    public static Parameter GetParam(int friendId, FreindLeadUnitInfo ruInfo, FriendCategory category) => new()
    {
        FriendId = friendId,
        UnitDressId = ruInfo.UnitDressID,
        UnitDressLv = ruInfo.UnitDressLV,
        ArkId = ruInfo.ArkID,
        ArkLv = ruInfo.ArkLV,
        Rank = ruInfo.TeamLv,
        Name = ruInfo.HandleName,
        IntroMsg = ruInfo.IntroMsg,
        PlayTime = ruInfo.LastAccessDate,
        IsFriend = Store.FriendLeadUnitInfoList.ContainsKey(friendId),
        IsLocked = ruInfo.IsFavorite,
        ArenaRank = ruInfo.ArenaRanking,
        LeagueID = ruInfo.ArenaLeagueID,
        Trohpy = ruInfo.Trohpy,
        FriendCnt = ruInfo.FriendCnt,
        FriendCapacity = GetFriendCapacity(ruInfo.TeamLv, ruInfo.FriendCntAdd),
        GiftInfo = ruInfo.GiftInfo,
        TabCategory = category,
        GiftType = category == FriendCategory.Gift ? GiftType.Send : GiftType.Receive,
        LeadUnitInfo = ruInfo,
    };

    /// <summary>For each visit of the page.</summary>
    public void Initialize(ClickedCallback? panelClickCallback, ClickedCallback? sendCallback,
        ClickedCallback? agreeCallback, ClickedCallback? rejectCallback, Action? nearSearchCallback)
    {
        this.panelClickCallback = panelClickCallback;
        this.sendCallback = sendCallback;
        this.agreeCallback = agreeCallback;
        this.rejectCallback = rejectCallback;
        IsApiSearch = false;
        dispIndex = 0;
        throughIDs.Clear();
        moreSearchBtn.SetClickCallback(() => nearSearchCallback?.Invoke());
        amountBtn.SetClickCallback(() =>
        {
            // A second tap during a purchase is dropped, so that the module isn't started again
            // midway.
            if (!friendExtendModule.IsBusy) msm.Run("friendExtend", ExtendFriends());
        });
    }

    /// <param name="isScrollInit">From the top; only then do suggestions go on to their next page.</param>
    /// <param name="throughID">A player whose application was just refused; 0 for none.</param>
    /// <param name="isSearchDispList">The one player that was found by id, and no suggestions.</param>
    public void Setup(FriendCategory category, bool isScrollInit, int throughID, bool isSearchDispList)
    {
        this.category = category;
        this.isSearchDispList = isSearchDispList;
        // The units belong to the old rows by index and would filter the new ones wrongly.
        unitDatas = null;
        InitSortFilterDialogParameter(SortFilterName);
        (IEnumerable<FreindLeadUnitInfo> players, ListEmptyPlateMessageID) = category switch
        {
            FriendCategory.List => (Store.FriendLeadUnitInfoList.Values, FriendMsg.NoFriends),
            FriendCategory.Application => (Applicants(throughID), FriendMsg.NoApplications),
            _ => (Found(isScrollInit), FriendMsg.NobodyFound),
        };
        // Copies the players now, so later changes to the store don't add or drop rows until the
        // next Setup.
        rows = [.. players.Select(player => GetParam(player.FriendID, player, category))];
        SetSortFilterPaneVisible(true);
        // Sorting runs inside Refill, after the items are made and before the scroll position is
        // put back.
        this.Refill(rows, isScrollInit, () => ApplySortFilter(true));
    }

    /// <summary>
    /// More than a count: an id other than 0 is remembered as refused and stays out of the list for
    /// this visit.
    /// </summary>
    public int GetApplicationCnt(int throughID) => Applicants(throughID).Count();

    public void SetSortFilterPaneVisible(bool visible) => sortFilterPane!.Show(visible);

    public void SetActiveAmount(bool active) => amountRect.Owner.Active = active;

    public void SetActiveMoreSearchBtn(bool active) => moreSearchBtn.Owner.Active = active;

    public override void ApplySortFilter(bool setLayoutDirty)
    {
        base.ApplySortFilter(setLayoutDirty);
        var isList = category == FriendCategory.List;
        SetActiveAmount(category != FriendCategory.Search);
        SetActiveMoreSearchBtn(category == FriendCategory.Search && !isSearchDispList);
        amountBtn.Owner.Active = isList;
        amountTitleText.Text = Wording.Of(isList ? FriendMsg.Friends : FriendMsg.Applications);
        // Applications show a bare count, friends their count and limit, such as 32/60. With a
        // filter on, NumDatas counts the rows that passed and not the friends, so the friends'
        // text is left as it was.
        if (!isList) amountValueText!.Text = Wording.Plain(NumDatas);
        else if (!filterParam.HasAnyFiltered()) amountValueText!.Text = $"{NumDatas}/{OwnCapacity}";
    }

    protected override List<int> SortAndFilter(List<int> orders)
    {
        orders = UIFriendSortDialog.SortOrders(sortParam, orders, rows)!;
        if (!filterParam.HasAnyFiltered()) return orders;
        // Made at the first filtering after a Setup and kept for the next ones. Entry i has to
        // belong to rows[i], since orders point into both.
        unitDatas ??= Array.ConvertAll(
            rows, static row => UnitDataHolder.GetSupportUnitData(row.FriendId, false, ref row.LeadUnitInfo));
        return UIUnitFilterDialog.FilterOrders(filterParam, orders, unitDatas)!;
    }

    protected override void SetupRenderer(UIItemRenderer renderer, int itemIndex, object? data)
    {
        ((UIFriendListItem)renderer).Setup(
            (Parameter)data!, panelClickCallback, sendCallback, agreeCallback, rejectCallback);
        renderer.Show(true);
        renderer.Activate(true);
    }

    protected override void OnUpdate()
    {
        msm.Update();
        base.OnUpdate();
    }

    protected override void OnDestroyed()
    {
        friendExtendModule.Clear();
        msm.Dispose();
        base.OnDestroyed();
    }

    IEnumerable<FreindLeadUnitInfo> Applicants(int throughID)
    {
        // Takes effect at the call, while the query below runs when it is read. 0 is no player and
        // isn't kept.
        if (throughID != 0) throughIDs.Add(throughID);
        return Store.FriendLeadUnitInfoResList.Values.Where(player =>
            !Store.FriendLeadUnitInfoList.ContainsKey(player.FriendID) && !throughIDs.Contains(player.FriendID));
    }

    IEnumerable<FreindLeadUnitInfo> Found(bool turnsPage)
    {
        if (isSearchDispList) return [Store.FriendLeadUnitInfoSearchList];
        // Keeps the players on screen, less those who have stopped being strangers, for instance
        // because a request was sent.
        if (!turnsPage)
            return rows.Where(static row => IsStranger(row.FriendId)).Select(static row => row.LeadUnitInfo);
        var held = Store.FriendLeadUnitInfoSuggestList.Values;
        var start = dispIndex++ * searchMax;
        var page = held.Skip(start).Where(static player => IsStranger(player.FriendID)).Take(searchMax).ToList();
        // The round ends with a page that isn't full or that starts within the last ten held. With
        // 25 held, start 10 is below 15 and the round goes on, while start 20 ends it: IsApiSearch
        // goes false and paging begins again at 0.
        if (page.Count < searchMax || start >= held.Count - searchMax)
        {
            IsApiSearch = false;
            dispIndex = 0;
        }
        return page;
    }

    IEnumerator ExtendFriends()
    {
        for (friendExtendModule.Start(); friendExtendModule.IsBusy; friendExtendModule.UpdateLogic()) yield return null;
        // Renews the limit beside the number of friends, which the purchase may have raised.
        ApplySortFilter(true);
    }
}
