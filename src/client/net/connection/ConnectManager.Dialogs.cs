/*
 * Tells the player about failed transfers, server messages and item overflow, in routines that
 * Serve yields to. Each routine opens a host dialog and then idles frame by frame until the
 * button's callback sets a local flag or isEnding is set. TellMessage also leaves results in
 * shared fields: Serve reads command to decide whether to send again, and isLeaving holds back the
 * queue until LetGo clears it.
 */
using Ovrane.Localization;
using Vantrel.Platform;
using static Tessary.Data.ResponseMessage;

namespace Tessary.Connect;

/// <summary>What the player reads of a failure, and where it leads.</summary>
public sealed partial class ConnectManager
{
    /// <summary>The error code as a small line under a message.</summary>
    public static string InsertErrorCodeTag(string code) => $"<line-height=55%><size=70%><br>[{code}]</size>";

    /// <summary>With room between them.</summary>
    static string WithCode(string message, string code) => $"{message}<line-height=30%><br>{InsertErrorCodeTag(code)}";

    /// <summary>
    /// Nothing usable came back. The player can try again; when that makes no sense, only the title is left.
    /// </summary>
    IEnumerator TellFailure(BaseRequest asked, bool isFinal)
    {
        // Serve asks for the final form after two garbled replies in a row. Its button reboots the
        // game and leaves isRead false, so the loop below doesn't end by that press.
        var text = isFinal ? UiBuiltInMsg.MSG_BUILTIN_ERROR_002 : UiBuiltInMsg.MSG_BUILTIN_ERROR_003;
        var button = isFinal ? UiBuiltInMsg.MSG_BUILTIN_CMN_10000003 : UiBuiltInMsg.MSG_BUILTIN_ERROR_004;
        var isRead = false;
        Host.ShowMessageBox(Host.GetUiMsg(UiBuiltInMsg.MSG_BUILTIN_ERROR_001),
            WithCode(Host.GetUiMsg(text), asked.GetErrorCode()), Host.GetUiMsg(button), noClose: false,
            isFinal ? Host.RebootGame : () => isRead = true);
        while (!isRead && !isEnding) yield return null;
    }

    /// <summary>
    /// Serve runs this before it accepts the call, so whoever waits for the call goes on only after
    /// the dialog is closed.
    /// </summary>
    IEnumerator TellOverflow()
    {
        var isRead = false;
        Host.OpenItemOverflowInfoDialog(() => isRead = true);
        while (!isRead && !isEnding) yield return null;
    }

    /// <summary>Shows the server's message and carries its command out.</summary>
    IEnumerator TellMessage(BaseRequest asked)
    {
        var message = ResponseMessage.Instance;
        var isKnown = message.MessageType is >= MSG_TYPE.TYPE_NORM and <= MSG_TYPE.TYPE_MAINTENANCE;
        // A type outside the known range gets its command by the side it lies on: below TYPE_NORM
        // it leads to the title, above TYPE_MAINTENANCE it counts as CMD_MESSAGE and WayOut
        // decides.
        command = isKnown ? message.MessageCmd
            : message.MessageType < MSG_TYPE.TYPE_NORM ? MSG_CMD.CMD_TITLE : MSG_CMD.CMD_MESSAGE;
        // The button's callback uses this value, not what the shared message may hold by the time
        // it is pressed.
        var url = message.RedirectUrl;
        var isRead = false;
        var code = message.ActionType.Length > 0 ? message.ActionType : asked.GetErrorCode();
        // The order counts: ShowSign takes a set isTelling as "no sign", so the waiting cover is
        // gone before the box opens.
        isTelling = true;
        ShowSign();
        Host.ShowMessageBox(
            message.MessageType switch
            {
                MSG_TYPE.TYPE_NORM => Wording.Of("メッセージ|Message"),
                MSG_TYPE.TYPE_MAINTENANCE => Wording.Of("メンテナンス|Maintenance"),
                _ when isKnown => Wording.Of("通信エラー|Connection error"),
                _ => Host.GetUiMsg(UiBuiltInMsg.MSG_BUILTIN_ERROR_001),
            },
            isKnown
                ? WithCode(Bilingual.Pick(message.Message), code)
                : Host.GetUiMsg(UiBuiltInMsg.MSG_BUILTIN_ERROR_002),
            command == MSG_CMD.CMD_RETURN ? Wording.Of("戻る|Back") : "OK",
            noClose: command == MSG_CMD.CMD_REDIRECT,
            () =>
            {
                // The page tells how to go on; here it doesn't.
                if (command == MSG_CMD.CMD_REDIRECT) Browser.Open(url);
                else isRead = true;
            });
        while (!isRead && !isEnding) yield return null;
        // When a scene change follows, both flags stay set until LetGo: no sign comes back and
        // Work starts no further call. When the screen stays or the game ends, both become false.
        isTelling = isLeaving = !isEnding && Leave(WayOut(asked));
    }

    /// <summary>
    /// The first arm that fits wins: a CMD_MESSAGE in battle is ignored even during the tutorial,
    /// and a request that would go to Top goes Home from the battle result. CMD_RETRY falls through
    /// to the last arm and keeps the screen.
    /// </summary>
    Processing WayOut(BaseRequest asked) => command switch
    {
        MSG_CMD.CMD_SHUTDOWN or MSG_CMD.CMD_TITLE => Processing.Title,
        MSG_CMD.CMD_HOME => Processing.Home,
        MSG_CMD.CMD_MESSAGE when Host.CurrentSceneType == SceneTypes.Battle => Processing.Ignore,
        MSG_CMD.CMD_MESSAGE when Host.IsRunningTutorial => Processing.Title,
        MSG_CMD.CMD_MESSAGE when asked.AfterRefusal == Processing.Top
            && Host.CurrentSceneType == SceneTypes.BattleResult => Processing.Home,
        MSG_CMD.CMD_MESSAGE => asked.AfterRefusal,
        _ => Processing.Ignore,
    };

    /// <summary>False when the screen stays.</summary>
    static bool Leave(Processing way)
    {
        // A way other than Title, Home and Ignore, such as Top, loads the current scene anew.
        if (way == Processing.Title) Host.RebootGame();
        else if (way != Processing.Ignore)
            Host.ShrinkScene(way == Processing.Home ? SceneTypes.Home : Host.CurrentSceneType);
        return way != Processing.Ignore;
    }
}
