/*
 * Fills the gift tab's grid with waiting gifts or with friends who can still be sent one. Setup
 * settles which tab is open, takes its rows from the store through ReceiveRows or SendRows, and
 * leaves out the ids that the caller has dealt with. SetupRenderer gives the rows the callbacks
 * kept by Initialize, so Initialize has to come before Setup. Nothing here changes the store: a
 * sent or taken gift disappears when the page calls Setup again with its id.
 */
using static Tessary.UI.Friend.UIFriendListItem;

namespace Tessary.UI.Friend;

/// <summary>
/// The gifts that wait, or the friends who had none today: what the store holds, less what the page has dealt with
/// and not told the server yet.
/// </summary>
public sealed class UIFriendGiftList : UIItemGrid
{
    [Authored("what only one tab shows")] UIRect ReceiveRect, SendRect;
    [Authored("the tabs")] UIProxyButton recevieBtn, sendBtn;
    [Authored] UIProxyButton allReceiveBtn, allSendBtn;
    [Authored("chooses the own gift; the page binds it")] public UIProxyButton setBtn = null!;
    [Authored] Label allSendPointText, giftCntText;

    ClickedCallback? panelClickCallback, sendCallback, receiveCallback;

    public GiftType giftType { get; private set; }

    static DataManager Store => DataManager.Instance;

    /// <summary>Today in Japan, where the server counts its days.</summary>
    internal static DateTime Today => AppManager.Instance.TimeManager.GetNowJST().Date;

    public static int GetReceiveCnt(List<long>? throughIDs) =>
        Store.UserGiftInfoList.Count(gift => IsReceived(gift, throughIDs));

    /// <summary>Whether it waits for the player.</summary>
    public static bool IsReceived(UserGiftInfo gift, List<long>? throughIDs) =>
        throughIDs?.Contains(gift.GiftSendID) != true
        && int.TryParse(Store.UserInfo.FriendID, CultureInfo.InvariantCulture, out var own) && gift.FriendIDTo == own;

    /// <summary>
    /// Whether the friend had a gift on this day of the game, which begins some hours after midnight.
    /// </summary>
    /// <param name="now">Today as year, month and day digits.</param>
    /// <param name="pre">Yesterday.</param>
    public static bool IsUseSend(int friendID, int now, int pre)
    {
        // Until the game's day begins, yesterday's records still count, so a friend served in the
        // evening doesn't come back at midnight.
        var day = UIConst.IsSwitchTimeOfTheDay() ? pre : now;
        // GiftInfo is read as friend ids parted by commas; a text that yields no list counts as no
        // gift.
        return Store.FriendUseInfoList.Exists(use =>
            use.UseYmd == day && CommonUtil.SplitParamString(use.GiftInfo, ',')?.Contains(friendID) == true);
    }

    /// <summary>For each visit of the page.</summary>
    /// <param name="setUpList">Is told of another tab, and calls <see cref="Setup"/>.</param>
    public void Initialize(ClickedCallback? clickedCallback, ClickedCallback? sendCallback,
        ClickedCallback? receiveCallback, Action? allSend, Action? allReceive, Action<GiftType>? setUpList)
    {
        giftType = GiftType.Receive;
        panelClickCallback = clickedCallback;
        this.sendCallback = sendCallback;
        this.receiveCallback = receiveCallback;
        // The tabs merely report the tap. giftType and the rows change together in Setup, which
        // the page calls in answer.
        recevieBtn.SetClickCallback(() => setUpList?.Invoke(GiftType.Receive));
        sendBtn.SetClickCallback(() => setUpList?.Invoke(GiftType.Send));
        allSendBtn.SetClickCallback(() => allSend?.Invoke());
        allReceiveBtn.SetClickCallback(() => allReceive?.Invoke());
    }

    /// <param name="throughIDs">The gifts or friends to leave out.</param>
    public void Setup(GiftType type, bool isScrollInit, List<long>? throughIDs)
    {
        // NoUpdate is no tab of its own, so it isn't stored, and the lines below go by giftType
        // instead of type.
        if (type != GiftType.NoUpdate) giftType = type;
        var isSend = giftType == GiftType.Send;
        SendRect.Owner.Active = isSend;
        ReceiveRect.Owner.Active = !isSend;
        ShowTab(sendBtn, isSend);
        ShowTab(recevieBtn, !isSend);
        setBtn.SetSelectable0(!isSend);
        ListEmptyPlateMessageID = isSend ? FriendMsg.NobodyToSendTo : FriendMsg.NoGifts;
        // The button, the plate and the points below read NumDatas, so the new rows have to be in
        // place first.
        this.Refill(isSend ? SendRows(throughIDs) : ReceiveRows(throughIDs), isScrollInit);
        (isSend ? allSendBtn : allReceiveBtn).SetSelectable(NumDatas > 0, true);
        allSendPointText.ShowHolder(NumDatas > 0);
        // For example, 4 rows at 10 points each show 40.
        if (isSend) allSendPointText.Text = Wording.Of(FriendMsg.AllSendPoints, NumDatas * Gift.PointsForSending);
        else SetReceiveGiftCntText(throughIDs);
    }

