/*
 * Puts one question about a helper and acts on the answer. Offer is a routine for the caller to
 * run: it copies the dialog, waits until closed delivers a Choice, then sends the request, ends,
 * or opens the profile and asks anew. Choose stores the choice and closes the window, and OnHide
 * passes it on.
 */
using Tessary.UI.Shop;

namespace Tessary.UI.Friend;

/// <summary>After a quest: shall the stranger who has helped be asked to be a friend?</summary>
public sealed class UIFriendOfferDialog : UICommonWindow
{
    enum Choice { No, Yes, Profile }

    [Authored("leads to the profile")] UIFriendListItem helper;
    [Authored] UIProxyButton yesButton, noButton;

    /// <summary>
    /// Starts as No, so a window that hides without a button pressed declines.
    /// </summary>
    Choice choice;
    Action<Choice> closed;

    /// <summary>Asks again after each look at the profile. Nothing happens for a helper who is no stranger.</summary>
    public static IEnumerator Offer(SceneObject template, int friendId)
    {
        var store = DataManager.Instance;
        var pages = UIPageManager.Instance;
        if (!UIFriendList.IsStranger(friendId)
            || !store.FriendLeadUnitInfoReinList.TryGetValue(friendId, out var player))
            yield break;
        while (true)
        {
            var answer =
                Flows.Await<Choice>(give => template.Copy().Get<UIFriendOfferDialog>()!.EnterModal(player, give));
            yield return answer;
            if (answer.Value == Choice.Yes) yield return ServerCall.Send(new FriendSendRequest(friendId));
            if (answer.Value != Choice.Profile) yield break;
            store.SetProfileDataFromSupportUser(UIProfileData.UIProfileType.FriendRequest, friendId);
            // The question comes back once the page stack is empty again.
            pages.ShowPage(UIPageManager.Page.Profile, false);
            while (pages.GetPageStackCount() > 0) yield return null;
        }
    }

    protected override void OnHide()
    {
        closed(choice);
        base.OnHide();
    }

    void EnterModal(FreindLeadUnitInfo player, Action<Choice> closeCallback)
    {
        closed = closeCallback;
        this.BindTexts();
        // The row serves as a picture with one tap: without a send callback, and under Search, its
        // send, agree and reject buttons stay hidden.
        helper.Setup(UIFriendList.GetParam(player.FriendID, player, FriendCategory.Search), _ => Choose(Choice.Profile),
            null, null, null);
        yesButton.SetClickCallback(() => Choose(Choice.Yes));
        noButton.SetClickCallback(() => Choose(Choice.No));
        StartModal(Wording.Of(FriendMsg.RequestTitle), LayerTypes.High, false);
    }

    void Choose(Choice chosen)
    {
        choice = chosen;
        ExitModal();
    }
}
