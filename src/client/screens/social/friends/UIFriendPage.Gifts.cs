/*
 * Keeps what the player does with gifts on the page and reports it to the server together.
 * SendGifts and ReceiveGifts note ids in giftSendIDs and giftReceiveIDs, raise the page's own
 * totals and refill the list without those rows; UpdateGiftIcon notes the chosen gift. IsSendApi
 * turns what is pending into requests, and EndPageConnect clears the ids whose request succeeded.
 * While isApi is set, sending and taking do nothing, so no id is added that the clearing would
 * lose. TakeStock rebuilds the totals from the store plus what is pending.
 */
using static Tessary.UI.Friend.UIFriendListItem;

namespace Tessary.UI.Friend;

/// <summary>
/// Gifts sent, taken and chosen stay on the page until it is left. Meanwhile it keeps its own account of what the
/// player owns.
/// </summary>
public sealed partial class UIFriendPage : IGiftEditor
{
    [Authored] Label friendPointText;
    [Authored] UIProxyButton giftSetBtn;
    [Authored] Image giftIcon;
    [Authored] Label giftNameText, giftNumText;
    [Authored] SceneObject setGiftTemplate;

    /// <summary>Friends who were sent a gift, and gifts that were taken, as long as the server doesn't know.</summary>
    readonly List<long> giftSendIDs = [], giftReceiveIDs = [];
    /// <summary>By id, for those that a gift has brought.</summary>
    readonly Dictionary<int, int> NowMaterials = [];

    int Zel, BlueSouls, RedSouls, FriendPoint, MaxPoint;
    /// <summary>
    /// The number on screen, which runs behind FriendPoint while the tween counts.
    /// </summary>
    int viewFriendPoint;
    Tween? friendPointCountTweener;
    uint soundHandle;
    int setGiftID;
    UIFriendSetGiftDialog? setGiftDialog;
    /// <summary>The server is being told.</summary>
    bool isApi;
    Action<bool>? endCallback;

    IEnumerable<Parameter> GiftRows => giftList.Datas.Cast<Parameter>();

    /// <param name="callback">Told whether the server took any of it. What it didn't take goes out next time.</param>
    public bool IsSendApi(Action<bool>? callback)
    {
        var team = Store.UserTeamInfo;
        // With nothing new to tell, the callback is neither kept nor called. During a running
        // report the new callback replaces the earlier one, and no second report starts.
        if (!isApi && team.GiftID == setGiftID && giftSendIDs.Count + giftReceiveIDs.Count == 0) return false;
        endCallback = callback;
        if (isApi) return true;
        isApi = true;
        var choice = team.GiftID == setGiftID ? null
            : ServerCall.SendAlone(new UserProfileUpdateRequest(team.IntroMsg, setGiftID, Store.UserInfo.HandleName));
        var sent = giftSendIDs.Count == 0 ? null : ServerCall.SendAlone(new FriendGiftSendRequest([.. giftSendIDs]));
        var taken = giftReceiveIDs.Count == 0 ? null
            : ServerCall.SendAlone(new FriendGiftReceiveRequest([.. giftReceiveIDs]));
        // The page may be hidden before the answers come, and stands still then.
        ConnectManager.Instance.StartRoutine(EndPageConnect(choice, sent, taken));
        return true;
    }

    IEnumerator EndPageConnect(ServerCall? choice, ServerCall? sent, ServerCall? taken)
    {
        // Waits for the call that was started last. The results of the others are read right after
        // it, so the calls have to finish in the order in which they were started.
        yield return taken ?? sent ?? choice;
        if (!Exists) yield break;
        if (sent is { Succeeded: true }) giftSendIDs.Clear();
        if (taken is { Succeeded: true }) giftReceiveIDs.Clear();
        endCallback?.Invoke((choice ?? sent ?? taken)!.Succeeded);
        isApi = false;
        endCallback = null;
        if (!isExitPage) FollowStore();
        if (CommonUIManager.Instance.HeaderRenderer is { Exists: true } header) header.ApplyAssets();
    }

    /// <summary>Starts from the store, and adds what the server doesn't know yet.</summary>
    void TakeStock()
    {
        var souls = Store.UserItem.SoulInfo;
        Zel = Store.TotalZel;
        BlueSouls = souls.Blue;
        RedSouls = souls.Red;
        MaxPoint = Gift.MostPoints;
        NowMaterials.Clear();
        // Gifts to people who are no longer friends go first, so that they earn no points in the
        // next line.
        giftSendIDs.RemoveAll(static id => !Store.FriendLeadUnitInfoList.ContainsKey((int)id));
        // With 200 points stored, 3 pending gifts at 10 each give 230.
        FriendPoint = Store.UserTeamInfo.FriendPoint + giftSendIDs.Count * Gift.PointsForSending;
        // Comes after FriendPoint is set, because a taken gift may add points to it.
        foreach (var taken in Store.UserGiftInfoList)
            if (giftReceiveIDs.Contains(taken.GiftSendID) && Gift.Find(taken.GiftID) is { } gift) TryAdd(gift);
        UpdateFriendPoint(0);
    }

