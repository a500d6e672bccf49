namespace Tessary.UI.Home;

/// <summary>Interface texts of the home scene and its menu.</summary>
static class HomeMsg
{
    public const int News = 39000001, Menu = 39000002, Account = 39000003, BackToTitle = 39000004,
        AskForTitle = 39000005, Presents = 39000007;
}
