/*
 * Drives the played game's home screen from sign-up on and checks its presents, news, badges,
 * login bonus, footer and menu through taps and the shared Store. Most scenarios begin with SignUp
 * and CloseLoginBonus, which Arrive bundles with a wait for the quest button. The helpers at the
 * bottom end in waits, so a following tap meets a screen that has settled. Badge reads what the
 * player sees, while the Store tells what the game holds, and several tests compare the two. The
 * order inside a scenario matters, since later counts build on what earlier taps received, read or
 * deleted.
 */
using System.ComponentModel;
using Tessary.Scene;
using Tessary.UI.Home;
using Vantrel.Platform;

namespace Vantrel.Tests;

/// <summary>Presents, news and the menu.</summary>
public class HomeTests : PlayedGame
{
    const string Present = "入局祝い", Letter = "局長より", Clock = "大時計は止まっています", Menu = "メニュー";

    static UIPageManager Pages => UIPageManager.Instance;

    /// <summary>
    /// OpenFromMenu and GoHome wait for this before they act. A page transition, the double-input
    /// check, a running connection or an open common window each make it false, as a tap or key
    /// sent then could be lost.
    /// </summary>
    static bool IsAtRest => !Pages.IsSomePageTransitionBusy() && !Pages.IsDoubleInputCheck() && !ConnectManager.IsAtWork
        && SceneObject.FindComponent<UICommonWindow>() == null;

    /// <summary>
    /// The second push comes while Home is again the scene and its connection is still at work, so
    /// the start is interrupted halfway. The map must open all the same.
    /// </summary>
    [Fact]
    public void AHomeThatIsLeftWhileItStartsLeadsOn()
    {
        SignUp();
        CloseLoginBonus();
        AppManager.Instance.SceneController.PushScene(SceneTypes.Home, null, null);
        Until(() => !IsIn(SceneTypes.Home));
        Until(() => IsIn(SceneTypes.Home) && ConnectManager.IsAtWork);
        HomeScene.Current.ScenePush(SceneTypes.AreaMap);
        Until(IsOnMap);
    }

    [Fact]
    public void TheCoverTakesTapsUntilItHasGone()
    {
        SignUp();
        CloseLoginBonus();
        HomeScene.Current.ScenePush(SceneTypes.Home);
        var cover = CommonUIManager.Instance;
        Until(() => cover.Fader.HidesAll);
        // The cover is first waited for at full opacity and then at the start of its fading, so
        // the loop below covers just the frames in which the footer is visible but must not
        // answer.
        Until(() => !cover.Fader.HidesAll);
        while (cover.IsShowFader())
        {
            Assert.False(play.CanTap("編成"));
            play.Step();
        }
        Until(() => play.CanTap("編成"));
    }

    [Fact]
    public void TheBackKeyClosesALogInBonus()
    {
        SignUp();
        Until(() => play.Sees("毎日の差し入れ"));
        // Steps frame by frame until the quest button answers. Escape is pressed only while the
        // bonus is seen, and the quit question must not show up in any of these frames, which it
        // would if the key reached Home beneath the bonus.
        for (; !play.CanTap("quest"); Step())
        {
            if (play.Sees("毎日の差し入れ")) play.Press(Key.Escape);
            Assert.False(play.Sees("アプリ終了"));
        }
    }

    [Fact]
    public void ALinkWithoutABrowserTellsItsAddress()
    {
        SignUp();
        CloseLoginBonus();
        // Stands in for a system that cannot start a browser. The game has to catch the exception
        // and show the address as text instead.
        Browser.Show = static _ => throw new Win32Exception();
        Tap(Menu);
        Tap("links");
        Tap("四風郵便\n公式サイト");
        See("ブラウザーをひらけませんでした。\nhttps://vantrel.example/");
    }

    [Fact]
    public void HomeAsksForNewsOnlyWhileNothingLiesOverIt()
    {
        SignUp();
        CloseLoginBonus();
        Tap("missions");
        Until(() => play.CanTap("window/close"));
        // Makes the periodic home request overdue at once. With the missions window open, 60
        // frames must pass without a connection; closing the window must then start one.
        AppManager.Instance.HomeCycleConnectElapsedTime = float.MaxValue;
        for (var frame = 0; frame < 60; frame++, Step()) Assert.False(ConnectManager.IsAtWork);
        Tap("window/close");
        Until(() => ConnectManager.IsAtWork);
        // The request runs in the background: a connection is at work, yet the game does not count
        // as waiting for it.
        Assert.False(ConnectManager.IsAwaited);
    }

