using Ovrane.Localization;
using Vantrel.Platform;
using static Tessary.Data.ResponseMessage;

namespace Tessary.Connect;

/// <summary>What the player sees of a failure, and where it leads.</summary>
public sealed partial class ConnectManager
{
    /// <summary>What an error does to the screen.</summary>
    enum Processing
    {
        Ignore = 0,
        Title = 1,
        Home = 2,
        /// <summary>Loads the current scene anew.</summary>
        Top = 3,
    }

    static readonly Dictionary<SceneTypes, Processing> sceneErrorTransitionList = new()
    {
        [SceneTypes.Battle] = Processing.Ignore,
        [SceneTypes.BattleResult] = Processing.Home,
    };

    static readonly Dictionary<string, Processing> apiErrorTransitionList = new()
    {
        ["MailReceiveRequest"] = Processing.Title,
        ["UnitDressLimitbreakRequest"] = Processing.Title,
        ["UnitDressAwakeRequest"] = Processing.Title,
        ["GachaExeRequest"] = Processing.Top,
    };

    /// <summary>Requests whose own screen tells of overflowing items.</summary>
    static readonly string[] itemOverflowDialogExceptionList = ["GachaExeRequest"];

    string CurrentErrorCode => APIErrorList.GetAPIErrorCode(currentApi!.Request.GetUrl());

    /// <summary>The error code as a small line under a message.</summary>
    public static string InsertErrorCodeTag(string code) => $"<line-height=55%><size=70%><br>[{code}]</size>";

    bool IsItemOverflowDialogException() => itemOverflowDialogExceptionList.Contains(currentApi!.Name);

    /// <summary>
    /// Nothing usable came back: the player can try again or, when that makes no sense, go to the title.
    /// </summary>
    void DispHttpErrorDialog(bool isTitle)
    {
        var text = isTitle ? UiBuiltInMsg.MSG_BUILTIN_ERROR_002 : UiBuiltInMsg.MSG_BUILTIN_ERROR_003;
        var button = isTitle ? UiBuiltInMsg.MSG_BUILTIN_CMN_10000003 : UiBuiltInMsg.MSG_BUILTIN_ERROR_004;
        state.Transition(HttpErrorWait);
        Host.ShowMessageBox(
            Host.GetUiMsg(UiBuiltInMsg.MSG_BUILTIN_ERROR_001),
            Host.GetUiMsg(text) + InsertErrorCodeTag(CurrentErrorCode),
            Host.GetUiMsg(button),
            noClose: false,
            isTitle ? Host.RebootGame : () => state.Transition(RetryWait));
    }

    /// <summary>Shows the server's message; its button carries out the server's command.</summary>
    void ShowDialog()
    {
        var message = ResponseMessage.Instance;
        var command = message.MessageCmd;
        var code = message.ActionType.Length > 0 ? message.ActionType : CurrentErrorCode;
        var text = Bilingual.Pick(message.Message) + InsertErrorCodeTag(code);
        string title;
        switch (message.MessageType)
        {
            case MSG_TYPE.TYPE_NORM:
                title = Bilingual.Pick("メッセージ|Message");
                break;
            case MSG_TYPE.TYPE_MAINTENANCE:
                title = Bilingual.Pick("メンテナンス|Maintenance");
                break;
            case MSG_TYPE.TYPE_ASSUME_ERR or MSG_TYPE.TYPE_EXCEPTON_ERR:
                title = Bilingual.Pick("通信エラー|Connection error");
                break;
            default:
                title = Host.GetUiMsg(UiBuiltInMsg.MSG_BUILTIN_ERROR_001);
                text = Host.GetUiMsg(UiBuiltInMsg.MSG_BUILTIN_ERROR_002);
                command = MSG_CMD.CMD_MESSAGE;
                break;
        }
        if (dispConnectControl) Host.ShowConnecting(false, false);
        isShowDialog = true;
        var button = command == MSG_CMD.CMD_RETURN ? Bilingual.Pick("戻る|Back") : "OK";
        Host.ShowMessageBox(title, text, button, command == MSG_CMD.CMD_REDIRECT, () =>
        {
            DialogEnd();
            if (message.MessageType < MSG_TYPE.TYPE_NORM) Host.RebootGame();
            else Execute(command, message.RedirectUrl);
        });
    }

    void Execute(MSG_CMD command, string redirectUrl)
    {
        switch (command)
        {
            case MSG_CMD.CMD_MESSAGE when !IsHasErrorTransitionIgnore():
                ExecuteErrorTransition();
                break;
            case MSG_CMD.CMD_REDIRECT:
                Browser.Open(redirectUrl);
                break;
            case MSG_CMD.CMD_SHUTDOWN or MSG_CMD.CMD_TITLE:
                Host.RebootGame();
                break;
            case MSG_CMD.CMD_RETRY:
                reserveApi = currentApi;
                break;
            case MSG_CMD.CMD_HOME:
                Host.ShrinkScene(SceneTypes.Home);
                break;
        }
    }

    bool IsHasErrorTransitionIgnore() =>
        IsIgnored(sceneErrorTransitionList, Host.CurrentSceneType)
            || IsIgnored(apiErrorTransitionList, currentApi!.Name);

    static bool IsIgnored<TKey>(Dictionary<TKey, Processing> list, TKey key) where TKey : notnull =>
        list.TryGetValue(key, out var processing) && processing == Processing.Ignore;

    /// <summary>
    /// Leaves the screen that asked. Where the request or the scene says how, <see cref="Connecting"/> stays true, so
    /// that the screen doesn't go on in the meantime.
    /// </summary>
    void ExecuteErrorTransition()
    {
        var scene = Host.CurrentSceneType;
        if (Host.IsRunningTutorial)
        {
            Host.RebootGame();
            return;
        }
        if (!apiErrorTransitionList.TryGetValue(currentApi!.Name, out var processing)
            && !sceneErrorTransitionList.TryGetValue(scene, out processing))
        {
            Host.ShrinkScene(scene);
            return;
        }
        isErrorTransitionHandle = true;
        if (processing == Processing.Title) Host.RebootGame();
        else Host.ShrinkScene(processing == Processing.Home ? SceneTypes.Home : scene);
    }
}
