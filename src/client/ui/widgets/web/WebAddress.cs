using Ovrane.Localization;
using Vantrel.Platform;

namespace Tessary.UI;

/// <summary>Ways out of the game, into the device's browser.</summary>
static class WebAddress
{
    const string Friend = "{0}";

    /// <summary>Tells the address where no browser opens.</summary>
    /// <param name="url">Takes the player's ID in the place of "{0}".</param>
    public static void Open(string? url)
    {
        var address = (url ?? "").Replace(Friend, Uri.EscapeDataString(DataManager.Instance.UserInfo.FriendID ?? ""));
        if (Browser.Open(address)) return;
        ConnectHost.Current.ShowMessageBox(Wording.Of("外部リンク|Link"),
            Wording.Of("ブラウザーをひらけませんでした。|No browser could be opened.") + $"<br>{address}",
            "OK", noClose: false, static () => { });
    }
}
