/*
 * Handles what the player does with other players on the friend page: searching by id, asking for
 * suggestions, opening a profile, and sending, accepting or refusing applications. The list and
 * the search panel call these handlers, and Request carries their calls to the server and drops
 * the answer once the page has been left. A search also holds isClick, which blocks further
 * searches and row taps. After an application is sent, accepted or refused, UpdatePlayers redraws
 * the list and its badge.
 */
using Tessary.UI.Shop;
using static Tessary.UI.Data.UIProfileData;
using static Tessary.UI.Friend.UIFriendListItem;

namespace Tessary.UI.Friend;

/// <summary>Searches, profiles and applications go to the server at once, unless it is being asked already.</summary>
public sealed partial class UIFriendPage
{
    /// <summary>A player is being fetched, or their profile is open.</summary>
    bool isClick;

    void OnFriendSearch()
    {
        friendSearch.OnShow(true);
        FadeList(SearchGroup, true);
    }

    void OnIDSearch(string id)
    {
        if (isClick || ConnectManager.IsAwaited) return;
        if (id == "") MessageBox.Tell(FriendMsg.SearchTitle, FriendMsg.EnterId);
        else if (id == Store.UserInfo.FriendID) MessageBox.Tell(FriendMsg.SearchTitle, FriendMsg.OwnId);
        else Search(id, () => ShowResults(isSearchDispList: true));
    }

    /// <summary>The next suggestions; the server is asked only when all that it gave were shown.</summary>
    void OnNearRank()
    {
        if (itemList.IsApiSearch) ShowResults(isSearchDispList: false);
        else Request(new FriendSuggestRequest(), _ =>
        {
            itemList.IsApiSearch = true;
            ShowResults(isSearchDispList: false);
        });
    }

    void ShowResults(bool isSearchDispList)
    {
        // The answer may arrive after the player has changed tabs; without this check the results
        // would fade in over the other category.
        if (category != FriendCategory.Search) return;
        FadeList(ListGroup, false);
        itemList.Setup(category, true, 0, isSearchDispList);
    }

    void OnClickPanel(Parameter param)
    {
        if (isClick) return;
        // The type is stored before the profile opens, because that page reads it on entering to
        // choose its buttons. A friend tapped in the list or among the gifts gets FriendInfo,
        // anyone else there ReadOnly.
        var selectType = category switch
        {
            FriendCategory.Application => UIProfileType.FriendAgreement,
            FriendCategory.Search => UIProfileType.FriendRequest,
            _ => param.IsFriend ? UIProfileType.FriendInfo : UIProfileType.ReadOnly,
        };
        Search(Wording.Plain(param.FriendId), () =>
        {
            Store.SetProfileDataFromFriendData(selectType);
            Pages.ShowPage(UIPageManager.Page.Profile, false);
        });
    }

    /// <summary>
    /// Request returns true only if the call went out, so a search that was not sent leaves isClick
    /// false.
    /// </summary>
    void Search(string searchID, Action found) => isClick = Request(new FriendSearchRequest(searchID), succeeded =>
    {
        if (succeeded) found();
        // This runs after found, so isClick stays set if a profile has just become the active
        // page, and Show(true) clears it on return. After an id search that only lists players it
        // is false again at once.
        isClick = Pages.activePage == UIPageManager.Page.Profile;
    });

    void OnSendFriend(Parameter param) => MessageBox.Confirm(FriendMsg.RequestTitle, FriendMsg.RequestQuestion,
        () => Request(new FriendSendRequest(param.FriendId), succeeded =>
        {
            UpdatePlayers(0);
            if (succeeded) Announce(param);
        }));

    /// <summary>
    /// Both friend lists must have room before the server is asked. With FriendCnt 30 and
    /// FriendCapacity 30, the player is told that the other list is full and nothing is sent.
    /// </summary>
    void OnAgreeFriend(Parameter param)
    {
        if (Store.FriendLeadUnitInfoList.Count >= UIFriendList.OwnCapacity)
            MessageBox.Tell(FriendMsg.RequestTitle, FriendMsg.OwnListFull);
        else if (param.FriendCnt >= param.FriendCapacity)
            MessageBox.Tell(FriendMsg.RequestTitle, FriendMsg.OtherListFull);
        else Request(new FriendAgreeRequest(param.FriendId), succeeded =>
        {
            UpdatePlayers(0);
            if (succeeded) Announce(param);
        });
    }

    /// <summary>
    /// Only a refusal that succeeded passes the player's id on to the list and the badge count;
    /// otherwise both get 0, as after the other requests.
    /// </summary>
    void OnRejectFriend(Parameter param) =>
        Request(new FriendRefuseRequest(param.FriendId), succeeded => UpdatePlayers(succeeded ? param.FriendId : 0));

    void UpdatePlayers(int throughID)
    {
        itemList.Setup(category, false, throughID, itemList.isSearchDispList);
        SetFriendAppCnt(throughID);
    }

    /// <summary>The row just leaves its list, so a line tells what has become of it.</summary>
    static void Announce(Parameter param)
    {
        if (CommonUIManager.Instance.NotificationMessage is not { Exists: true } messages) return;
        // The store is read after the answer, so it decides the wording: a player who is now among
        // the friends was befriended, anyone else only asked.
        var text = Store.FriendLeadUnitInfoList.ContainsKey(param.FriendId)
            ? FriendMsg.Befriended
            : FriendMsg.Requested;
        messages.RegisiterMessage(Wording.Of(text), null, null, UINotificationMessage.Point.Center, null);
    }

    /// <param name="ended">Told whether it succeeded, unless the page was left meanwhile.</param>
    /// <returns>It was sent.</returns>
    bool Request(BaseRequest request, Action<bool> ended)
    {
        // When another call is awaited, nothing is queued and ended is never called, so callers
        // learn of it only from the result.
        if (ConnectManager.IsAwaited) return false;
        ServerCall.Send(this, request, () => End(true), () => End(false));
        return true;

        void End(bool succeeded)
        {
            if (!isExitPage) ended(succeeded);
        }
    }
}
