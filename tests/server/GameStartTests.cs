/*
 * Plays the way from the title to the home scene with names, downloads, refusals, account transfer
 * and permissions. The tests leave the title by LeaveTitle or go the whole way with SignUp; Reboot
 * and Kill begin the game anew while the server keeps its accounts. What a test replaces, such as
 * the line to the server or the device's permissions, has to be in place before the step that uses
 * it.
 */
using Vantrel.Platform;
using static Tessary.ActionkeyConst;
using static Tessary.Data.ResponseMessage;

namespace Vantrel.Tests;

/// <summary>From the first picture to the home scene.</summary>
public sealed class GameStartTests() : PlayedGame(download: true)
{
    [Fact]
    public void ANewPlayerComesHomeAndIsKnownTheNextTime()
    {
        SignUp();
        Assert.Equal(("ヒカリ", SceneTypes.Home),
            (Store.UserInfo.HandleName, AppManager.Instance.SceneController.CurrentSceneType));

        Reboot();
        // No name is asked for this time, and a download size of 0 tells that the files of the
        // first visit are still there.
        LeaveTitle();
        Until(() => Scenes.Active.Name == nameof(SceneTypes.Home));
        Assert.Equal(0, AppManager.Instance.DownloadSize);
    }

    [Fact]
    public void WhoeverTurnsBackStandsBeforeTheTitleAgain()
    {
        LeaveTitle();
        Tap("cancel");
        LeaveTitle();
        Tap("check");
        Tap("ok");
        Tap("OK");
        See("名前を入力してください");
        Tap("OK");
        // Nine digits are typed and the last is cut off, so 12345678 is what Store holds at the
        // end.
        EnterName("123456789");
        Tap("いいえ");
        Tap("OK");
        Tap("はい");
        See("size");
        Tap("いいえ");
        // The account exists by now, so the title leads straight to the download question and no
        // longer to the terms or the name.
        LeaveTitle();
        See("size");
        Assert.Equal("12345678", Store.UserInfo.HandleName);
    }

    [Fact]
    public void TheTitleStartsTheGameOnlyWithoutDialogs()
    {
        WaitForTitle();
        var start = SceneObject.Find("start")!.Get<Button>()!;
        Tap("menu");
        // One dialog follows another, and for a moment there is none to catch a tap.
        Tap("TitleMenu(Clone)/window/news");
        for (var left = 120; left > 0; left--)
        {
            // Looks at each single frame, since the gap between two dialogs may last for only one.
            // The menu is tapped whenever it can be, which must not free the start button either.
            play.Step();
            Assert.False(start.IsInteractable);
            if (play.CanTap("menu")) play.Tap("menu");
        }
        Tap("NewsListDialog(Clone)/window/close");
        Tap("TitleMenu(Clone)/window/close");
        Until(() => start.IsInteractable);
        LeaveTitle();
        See("check");
    }

    [Fact]
    public void AClearedCacheIsFilledAgain()
    {
        SignUp();
        Reboot();
        OpenMenu("キャッシュ削除");
        Tap("はい");
        // Waits for a size above 0, the sign that the files were counted again after the cache was
        // emptied.
        Until(() => AppManager.Instance.IsAssetBundleManagerInitialized && AppManager.Instance.DownloadSize > 0);
        LeaveTitle();
        See("size");
    }

    [Fact]
    public void AnAccountMovesToAnotherDevice()
    {
        SignUp();
        CloseLoginBonus();
        var user = Store.UserInfo.UserID;
        foreach (var button in new[] { "メニュー", "その他", "データ連携", "連携を解除", "はい", "はい", "IDとパスワード" })
            Tap(button);
        EnterPasswordTwice("12345678", "12345679");
        See("パスワードが一致しません。");
        Tap("OK");
        EnterPasswordTwice("12345678", "12345678");
        See("設定完了");
        // Kept here because the id is typed in later, when the device no longer knows the account.
        var transferId = Store.UserInfo.RegisterID;
        // Without these entries the device starts like one that has never seen the player.
        foreach (var key in new[] { "UserId", "DeviceId", "HandleName", "FriendId", "InstallationId" })
            Preferences.Remove(key);
        Reboot();
        OpenMenu("データ連携");
        Tap("引き継ぐ");
        Tap("top");
        play.Type(transferId);
        Tap("bottom");
        play.Type("12345678");
        Tap("決定");
        See("ヒカリ");
        var hint = SceneObject.FindComponent<Tessary.Scene.LoginScene>()!.Owner.FindBelow("front/hint")!;
        Assert.False(hint.Active);
        // The hint is shown by hand, so that finding it hidden afterwards is the work of the
        // transfer and not its former state.
        hint.Active = true;
        Tap("引き継ぐ");
        See("連携完了");
        Assert.False(hint.Active);
        // The password is used up: from here on only the device knows the way to the account.
        Kill();
        LeaveTitle();
        Until(() => Scenes.Active.Name == nameof(SceneTypes.Home));
        Assert.Equal((user, "ヒカリ"), (Store.UserInfo.UserID, Store.UserInfo.HandleName));
    }

