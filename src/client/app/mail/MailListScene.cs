/*
 * Lists the player's mails and lets them be received one by one, or received and deleted in bulk.
 * OnAwake starts the resource setup, and OnSceneStart waits for it before it ties the buttons and
 * builds the rows from DataManager. Each action goes through Send, which makes the server call and
 * then pushes this same scene, so rows are never updated in place.
 */
namespace Tessary.Scene;

/// <summary>The player's present box. Whatever changes the mails loads the scene anew.</summary>
public sealed class MailListScene : BaseScene
{
    [Authored] Transform scrollViewContent;
    [Authored("the first row, and the template of the others")] MailNodeUI mailNode;
    [Authored] UIProxyButton returnButton;
    [Authored] UIProxyButton bulkReceiveButton;
    [Authored] UIProxyButton bulkDeleteButton;
    [Authored("says that there are no mails")] SceneObject emptyPlate;
    [Authored(Optional = true)] UIMessageSelectPage? messageSelectPage;

    public override SceneTypes GetSceneType() => SceneTypes.MailList;

    public override void OnBackKey() => ScenePush(SceneTypes.Home);

    protected override void OnAwake() => AppManager.Instance.SetupResources();

    protected override IEnumerator OnSceneStart()
    {
        while (!AppManager.Instance.IsSetupResourcesFinished) yield return null;
        if (Get<UIMsgTextBinder>() is { } binder) binder.Reset();
        messageSelectPage.IfExists?.EnterModal();
        returnButton.SetClickCallback(OnBackKey);
        // A bulk request carries no mail id; only the button of a single row sends one.
        bulkReceiveButton.SetClickCallback(() => Send(MailReceiveRequest.UserMailOpeWayReceiveMulti, null));
        bulkDeleteButton.SetClickCallback(() => Send(MailReceiveRequest.UserMailOpeWayDeleteMulti, null));
        ShowMails();
        ShowHeader();
        yield return null;
    }

    /// <summary>There are no pages here for the footer or the header's button to open.</summary>
    static void ShowHeader()
    {
        var common = CommonUIManager.Instance;
        common.ShowCommonUI(false, CommonUIManager.ShowMode.HeaderOnly);
        common.SetDiaPurchaseBtn(null);
        common.ShowBackButton(false, true);
        common.TitleBar.IfExists?.Show(false);
    }

    void ShowMails()
    {
        var mails = DataManager.Instance.UserMailInfoList;
        mailNode.Owner.Active = mails.Count > 0;
        emptyPlate.Active = mails.Count == 0;
        for (var i = 0; i < mails.Count; i++)
        {
            // Declared inside the loop, so that each row's callback keeps its own mail.
            var mail = mails[i];
            // The first mail uses the row already in the scene, so three mails make two copies.
            // They are copied after that row was filled, so Show has to set everything that
            // differs between mails.
            var row = i == 0 ? mailNode : Ovrane.Util.Instantiate(mailNode, scrollViewContent);
            row.Show(mail, () => Send(MailReceiveRequest.UserMailOpeWayReceiveSingle, $"{mail.MailId}"));
        }
    }

    void Send(string way, string? mailId) => StartRoutine(SendAndReload(new MailReceiveRequest(way, mailId)));

    IEnumerator SendAndReload(BaseRequest request)
    {
        // The call has to be over before the scene is pushed; otherwise the new list could be
        // built from the old mails.
        yield return ServerCall.SendAlone(request);
        ScenePush(SceneTypes.MailList);
    }
}
