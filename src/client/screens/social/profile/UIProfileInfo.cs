/*
 * Shows a player's name, comment, rank, id and last access, and lets the first two be edited.
 * Setup remembers the texts it was given, so that IsEdited can tell whether there is anything to
 * send. It also attaches the listeners that EndModal removes, so each Setup needs its EndModal.
 */
using Tessary.UI.Friend;

namespace Tessary.UI.Profile;

/// <summary>Who a player is. The own name and comment can be edited.</summary>
public sealed class UIProfileInfo : Component
{
    public const int UserNameCount = 8, IntroMessageCount = 23;

    [Authored] UICustomInputField userNameText, userIntroMsgText;
    [Authored] Label userRankText, userFriendIdText, userLastAccessDate;
    [Authored("tell that the text can be edited")] SceneObject nameEditImage, introEditImage;

    string onStartName = "", onStartIntroMsg = "";

    public int FriendId { get; private set; }

    /// <summary>The fields take no more, but a longer text may have stood there.</summary>
    public string UserName => Writing.Cut(userNameText.Text, UserNameCount);

    public string UserIntroMsg => Writing.Cut(userIntroMsgText.Text, IntroMessageCount);

    public bool IsEdited => userNameText.Text != onStartName || userIntroMsgText.Text != onStartIntroMsg;

    /// <summary>
    /// Only the name must hold something other than white space; an empty comment is accepted.
    /// </summary>
    public bool IsValidChange => !string.IsNullOrWhiteSpace(UserName);

    public static string GetLastAccessString(string lastAccessDate) => FriendMsg.LastAccess(lastAccessDate);

    public void Setup(string userName, string introMsg, int rank, int friendId, string lastAccessDate)
    {
        userNameText.CharacterLimit = UserNameCount;
        userIntroMsgText.CharacterLimit = IntroMessageCount;
        userNameText.Text = onStartName = userName;
        userIntroMsgText.Text = onStartIntroMsg = introMsg;
        userRankText.Text = Wording.Plain(rank);
        userFriendIdText.Text = Wording.Plain(friendId);
        FriendId = friendId;
        userLastAccessDate.Text = GetLastAccessString(lastAccessDate);
        // Without a last access text, its holder is hidden as well.
        userLastAccessDate.ShowHolder(userLastAccessDate.Text != "");
        userNameText.EditEnded.Add(OnNameEditEnd);
        userIntroMsgText.EditEnded.Add(OnIntroEditEnd);
    }

    public void SetEditMode(bool isEditable)
    {
        nameEditImage.Active = introEditImage.Active = isEditable;
        userNameText.Interactable = userIntroMsgText.Interactable = isEditable;
    }

    public void EndModal()
    {
        // Left attached, the listeners would pile up with each further Setup.
        userNameText.EditEnded.Remove(OnNameEditEnd);
        userIntroMsgText.EditEnded.Remove(OnIntroEditEnd);
    }

    /// <summary>
    /// The shortened text is written back, so the player sees exactly what would be sent.
    /// </summary>
    void OnNameEditEnd(string text) => userNameText.Text = UserName;

    void OnIntroEditEnd(string text) => userIntroMsgText.Text = UserIntroMsg;
}
