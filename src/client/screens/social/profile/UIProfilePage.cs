/*
 * Shows the profile held in DataManager.ProfileData and saves what was changed on it when the
 * player goes back. EnterModal fills the three panels and puts OnBack in charge of the back
 * button. OnBack sends an edited name or comment, or a changed favourite mark, and leaves once the
 * server has accepted it; without changes it leaves at once. Deleting a friend is sent directly
 * from its button. Whatever changes a friend is reported to the friend page before going back.
 */
using Tessary.Scene;
using Tessary.UI.Friend;
using Tessary.UI.Shop;
using static Tessary.UI.Data.UIProfileData;

namespace Tessary.UI.Profile;

/// <summary>Whoever comes through it has filled <see cref="DataManager.ProfileData"/>.</summary>
sealed class ProfileDoor() : PageDoor<UIProfilePage>(UIPageManager.Page.Profile)
{
    protected override void Enter(UIProfilePage page, PageCall call) => page.EnterModal();

    protected override void Leave(UIProfilePage page) => page.EndModal();
}

/// <summary>
/// One player: who they are, their leader and their records. A new name, comment or favourite mark goes to the server
/// on the way back.
/// </summary>
public sealed class UIProfilePage : FadingPage<UIProfilePage>
{
    [Authored] UIProfileInfo profileInfo;
    [Authored] UIProfileSupportInfo supportInfo;
    [Authored] UIProfileArchive profileRecord;
    [Authored] UIProxyButton deleteButton;
    [Authored("can never be pressed")] UIProxyButton arenaButton;
    [Authored("marks a favourite, who can't be deleted")] UIProxyButton friendLockButton;

    /// <summary>As the server has it.</summary>
    bool isFavorite;
    UIProfileType currentType;
    UIPageManager.Page previewPageType;

    static UIPageManager Pages => UIPageManager.Instance;

    public void EnterModal()
    {
        // Remembers where the player came from; HideByBackButton makes that page active again,
        // unless it was Home or the whole stack is being cleared.
        previewPageType = Pages.activePage;
        Open(Titled(FriendMsg.Profile) with { showHeader = PageContext.ShowMode.Hide }, null);
        Pages.ChangeBackBtnCallback(OnBack);
        var data = DataManager.Instance.ProfileData;
        profileInfo.Setup(data.UserName, data.Greeting, data.UserRank, data.UserFriendId, data.LastAccessDate);
        profileRecord.Setup(data.GetArchiveList());
        supportInfo.Setup(data.LeaderCharaceterId, data.DressInfo, data.LeaderArkId, data.LeaderArkLevel,
            data.Type == UIProfileType.MySelf);
        // The mark to compare with and to fall back on. Tapping the lock changes only the button,
        // not this field.
        isFavorite = data.IsFavorite;
        SetFavorite(isFavorite);
        ChangeType(data.Type);
    }

    public void EndModal() => HideByBackButton(default);

    public override void HideByBackButton(PageContext context)
    {
        // OnBack must not stay on the shared back button after this page has gone.
        Pages.ChangeBackBtnCallback(null);
        if (!context.IsStackClear && previewPageType != UIPageManager.Page.Home) Pages.SetActivePage(previewPageType);
        profileInfo.EndModal();
        supportInfo.EndModal();
        base.HideByBackButton(context);
    }

    public override void ResumeByBackButton(PageContext context)
    {
        base.ResumeByBackButton(context);
        // Takes the back button again after a details page, and has the picture loaded anew, since
        // it was faded out on the way there.
        Pages.ChangeBackBtnCallback(OnBack);
        supportInfo.RetunFromDetailPage();
    }

    protected override void OnInit()
    {
        base.OnInit();
        deleteButton.SetClickCallback(OnFriendDelete);
        friendLockButton.SetClickCallback(OnChangedFriendFavorite);
        arenaButton.SetSelectable(false, true);
    }

    void ChangeType(UIProfileType profileType)
    {
        currentType = profileType;
        // Only a friend can be deleted or marked, and only the own profile can be edited; the
        // other types offer neither.
        deleteButton.Owner.Active = friendLockButton.Owner.Active = profileType == UIProfileType.FriendInfo;
        profileInfo.SetEditMode(profileType == UIProfileType.MySelf);
    }

    void OnChangedFriendFavorite() => SetFavorite(friendLockButton.isOn);

    void SetFavorite(bool isOn)
    {
        friendLockButton.SetIsOn(isOn);
        // A favourite has to be unmarked before the delete button can be pressed.
        deleteButton.SetSelectable(!isOn, true);
    }

    bool IsChangedMyProfile() => currentType == UIProfileType.MySelf && profileInfo.IsEdited;

    /// <summary>
    /// Marking and then unmarking ends at the server's value, so nothing is sent.
    /// </summary>
    bool IsChangedFavoriteSettings() => currentType == UIProfileType.FriendInfo && friendLockButton.isOn != isFavorite;

    /// <summary>
    /// While details lie over the page, going back only closes them and sends nothing yet. The two
    /// tests for changes need different profile types, so one press never sends both.
    /// </summary>
    void OnBack()
    {
        // The button outlives the scene, which a refusal may have loaded anew.
        if (!Exists || supportInfo.ToDetailPage) Pages.Backward();
        else if (IsChangedMyProfile()) UserInfoRequest();
        else if (IsChangedFavoriteSettings()) OnFriendLock();
        else OnBackBaseFlow();
    }

    void OnBackBaseFlow()
    {
        // An answer may come after the page has been left; a second step back would then close
        // another page.
        if (!isExitPage) Pages.Backward();
    }

    void UserInfoRequest()
    {
        // A blank name keeps the player on the page with a message instead of being sent.
        if (!profileInfo.IsValidChange)
            MessageBox.Tell(UIHost.Current.GetUiMsg(UiBuiltInMsg.MSG_BUILTIN_USER_NAME_15000006),
                UIHost.Current.GetUiMsg(UiBuiltInMsg.MSG_BUILTIN_USER_NAME_15000009));
        else if (!ConnectManager.IsAwaited)
            ServerCall.Send(this, new UserProfileUpdateRequest(
                profileInfo.UserIntroMsg, DataManager.Instance.UserTeamInfo.GiftID, profileInfo.UserName),
                OnBackBaseFlow);
    }

    void OnFriendLock()
    {
        // On failure the button returns to the server's value and the page stays open. The next
        // press on back then finds no change and leaves.
        if (ConnectManager.IsAwaited) return;
        ServerCall.Send(this, new FriendFavorite(profileInfo.FriendId, friendLockButton.isOn ? 1 : 0), OnFriendChanged,
            () => SetFavorite(isFavorite));
    }

    void OnFriendDelete()
    {
        if (ConnectManager.IsAwaited) return;
        // A refused deletion leaves the page too, but without asking the friend list to redraw.
        MessageBox.Confirm(FriendMsg.DeleteTitle, FriendMsg.DeleteQuestion,
            () => ServerCall.Send(this, new FriendDelete(profileInfo.FriendId), OnFriendChanged, OnBackBaseFlow),
            LayerTypes.Top);
    }

    void OnFriendChanged()
    {
        // Must come before going back, because the friend page reads the flag as it resumes. That
        // page may not exist if the profile was opened from elsewhere.
        if (UIFriendPage.Instance is { Exists: true } friends) friends.SetListUpdate(true);
        OnBackBaseFlow();
    }
}