    /// <summary>False, and nothing changes, when there is no room for it.</summary>
    bool TryAdd(Gift gift)
    {
        switch (gift.Type)
        {
            case CmnItemType.CmnItemTypeZel: return AddTo(ref Zel);
            case CmnItemType.CmnItemTypeFriendPoint: return AddTo(ref FriendPoint);
            case CmnItemType.CmnItemTypeSoul:
                return AddTo(ref gift.ItemId == (int)SoulType.SoulTypeBlue ? ref BlueSouls : ref RedSouls);
            case CmnItemType.CmnItemTypeItemMaterial:
                // The first gift of a material starts from the stored count, later ones from the
                // running one: 5 held and two gifts of 3 give 8, then 11. AddTo works on a local
                // copy, so a refused gift leaves no entry.
                if (!NowMaterials.TryGetValue(gift.ItemId, out var count))
                    count = ItemDataHolder.CountOf(gift.Type.Value, gift.ItemId);
                if (!AddTo(ref count)) return false;
                NowMaterials[gift.ItemId] = count;
                return true;
            default: return true;
        }

        bool AddTo(ref int held)
        {
            if (CommonUtil.CheckPossesionOverflow(gift.Type.Value, gift.ItemId, gift.Count, held)) return false;
            held += gift.Count;
            return true;
        }
    }

    /// <param name="point">0 shows the sum at once.</param>
    void UpdateFriendPoint(int point)
    {
        // With a limit of 1000, 990 and 20 make 1000.
        FriendPoint = Math.Min(FriendPoint + point, MaxPoint);
        if (point != 0) CountFriendPoint();
        else if (friendPointCountTweener is { } counting) counting.Complete();
        else ShowFriendPoint(FriendPoint);
    }

    void CountFriendPoint()
    {
        if (FriendPoint == viewFriendPoint) return;
        // A running count gives way to one that goes on from the number shown. Its sound keeps
        // playing, so it isn't started twice.
        if (friendPointCountTweener is { } counting) counting.Kill();
        else soundHandle = GameSound.PlaySe((uint)SeId.Count, allowLoop: true);
        // The end handler clears the tweener, which is how the next count knows that none is
        // running.
        friendPointCountTweener = Tweens.To(() => viewFriendPoint, ShowFriendPoint, FriendPoint,
            DefaultTransitionTimespan).OnComplete(() =>
        {
            ShowFriendPoint(FriendPoint);
            GameSound.StopSe(soundHandle, 0);
            friendPointCountTweener = null;
        });
    }

    void ShowFriendPoint(int points)
    {
        viewFriendPoint = points;
        friendPointText.Text = Wording.Grouped(points);
    }

    void GiftListTabSetup(GiftType type) => giftList.Setup(type, true, PendingOf(type));

    void UpdateGiftList() => giftList.Setup(GiftType.NoUpdate, false, PendingOf(giftList.giftType));

    List<long> PendingOf(GiftType type) => type == GiftType.Send ? giftSendIDs : giftReceiveIDs;

    void OnSendGift(Parameter param) => SendGifts([param]);

    void OnAllSend() => SendGifts(GiftRows);

    void OnReceiveGift(Parameter param) => ReceiveGifts([param]);

    void OnAllReceive() => ReceiveGifts(GiftRows);

    void SendGifts(IEnumerable<Parameter> rows)
    {
        if (isApi) return;
        // Except drops repeats and friends already noted, so no gift earns twice. The list is
        // fixed before giftSendIDs, which the query reads, grows.
        var friends = rows.Select(static row => (long)row.FriendId).Except(giftSendIDs).ToList();
        giftSendIDs.AddRange(friends);
        UpdateFriendPoint(friends.Count * Gift.PointsForSending);
        UpdateGiftList();
    }

    /// <summary>Up to the first one that there is no room for.</summary>
    void ReceiveGifts(IEnumerable<Parameter> rows)
    {
        if (isApi) return;
        foreach (var row in rows)
        {
            // A gift that is already taken or missing from the gift table is passed over and
            // doesn't stop the rest.
            if (giftReceiveIDs.Contains(row.GiftSendID) || Gift.Find(row.GiftInfo) is not { } gift) continue;
            if (!TryAdd(gift))
            {
                CommonUIManager.Instance.OpenItemOverflowWarningDialog();
                break;
            }
            giftReceiveIDs.Add(row.GiftSendID);
        }
        // TryAdd has already raised FriendPoint, so just the number on screen has to follow.
        CountFriendPoint();
        // Waits until the loop is over, since rows may be read straight from the list that this
        // refills.
        UpdateGiftList();
        if (CommonUIManager.Instance.HeaderRenderer is not { Exists: true } header) return;
        header.ApplyAssetsAreaMapSoul(HeaderRenderer.UpdateType.Zell, Zel);
        header.ApplyAssetsAreaMapSoul(HeaderRenderer.UpdateType.BlueSouls, BlueSouls);
        header.ApplyAssetsAreaMapSoul(HeaderRenderer.UpdateType.RedSouls, RedSouls);
    }

    void ShowSetGift()
    {
        // Null again once the dialog closes, so one is open at a time.
        if (setGiftDialog != null) return;
        setGiftDialog = UIFriendSetGiftDialog.CreateInstance(setGiftTemplate);
        setGiftDialog.EnterModal(Wording.Of(FriendMsg.SetGift), LayerTypes.High, dialog =>
        {
            if (dialog.SelectItem != null) UpdateGiftIcon(dialog.SelectItem.GiftID);
            setGiftDialog = null;
        });
        setGiftDialog.Setup(setGiftID, setGiftDialog.SetSelectFarme);
    }

    void UpdateGiftIcon(int giftID)
    {
        // Stays on the page until IsSendApi finds it different from the stored GiftID.
        setGiftID = giftID;
        Gift.Find(giftID)?.Show(giftIcon, giftNameText, giftNumText);
    }
}
