/*
 * Offers the search panel with the player's own id, a field for another's and a button for
 * suggestions, and passes both kinds of search to the callbacks given to SetUp.
 */
namespace Tessary.UI.Friend;

/// <summary>The two ways to find players: by id, or among those whom the server suggests.</summary>
public sealed class UIFriendSearch : Component
{
    [Authored] Label MyIdText;
    [Authored] InputField Input;
    [Authored("shown while the field is empty")] UIRect InputTextRect;
    [Authored] UIProxyButton SearchBtn, NearSearchBtn;

    public bool IsTopActive { get; private set; }

    public void SetUp(Action<string> searchCallback, Action nearCallback)
    {
        MyIdText.Text = DataManager.Instance.UserInfo.FriendID;
        Input.ValueChanged.Add(OnInputText);
        SearchBtn.SetClickCallback(() =>
        {
            // The callback gets the text before the field is emptied, even if it then refuses the
            // id.
            searchCallback(Input.Text);
            Input.Text = "";
        });
        NearSearchBtn.SetClickCallback(nearCallback);
    }

    public void OnShow(bool isShow)
    {
        Owner.Active = IsTopActive = isShow;
        Input.Text = "";
    }

    void OnInputText(string value) => InputTextRect.Owner.Active = value == "";
}