    [Fact]
    public void TheFooterTakesNoTapOnTheWayToTheTitle()
    {
        SignUp();
        CloseLoginBonus();
        Until(() => play.CanTap("編成"));
        AppManager.Instance.SceneController.RebootGame();
        // The assertion sits inside the condition so that it is checked again on each evaluation,
        // from the reboot until the title's start button answers.
        Until(() =>
        {
            Assert.False(play.CanTap("編成"));
            return play.CanTap("start");
        });
    }

    [Fact]
    public void APresentIsGrantedOnceAndOnlyWhatWasOpenedIsDeleted()
    {
        Arrive();
        // Both start values are kept because the checks below are relative. With 5 mails, the
        // count goes from 5 to 4 once the letter is deleted, and to 3 once the received present is
        // removed too.
        var zel = Store.UserTeamInfo.zel;
        var mails = Badge("presents");
        Tap("presents");
        Tap(Present);
        Assert.Equal(mails, Store.UserMailInfoList.Count);
        Tap("受け取る");
        Until(() => play.CanTap("削除する"));
        Assert.Equal(zel + 500, Store.UserTeamInfo.zel);
        play.Press(Key.Escape);
        Until(() => play.CanTap("remove"));
        // Asks the server again for presents that are already marked as done. The zel must stay at
        // 500 above the start, so a repeated request grants nothing.
        foreach (var mail in Store.UserMailInfoList.FindAll(static mail => mail.ReceiveType == UserMailInfo.Done))
            Ask(new MailReceiveRequest(MailReceiveRequest.UserMailOpeWayReceiveSingle, $"{mail.MailId}"));
        Assert.Equal(zel + 500, Store.UserTeamInfo.zel);

        Tap(Letter);
        Until(() => play.CanTap("削除する"));
        // A poll is under way when the player deletes.
        ServerCall.SendAlone(new CycleHomeUpdate());
        Tap("削除する");
        Until(() => SceneObject.FindComponent<UIMessageDetailDialog>() == null);
        Assert.Equal(mails - 1, Store.UserMailInfoList.Count);

        // The bulk removal has to take the present that was received earlier and leave the
        // unopened mails. The comparison below therefore expects mails - 2 entries, each still
        // New.
        Tap("remove");
        Tap("control");
        Until(() => SceneObject.FindComponent<UIMessageErrorDialog>() == null);
        Assert.Equal(Enumerable.Repeat(UserMailInfo.New, mails - 2),
            Store.UserMailInfoList.Select(static mail => mail.ReceiveType));
        GoHome();
        Assert.Equal(mails - 2, Badge("presents"));

        OpenFromMenu("other");
        Tap("プレゼントをまとめて受け取る");
        // The header drops its plus sign on this page, and with it the way to the crystal shop.
        // The last assertion of the test checks that both are back at Home.
        Until(() => play.CanTap("takeAll") && !play.Sees("diamonds/plus"));
        Assert.False(CommonUIManager.Instance.HeaderRenderer!.LeadsToCrystalShop);
        Tap("takeAll");
        Until(() => Store.UserMailInfoList.TrueForAll(static mail => mail.ReceiveType == UserMailInfo.Done));
        Tap("front/back");
        Until(() => IsIn(SceneTypes.Home) && play.CanTap("quest"));
        Assert.Equal(0, Badge("presents"));
        Assert.True(play.Sees("diamonds/plus") && play.CanTap("diamonds"));
    }

    [Fact]
    public void NewsReadAtHomeStayReadAndThoseReadOnTheTitleStayNew()
    {
        Arrive();
        var fresh = Badge("toNews");
        Assert.Equal(Store.NoticeMstList.Count, fresh);
        // Reading an item in the title's news list must not lower the badge at Home, so the same
        // count is expected after the restart. The same reading done from Home lowers it by one,
        // and that has to outlast another restart.
        Restart(onTitle: () =>
        {
            Tap("menu");
            Tap("news");
            ReadClock();
            Tap("NewsListDialog(Clone)/window/close");
            Tap("TitleMenu(Clone)/window/close");
        });
        Assert.Equal(fresh, Badge("toNews"));

        Tap("toNews");
        ReadClock();
        GoHome();
        Assert.Equal(fresh - 1, Badge("toNews"));
        Restart(onTitle: null);
        Assert.Equal(fresh - 1, Badge("toNews"));
    }

    [Fact]
    public void HomeTellsOfTheFreeDrawAndOfNewGoods()
    {
        const string draw = "footer_bt_05_off/front/notice";
        Arrive();
        Assert.True(play.Sees(draw));
        // To a new player only goods are new that come later.
        Assert.Equal(0, Badge("toShop"));
        // Forgetting which goods were seen makes the present ones count as new. OnEdited announces
        // the direct change, and the two steps give the badge time to be redrawn.
        Store.UserShopSwitchInfoList.Clear();
        Store.OnEdited();
        play.Step(2);
        Assert.NotEqual(0, Badge("toShop"));
        // Picks the draw by its filled CycleInfo instead of a fixed id. Once it is used, the
        // footer's notice has to go out.
        Ask(new GachaExeRequest(
            Store.GachaDetailMstList.Find(static draw => draw.CycleInfo != "").GachaDetailID, 1, ""));
        play.Step(2);
        Assert.False(play.Sees(draw));
    }

