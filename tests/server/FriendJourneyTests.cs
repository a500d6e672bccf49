/*
 * Plays the friend pages and the own profile by touch and compares what they show with Store. The
 * constructor brings each test home as a new player with two requests waiting, from Koharu and
 * Bellamy; further friends are made beforehand with Ask, then OpenFriends shows the page. Listed
 * and Purse read the list's rows and the player's goods afresh at each use, so a test that needs a
 * former state keeps a copy. Gift points show on the page first and reach the purse when it is
 * left.
 */
using Tessary.UI.Friend;
using Tessary.UI.Profile;
using Tessary.UI.Unit;
using static Tessary.UI.UIPageManager;

namespace Vantrel.Tests;

public sealed class FriendJourneyTests : PlayedGame
{
    /// <summary>They give a cookie, zel, blue souls and friend points.</summary>
    const int Minato = 200000001, Nagi = 200000002, Sora = 200000003, Komari = 200000011;
    const int Koharu = 200000028, Bellamy = 200000029, Cookie = 400010;

    public FriendJourneyTests()
    {
        SignUp();
        CloseLoginBonus();
    }

    static UIPageManager Pages => UIPageManager.Instance;

    static UIFriendList List => UIFriendPage.Instance!.Owner.GetBelow<UIFriendList>(includeInactive: true)!;

    /// <summary>
    /// Follows Orders and looks each row up in Datas, so the ids come as the player sees them,
    /// sorted and filtered.
    /// </summary>
    static int[] Listed =>
        [.. List.Orders.Select(static row => ((UIFriendListItem.Parameter)List.Datas[row]!).FriendId)];

    /// <summary>
    /// Someone who owns no cookie has no entry for it, which counts as 0 here.
    /// </summary>
    static (int Zel, int Blue, int Points, int Cookies) Purse => (Store.TotalZel, Store.UserItem.SoulInfo.Blue,
        Store.UserTeamInfo.FriendPoint,
        ItemDataHolder.GetData(Cookie, CmnItemType.CmnItemTypeItemMaterial)?.possession ?? 0);

    [Fact]
    public void PlayersAreFoundAskedAcceptedMarkedAndDeleted()
    {
        OpenFriends();
        Until(() => Store.FriendLeadUnitInfoResList.ContainsKey(Bellamy));
        var asking = Store.FriendLeadUnitInfoResList;
        // Only the client's copy is changed, to make Bellamy's friend list look full; the entry is
        // replaced as a whole.
        asking[Bellamy] = asking[Bellamy] with { FriendCnt = 99 };
        Tap("requestsTab");
        // Rows count from 0: Koharu is in row 0 and Bellamy in row 1, so declining row 1 leaves
        // Koharu.
        TapRow(1, "accept");
        See("相手のフレンドがいっぱいです。");
        Tap("OK");
        TapRow(1, "decline");
        Until(() => Listed is [Koharu]);
        Tap("accept");
        See("届いている申請はありません。");

        Tap("searchTab");
        Tap("find");
        See("IDを入力してください。");
        Tap("OK");
        Search(Store.UserInfo.FriendID);
        See("ご自身のIDとなります。\nIDをご確認の上、再度ご入力ください。");
        Tap("OK");
        Search("123");
        Tap("戻る");
        Search($"{Minato}");
        Tap("ask");
        Tap("はい");
        Until(() => Store.FriendLeadUnitInfoList.ContainsKey(Minato) && !play.Sees("ask"));
        Assert.Equal([Minato], Listed);
        TapBack();
        Tap("suggest");
        Until(() => Listed.Length == 10);
        var first = Listed;
        Tap("more");
        Until(() => Listed.Length == 8);
        // The second set of suggestions may repeat neither the first ten nor the two who are
        // friends already.
        Assert.Empty(first.Append(Minato).Append(Koharu).Intersect(Listed));

        Tap("listTab");
        Assert.Equal([Koharu, Minato], Listed);
        Tap("こはる");
        Tap("favourite");
        TapBack();
        Until(() => Store.FriendLeadUnitInfoList[Koharu].IsFavorite && Pages.activePage == Page.Friend);
        Tap("こはる");
        Tap("arkLook");
        // The back button counts only when no page is moving any more and the top page lets itself
        // be closed.
        Until(() => !play.Sees("arkLook") && !Pages.IsSomePageTransitionBusy()
            && Pages.GetPage(0)!.CanHideByBackButton(default));
        TapBack();
        Tap("unitLook");
        See("ステータス");
        Until(() => UIUnitDetail.Instance!.CanHideByBackButton(default));
        TapBack();
        Until(() => play.CanTap("favourite"));
        // A favourite cannot be removed; the mark has to be taken off before the button works.
        Assert.False(
            UIProfilePage.Instance!.Owner.FindBelow("content/sheet/remove")!.Get<UIProxyButton>()!.IsSelectable());
        Tap("favourite");
        Tap("remove");
        Tap("はい");
        Until(() => Listed is [Minato]);
        See("1/10");
    }

