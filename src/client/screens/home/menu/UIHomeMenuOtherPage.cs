/*
 * Builds a fixed list in two sections, the player's data and the game's small print. Entries
 * without an action serve as headings; the others open the mail list, the account dialog, a
 * message box or a web page. The base page shows them.
 */
using Tessary.Master;
using Tessary.Scene;
using Tessary.UI.Diamond;
using Tessary.UI.Login;
using Tessary.UI.Shop;

namespace Tessary.UI.Home;

/// <summary>What is seldom needed: the account, the way to the title, the small print.</summary>
public sealed class UIHomeMenuOtherPage : HomeMenuPage<UIHomeMenuOtherPage>
{
    /// <summary>
    /// Keys for GetUrlMst, not addresses. Their order is the order in the list.
    /// </summary>
    static readonly string[] articles =
    [
        UrlMstConst.TERMS_OF_USE_URL, UrlMstConst.PRIVACY_POLICY_URL, UrlMstConst.COPYRIGHT_URL, UrlMstConst.CREDIT_URL,
    ];

    [Authored] UIDeviceRegisterHomeManager accounts;

    protected override int Title => HomeMsg.Other;

    protected override IEnumerable<HomeMenuEntry> GetEntries() =>
    [
        new(Wording.Of(HomeMsg.YourData)),
        new(Wording.Of(HomeMsg.TakeAll), HomeScene.Current.OpenMailList) { Symbol = HomeMenuSymbol.Presents },
        new(Wording.Of(HomeMsg.Account), accounts.OpenAccountDialog) { Symbol = HomeMenuSymbol.Account },
        new(Wording.Of(HomeMsg.BackToTitle), AskForTitle) { Symbol = HomeMenuSymbol.Title },
        new(Wording.Of(HomeMsg.AboutTheGame)),
        new(Wording.Of(HomeMsg.PurchaseLimits), TellPurchaseLimits) { Symbol = HomeMenuSymbol.Diamond },
        .. articles.Select(static key => Article(MasterUtil.GetUrlMst(key))),
    ];

    static HomeMenuEntry Article(UrlMst row) => Article(row.NAMEValue(), row.URL_ANDValue(), HomeMenuSymbol.Page);

    /// <summary>
    /// One line for each age bracket, its age text and limit text parted by a colon.
    /// </summary>
    static void TellPurchaseLimits() => MessageBox.Tell(Wording.Of(HomeMsg.PurchaseLimits), string.Join('\n',
        UIDiamondPage.MakeAgeVerificationDatas().Select(static bracket => $"{bracket.ageMsg}: {bracket.limitMsg}")));

    /// <summary>
    /// The scene controller is looked up when the question is asked, not when it is answered.
    /// </summary>
    static void AskForTitle() =>
        MessageBox.Confirm(HomeMsg.BackToTitle, HomeMsg.AskForTitle, AppManager.Instance.SceneController.RebootGame);
}

sealed class MenuOtherDoor() : HomeMenuPageDoor<UIHomeMenuOtherPage>(UIPageManager.Page.MenuOther);