    [Fact]
    public void TheMenuLeadsEverywhereAndKeepsItsShortcuts()
    {
        Arrive();
        foreach (var (entry, page) in (ReadOnlySpan<(string, string)>)
        [
            ("presents", "UIMessageSelectPage"), ("news", "UINewsListPage"), ("belongings", "UIBelongingsSelectPage"),
            ("stories", "UIUnitStorySelectUnitPage"), ("shop", "UIShopPage"), ("help", "UIHomeMenuHelpPage"),
            ("friends", "UIFriendPage"), ("profile", "UIProfilePage"), ("other", "UIHomeMenuOtherPage"),
            ("links", "UIHomeMenuExternalLinkPage"),
        ])
        {
            OpenFromMenu(entry);
            // The page is compared by the name of its type, and the stack must hold one page, so
            // going from entry to entry does not pile pages up.
            Until(() => Pages.GetPage(0)?.GetType().Name == page);
            Assert.Equal(1, Pages.GetPageStackCount());
            // These hide the footer.
            if (entry is "profile" or "stories") GoHome();
        }
        // The links page was the last entry of the loop and is still open here.
        Tap("四風郵便\n公式サイト");
        Assert.Equal([new Uri("https://vantrel.example/")], Machine.Pages);
        OpenFromMenu("help");
        Tap("バトル");
        See("ブレイク");
        Assert.False(play.Sees("Fighting"));
        Tap("閉じる");
        GoHome();

        // The postcard is put straight into the Store, as no step of this test earns one. It has
        // to be there before the menu opens and offers it for a slot.
        Store.UserItem.ItemImportantInfoList[2201] = new() { ItemImportantID = 2201, Possession = 1 };
        Store.OnEdited();
        Tap(Menu);
        foreach (var slot in (string[])["slot0", "slot2"])
        {
            Tap(slot);
            Tap("風見の丘の絵はがき");
        }
        // The postcard is chosen for slot0 and then for slot2. The first four fields must read 0,
        // 0, 2201, 0, so the second choice leaves the item's id in the third field and none in the
        // first.
        Assert.StartsWith("0:0:2201:0", Store.MenuSetting.GetString());
        Tap("slot2");
        Until(() => SceneObject.FindComponent<UIItemDetailDialog>() != null);
    }

    /// <summary>
    /// Needs Home's top to be present, since a missing node ends in an exception. A null text
    /// converts to 0, while a text that is no number throws.
    /// </summary>
    static int Badge(string icon) => Convert.ToInt32(
        SceneObject.FindComponent<UIHomeTop>()!.Owner.FindBelow($"{icon}/notice/value")!.Get<Label>()!.Text, null);

    void Arrive()
    {
        SignUp();
        CloseLoginBonus();
        Until(() => play.CanTap("quest"));
    }

    /// <summary>
    /// Passing null goes through the title without doing anything there. An action given has to
    /// close its own windows, because LeaveTitle follows at once.
    /// </summary>
    void Restart(Action? onTitle)
    {
        Reboot();
        WaitForTitle();
        onTitle?.Invoke();
        LeaveTitle();
        Until(() => IsIn(SceneTypes.Home) && play.CanTap("quest"));
    }

    /// <summary>
    /// Expects an open news list, at Home or on the title, and hands it back open: the last wait
    /// ends when the item can be tapped again.
    /// </summary>
    void ReadClock()
    {
        Tap("重要");
        Tap(Clock);
        See("お願い");
        Tap("閉じる");
        Until(() => play.CanTap(Clock));
    }

    /// <summary>
    /// Waiting for the menu to close keeps callers from looking at the page while the menu is still
    /// above it.
    /// </summary>
    void OpenFromMenu(string entry)
    {
        Until(() => IsAtRest);
        Tap(Menu);
        Tap($"window/{entry}");
        Until(() => !Pages.IsOpenHomeMenu);
    }

    /// <summary>
    /// Escape is pressed once, so it must not fall into a transition or the back button's
    /// animation. It returns only when no connection is running, which leaves badges and Store
    /// settled for the caller.
    /// </summary>
    void GoHome()
    {
        Until(() => IsAtRest && !CommonUIManager.Instance.IsAnimateBackButton());
        play.Press(Key.Escape);
        Until(() => play.CanTap("quest") && !ConnectManager.IsAtWork);
    }
}