    [Theory, InlineData("requestsTab", "accept"), InlineData("requestsTab", "decline"), InlineData("sendTab", "send")]
    public void ADoubleTapIsMeantForOnePlayer(string tab, string button)
    {
        // They become friends at once, which gives the sending tab its two rows. The request tabs
        // have theirs from the start.
        foreach (var id in (int[])[Minato, Nagi]) Ask(new FriendSendRequest(id));
        OpenFriends();
        if (tab == "sendTab") Tap("giftsTab");
        Tap(tab);
        Until(() => play.CanTap(button));
        var list = Aim.Find(button).GetAbove<UIItemGrid>()!;
        Assert.Equal(2, list.NumDatas);
        // The place is taken once. After the first tap the other player's row moves up to it, and
        // the second tap, ten frames later, must not count for that player.
        var at = Aim.At(list.GetRendererByOrder(0)!.Owner.FindBelow(button)!);
        for (var taps = 0; taps < 2; taps++)
        {
            play.Step(10);
            play.Tap(at);
        }
        // Leaves time for a wrongly accepted second tap to show. The single tap afterwards is
        // meant and must work again.
        play.Step(60);
        Assert.Equal(1, list.NumDatas);
        Tap(button);
        Until(() => list.NumDatas == 0);
    }

    [Fact]
    public void AFilterKeepsTheFriendsWhoseLeadUnitFitsIt()
    {
        const int Ren = 101001;
        foreach (var id in (int[])[Minato, Nagi, Sora, Komari]) Ask(new FriendSendRequest(id));
        OpenFriends();
        var all = Listed;
        Tap("pane/filter");
        Tap("types/soldier");
        Tap("window/decide");
        Until(() => Listed.Length < all.Length);
        // An empty list would be shorter than the full one as well, so the wait alone proves too
        // little.
        Assert.NotEmpty(Listed);
        Assert.Equal(all.Where(id => Store.FriendLeadUnitInfoList[id].UnitDressID == Ren), Listed);
    }

    [Fact]
    public void GiftsCountOnceByEachWayOut()
    {
        foreach (var id in (int[])[Minato, Nagi, Sora, Komari, 200000021]) Ask(new FriendSendRequest(id));
        var before = Purse;
        OpenFriends();
        Tap("ownGift");
        Tap("へそくり");
        play.Press(Key.Escape);
        Tap("giftsTab");
        Tap("sendTab");
        Tap("send");
        Tap("sendAll");
        See("100");
        // Five gifts of 20 points are shown as 100, but the purse is untouched as long as the page
        // stays open.
        Assert.Equal(before, Purse);

        // A friend who is deleted takes the points along.
        Tap("listTab");
        Tap("Pip");
        Tap("remove");
        Tap("はい");
        See("80");
        Until(() => play.CanTap("extend"));
        // Leaving by the footer is the first way out; the menu and the back key follow below, and
        // none of them may count the points twice.
        Tap("ユニット");
        Until(() => Pages.activePage == Page.Unit);
        Assert.Equal((2, before.Points + 80), (Store.UserTeamInfo.GiftID, Purse.Points));
        // The four known friends have each sent something back.
        Assert.Equal(4, UIFriendGiftList.GetReceiveCnt(null));

        OpenFriends();
        Tap("giftsTab");
        Tap("sendTab");
        See("きょうギフトを贈れるフレンドはいません。");
        Tap("receiveTab");
        Tap("receive");
        Tap("メニュー");
        // The count drops on the page before the request is done, so the wait also covers the
        // connection.
        Until(() => UIFriendGiftList.GetReceiveCnt(null) == 3 && !ConnectManager.IsAtWork);
        Tap("close");
        Tap("receiveAll");
        See("届いているギフトはありません。");
        See("90");
        play.Press(Key.Escape);
        Until(() => UIFriendGiftList.GetReceiveCnt(null) == 0);
        // The 90 points are 80 for the gifts sent and 10 received from Komari; the zel, souls and
        // cookie come from the other three.
        Assert.Equal((before.Zel + 300, before.Blue + 100, before.Points + 90, before.Cookies + 1), Purse);
    }

