/*
 * Runs the account's part of the login: StateInitialize sends the first request, settles what
 * becomes of a new or moved account, then fetches the player's data and friends. One answer from
 * LogIn is handed down through the routines. It starts as no, and the requests set it by their
 * success, so an early exit leads back to the title. The account is written to the device after
 * its creation and again after the fetch.
 */
using Tessary.Resources;
using Tessary.UI.Login;

namespace Tessary.Scene;

/// <summary>Finds out who the player is, and fetches what the server keeps of them.</summary>
public sealed partial class LoginScene
{
    static UserInfo User => DataManager.Instance.UserInfo;

    /// <summary>A new player accepts the terms and chooses a name; whose account has moved may fetch it back.</summary>
    /// <param name="isKnown">False when the player or the server broke it off.</param>
    IEnumerator StateInitialize(Answer<bool> isKnown)
    {
        isKnown.Give(false);
        ShowConnecting(true);
        var start = ServerCall.SendAlone(new InitializeRequest());
        yield return start;
        // The sign may stay up at this exit, since LogIn takes it down after the routine.
        if (!start.Succeeded) yield break;
        var isNew = !User.IsValid();
        if (!isNew && User.LoginStatus == UserInfo.LoginStatusTypes.NotSupport)
        {
            ShowConnecting(false);
            var restarts = new Answer<bool>();
            // Three ways out: the first goes on as a new player, while the data link and the
            // refusal both end in no and lead back to the title.
            CreateDialog<UIDeviceLinkConfirmDialog>(DialogTemplate.DeviceLinkConfirm)
                .EnterModal(() => restarts.Give(true), () => LinkData(restarts), () => restarts.Give(false));
            yield return restarts;
            if (!restarts.Value) yield break;
            isNew = true;
        }
        if (isNew)
        {
            ShowConnecting(false);
            yield return StateServiceConfirm(isKnown);
            if (!isKnown.Value) yield break;
            ShowConnecting(true);
        }
        // Overwrites the yes from the name entry: a created account counts as known only when its
        // data and friends have come too.
        yield return StateGetUserInfo(isKnown);
    }

    void LinkData(Answer<bool> restarts)
    {
        // Releases the routine that waits in StateInitialize, which would otherwise hang once the
        // player has gone to the data link.
        deviceManager.SetTitleMenuCallback(() => restarts.Give(false));
        deviceManager.OpenDataLinkConfirm();
    }

    IEnumerator StateServiceConfirm(Answer<bool> isCreated)
    {
        var accepts = new Answer<bool>();
        CreateDialog<UIServiceConfirmDialog>(DialogTemplate.ServiceConfirm)
            .EnterModal(() => accepts.Give(true), () => accepts.Give(false));
        yield return accepts;
        if (accepts.Value) yield return StateInputUserName(isCreated);
    }

    /// <summary>Asks until the player and the server agree on a name.</summary>
    IEnumerator StateInputUserName(Answer<bool> isCreated)
    {
        // The name outlives each round, so the next dialog opens with the last entry.
        for (var name = User.HandleName; ;)
        {
            var entry = OpenEditNameDialog(name);
            yield return entry;
            name = entry.Value;
            if (string.IsNullOrWhiteSpace(name))
            {
                yield return ShowNameError(GetUiMsg(UiBuiltInMsg.MSG_BUILTIN_USER_NAME_15000009));
                continue;
            }
            var isSure = new Answer<bool>();
            CreateDialog<UIEditNameConfirmDialog>(DialogTemplate.EditNameConfirm)
                .EnterModal(name, _ => isSure.Give(true), () => isSure.Give(false));
            yield return isSure;
            if (!isSure.Value) continue;
            // Spaces at the ends don't count, and a name of exactly the greatest length passes.
            if (name.Trim().Length > UIConst.UserNameMaxLength)
            {
                yield return ShowNameError(
                    string.Format(GetUiMsg(UiBuiltInMsg.MSG_BUILTIN_USER_NAME_15000008), UIConst.UserNameMaxLength));
                continue;
            }
            User.HandleName = name;
            var creation = ServerCall.SendAlone(new CreateUserRequest());
            yield return creation;
            // Given on failure too: CMD_RETURN then asks for another name, while any other command
            // ends the routine with no.
            isCreated.Give(creation.Succeeded);
            if (creation.Succeeded) yield return KeepUser();
            // The server may refuse a name.
            if (creation.Succeeded || creation.Command != ResponseMessage.MSG_CMD.CMD_RETURN) yield break;
        }
    }

    Answer<string> OpenEditNameDialog(string name)
    {
        var entry = new Answer<string>();
        CreateDialog<UIEditNameDialog>(DialogTemplate.EditName).EnterModal(name, entry.Give);
        return entry;
    }

    Answer<bool> ShowNameError(string error)
    {
        var isRead = new Answer<bool>();
        CreateDialog<UIEditNameErrorDialog>(DialogTemplate.EditNameError).EnterModal(error, () => isRead.Give(true));
        return isRead;
    }

    /// <summary>An account is known to the device before anything is done with it.</summary>
    static IEnumerator KeepUser()
    {
        // The loop has no way out but a successful write; each failure shows the notice and waits
        // for the retry.
        while (!SaveUtil.KeepUser())
        {
            var retries = new Answer<bool>();
            DiskNotice.TellAndRetry(() => retries.Give(true));
            yield return retries;
        }
    }

    static IEnumerator StateGetUserInfo(Answer<bool> isFetched)
    {
        var info = ServerCall.SendAlone(new GetUserInfoRequest());
        yield return info;
        // Yes only for now: StateFriendList sets the answer again and takes it back when its own
        // request fails.
        isFetched.Give(info.Succeeded);
        if (!info.Succeeded) yield break;
        yield return KeepUser();
        ReportUser(Application.Analytics);
        yield return StateFriendList(isFetched);
    }

    static IEnumerator StateFriendList(Answer<bool> isFetched)
    {
        var friends = ServerCall.SendAlone(new FriendListRequest(1));
        yield return friends;
        isFetched.Give(friends.Succeeded);
    }

    /// <summary>Nine players out of ten are measured.</summary>
    static void ReportUser(IAnalytics analytics)
    {
        // An id that isn't a number leaves 0 here, which gives the flag 0 below.
        _ = long.TryParse(User.FriendID, CultureInfo.InvariantCulture, out var friendId);
        analytics.AnalyticsSetID(User.FriendID);
        analytics.AnalyticsUserProfile(AdSdk.UserProfileList.UsetName, User.HandleName);
        // The last digit decides: 1234 % 10 is 4 and gives 1, 1230 % 10 is 0 and gives 0.
        analytics.AnalyticsUserProfile(AdSdk.UserProfileList.MeasureFlag, friendId % 10 != 0 ? 1 : 0);
        analytics.AnalyticsUserProfile(AdSdk.UserProfileList.iOSPushOK,
            AppManager.IsNotificationPermitted() ? "on" : "off");
    }
}