    [Theory]
    [InlineData(URL_BOOT, MSG_CMD.CMD_MESSAGE)]
    [InlineData(URL_INITIALIZE, MSG_CMD.CMD_MESSAGE)]
    [InlineData(URL_INITIALIZE, MSG_CMD.CMD_HOME)]
    [InlineData(URL_INITIALIZE, MSG_CMD.CMD_RETURN)]
    [InlineData(URL_CREATE_USER, MSG_CMD.CMD_MESSAGE)]
    public void ARefusalBeforeThereIsAHomeLeadsBackToTheTitle(string url, MSG_CMD command)
    {
        HttpRequest.Carrier = new RefusingLine(Machine, url, command);
        // The boot request goes out before the title can be left; the others come only after it.
        if (url != URL_BOOT) LeaveTitle();
        if (url == URL_CREATE_USER)
        {
            // An account is created only after the terms and a name, so this refusal needs a few
            // steps more.
            Tap("check");
            Tap("はい");
            EnterName("ヒカリ");
            Tap("はい");
        }
        Until(() => play.CanTap("戻る") || play.CanTap("OK"));
        Tap(command == MSG_CMD.CMD_RETURN ? "戻る" : "OK");
        // After the refusal a complete sign-up must still work from the title.
        SignUp();
    }

    [Fact]
    public void ThePlayerIsAskedForThePermissionUntilItIsGiven()
    {
        var desktop = AndroidPermissionManager.Device;
        var phone = new Phone();
        AndroidPermissionManager.Device = phone;
        try
        {
            foreach (var (title, button) in new[] { ("はじめに", "OK"), ("許可のお願い", "OK"), ("終了する", "設定を開く") })
            {
                // Counted before the tap, so that the wait ends with the visit this button causes
                // and not with a former one.
                var asked = phone.Visits.Count;
                See(title);
                Tap(button);
                Until(() => phone.Visits.Count > asked);
                // The question and the settings lie outside the game; pausing and resuming stands
                // for going there and coming back, after which the permission is looked at again.
                Engine.SetPaused(true);
                Engine.SetPaused(false);
            }
            WaitForTitle();
            Assert.Equal(["question", "question", "settings"], phone.Visits);
        }
        finally
        {
            // The device is static and would otherwise stay a phone for the tests that follow,
            // even after a failure.
            AndroidPermissionManager.Device = desktop;
        }
    }

    void EnterPasswordTwice(string first, string again)
    {
        See("パスワードの設定");
        Tap("bottom");
        play.Type(first);
        Tap("OK");
        See("パスワードの確認");
        Tap("top");
        play.Type(again);
        Tap("OK");
    }

    void OpenMenu(string entry)
    {
        WaitForTitle();
        Tap("menu");
        Tap(entry);
    }

    /// <summary>Its owner refuses twice, the second time for good, and gives in at the settings.</summary>
    sealed class Phone : IAndroidPermissions
    {
        public List<string> Visits { get; } = [];

        public bool IsGranted(string permission) => Visits.Contains("settings");

        /// <summary>
        /// True only after the first refusal, which brings the second text. Before any question and
        /// after the final refusal it is false, and the latter leads to the settings.
        /// </summary>
        public bool ShouldExplain(string permission) => Visits.Count == 1;

        public void Request(IReadOnlyList<string> permissions) => Visits.Add("question");

        public void OpenSettings() => Visits.Add("settings");
    }
}