    [Fact]
    public void GiftsAreTakenUpToTheFirstWithoutRoom()
    {
        foreach (var id in (int[])[Nagi, Sora, Komari]) Ask(new FriendSendRequest(id));
        Ask(new FriendGiftSendRequest([Nagi, Sora, Komari]));
        OpenFriends();
        var souls = Store.UserItem.SoulInfo;
        // Leaves room for 99 blue souls, one less than Sora's gift of 100.
        Store.UserItem.SoulInfo.Blue = MasterUtil.GetSoulTankLvMst(1, souls.BlueTankLv).TANK_MAX - 99;
        // The amount was changed behind the page's back, so the page is made to build its list
        // again.
        UIFriendPage.Instance!.SetListUpdate(true);
        UIFriendPage.Instance.ResumeByBackButton(default);
        Tap("giftsTab");
        Tap("receiveAll");
        See("所持上限");
        Tap("OK");
        Tap("ホーム");
        Until(() => Pages.activePage == Page.Home);
        // Nagi's zel is taken, Sora's souls do not fit, and Komari's points stay too, though they
        // would have had room: taking stops at the first that fails.
        Assert.Equal([Sora, Komari], Store.UserGiftInfoList.Select(static gift => gift.FriendIDFrom));
    }

    [Fact]
    public void TheOwnProfileIsCutToLengthAndNeedsAName()
    {
        Store.SetProfileDataFromMySelf(UIProfileData.UIProfileType.MySelf);
        Pages.ShowPage(Page.Profile, true);
        Write("nameField", " ");
        TapBack();
        See("名前を入力してください");
        Tap("OK");
        Write("nameField", "<b>Wanderer");
        Write("greetingField", new string('a', 24));
        TapBack();
        Until(() => Pages.activePage == Page.Home);
        // Eight characters remain of the name, the three of the tag included, and 23 of the 24 in
        // the greeting.
        Assert.Equal(("<b>Wande", 23), (Store.UserInfo.HandleName, Store.UserTeamInfo.IntroMsg.Length));

        var now = AppManager.Instance.TimeManager.GetNowJST();
        foreach (var (minutes, text) in (ReadOnlySpan<(int, string)>)
                 [(-5, "0分前"), (59, "59分前"), (23 * 60, "23時間前"), (25 * 60, "1日前"), (1500 * 24 * 60, "999日前")])
            Assert.Equal(text, UIProfileInfo.GetLastAccessString($"{now.AddMinutes(-minutes):yyyy-MM-dd HH:mm:ss}"));
    }

    void OpenFriends()
    {
        play.Step(30);
        Pages.ShowFriend();
        Until(() => play.CanTap("extend"));
    }

    void Search(string id)
    {
        Write("idField", id);
        Tap("find");
    }

    void Write(string field, string text)
    {
        Tap(field);
        // Selecting all lets the typed text replace the old one; Enter then ends the input.
        Aim.Find(field).Get<InputField>()!.SelectAll();
        play.Type(text);
        play.Press(Key.Enter);
    }

    static void TapRow(int order, string button)
    {
        Until(() => play.CanTap(button));
        play.Tap(List.GetRendererByOrder(order)!.Owner.FindBelow(button)!);
    }
}
