/*
 * Shows an error box with one button for trouble with storage. The two public methods without
 * parameters hand the host's RebootGame to that box, while TellAndRetry hands over the caller's
 * own action, so play can go on.
 */
using Ovrane.Localization;

namespace Tessary.Resources;

/// <summary>What the player reads when something can't be written or read.</summary>
public static class DiskNotice
{
    /// <summary>
    /// Each text holds Japanese, then English, parted by a bar; Wording.Of gets the whole string,
    /// so keep that order.
    /// </summary>
    const string Full = "容量不足です。タイトルに戻ります。|There is not enough storage. Returning to the title.";
    const string NotKept = "保存できません。空き容量を確認してください。|Your progress can't be saved. Please free some storage.";

    const string Damaged = "ゲームのデータが読み込めません。タイトルに戻り、もう一度ダウンロードします。"
        + "|The game's data can't be read.\nReturning to the title\nto download it again.";

    /// <summary>
    /// Looked up at each use, so no host is held here.
    /// </summary>
    static IConnectHost Host => ConnectHost.Current;

    public static void TellAndReboot() => TellAndReboot(Full);

    public static void TellDamageAndReboot() => TellAndReboot(Damaged);

    public static void TellAndRetry(Action retry) =>
        Tell(NotKept, Host.GetUiMsg(UiBuiltInMsg.MSG_BUILTIN_ERROR_004), retry);

    static void TellAndReboot(string text) =>
        Tell(text, Host.GetUiMsg(UiBuiltInMsg.MSG_BUILTIN_CMN_10000003), Host.RebootGame);

    static void Tell(string text, string button, Action read) =>
        Host.ShowMessageBox("error", Wording.Of(text), button, noClose: false, read);
}