    /// <summary>
    /// Apart from Setup, so that the badge can be renewed without building rows. A count of 0 hides
    /// it, and 120 shows as 99.
    /// </summary>
    public void SetReceiveGiftCntText(List<long>? throughIDs) => giftCntText.ShowAsBadge(GetReceiveCnt(throughIDs));

    protected override void SetupRenderer(UIItemRenderer renderer, int itemIndex, object? data)
    {
        ((UIFriendGiftListItem)renderer).Setup((Parameter)data!, panelClickCallback, sendCallback, receiveCallback);
        renderer.Show(true);
        renderer.Activate(true);
    }

    static void ShowTab(UIProxyButton tab, bool isOpen)
    {
        tab.SetIsOn(isOpen);
        tab.SetSelectable0(!isOpen);
    }

    static IEnumerable<Parameter> SendRows(List<long>? throughSendIDs)
    {
        var now = Digits(Today);
        var pre = Digits(Today.AddDays(-1));
        foreach (var (id, friend) in Store.FriendLeadUnitInfoList)
            if (!IsUseSend(id, now, pre) && throughSendIDs?.Contains(id) != true)
                yield return UIFriendList.GetParam(id, friend, FriendCategory.Gift);

        // Year 2000, month 3 and day 5 give (200000 + 3) * 100 + 5 = 20000305, the form in which
        // UseYmd is compared.
        static int Digits(DateTime day) => (day.Year * 100 + day.Month) * 100 + day.Day;
    }

    /// <summary>
    /// GiftSendID goes along because a waiting gift is left out by that id, not by its sender.
    /// IsFriend has to stay ahead of IsLocked: its lookup fills the friend that IsLocked reads.
    /// </summary>
    static IEnumerable<Parameter> ReceiveRows(List<long>? throughReceiveIDs) =>
        Store.UserGiftInfoList.Where(gift => IsReceived(gift, throughReceiveIDs)).Select(static gift => new Parameter
        {
            FriendId = gift.FriendIDFrom,
            UnitDressId = gift.UnitDressIDFrom,
            UnitDressLv = gift.UnitDressLvFrom,
            Rank = gift.TeamLvFrom,
            Name = gift.HandleNameFrom,
            PlayTime = Wording.Plain(gift.SendYMD),
            IsFriend = Store.FriendLeadUnitInfoList.TryGetValue(gift.FriendIDFrom, out var friend),
            IsLocked = friend.IsFavorite,
            GiftInfo = Wording.Plain(gift.GiftID),
            TabCategory = FriendCategory.Gift,
            GiftType = GiftType.Receive,
            GiftSendID = gift.GiftSendID,
        });
}

/// <summary>A gift that waits, or a friend to send one to.</summary>
public sealed class UIFriendGiftListItem : PlayerRow
{
    const int MostDays = 99;

    [Authored("when it was sent, or the friend last seen")] Label detailText;
    [Authored] Image itemIcon;
    [Authored] Label itemNameText, itemNumText, sendPoint;
    [Authored] UIProxyButton ReceiveBtn, SendBtn;

    public void Setup(Parameter inData, ClickedCallback? clickedCallback, ClickedCallback? sendCallback,
        ClickedCallback? receiveCallback)
    {
        var isReceive = inData.GiftType == GiftType.Receive;
        ShowPlayer(inData, clickedCallback);
        detailText.Text = isReceive ? SentWhen(inData.PlayTime) : FriendMsg.LastAccess(inData.PlayTime);
        // Null when the id isn't a number or has no row in the gift table; the icon's plate is
        // then hidden and the old texts are left alone.
        var gift = Gift.Find(inData.GiftInfo);
        itemIcon.ShowHolder(gift is not null);
        gift?.Show(itemIcon, itemNameText, itemNumText);
        sendPoint.Text = $"+{Gift.PointsForSending}";
        // One button is shown and the other hidden. Both hand over the row's UserData, which
        // ShowPlayer has set above.
        Bind(ReceiveBtn, receiveCallback, isReceive);
        Bind(SendBtn, sendCallback, !isReceive);
    }

    /// <summary>
    /// An unreadable date gives an empty text. A gift sent 3 days ago shows 3, one of 120 days
    /// shows 99, and a difference of 0 or less counts as today.
    /// </summary>
    static string SentWhen(string date) =>
        !UIConst.ConvertDateTimeYMD(date, out var day) ? ""
        : (UIFriendGiftList.Today - day).Days is > 0 and var days
            ? Wording.Of(FriendMsg.SentDaysAgo, Math.Min(days, MostDays))
            : Wording.Of(FriendMsg.SentToday);
}
