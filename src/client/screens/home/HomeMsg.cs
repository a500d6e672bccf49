/*
 * Holds the numbers that Wording.Of turns into the texts of the home and its menu, such as News
 * for the title of a HomeWay.
 */
namespace Tessary.UI.Home;

/// <summary>Interface texts of the home scene and its menu.</summary>
static class HomeMsg
{
    public const int News = 39000001, Menu = 39000002, Account = 39000003, BackToTitle = 39000004,
        AskForTitle = 39000005, Presents = 39000007, Friends = 39000011, Profile = 39000012, Help = 39000013,
        Links = 39000014, Other = 39000015, TakeAll = 39000016, PurchaseLimits = 39000017, Shortcuts = 39000020,
        NoShortcut = 39000022, YourData = 39000024, AboutTheGame = 39000025;
}
