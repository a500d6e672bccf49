using Tessary.UI.Mission;
using Tessary.UI.Shop;

namespace Tessary.UI;

/// <summary>The present box: letters and presents, the unread ones first.</summary>
public sealed class UIMessageSelectPage : UISingletonPageBase<UIMessageSelectPage>
{
    const string ListMachine = "updateList", DeleteMachine = "bulkDelete", TakeMachine = "takeAll";

    [Authored] UIMessageSelectList messageList;
    [Authored("deletes all that was read")] UIProxyButton removeButton;
    [Authored] UIProxyButton takeAllButton;
    [Authored] SceneObject detailDialogTemplate, errorDialogTemplate, itemListDialogTemplate;

    UIMessageDetailDialog? detailDialog;
    UIMessageErrorDialog? errorDialog;

    /// <summary>As a page of its own, which asks the server for the mails.</summary>
    public void EnterModalStandAlone()
    {
        Prepare();
        UIPageManager.Instance.AddPage(this, new PageContext
        {
            showTitle = PageContext.ShowMode.Show, title = Wording.Of(MessageMsg.Title),
            showSubText = PageContext.ShowMode.Hide, showBackButton = PageContext.ShowMode.Hide,
        });
        Show(true);
        ShowList(false);
        removeButton.SetSelectable(false, true);
        takeAllButton.SetSelectable(false, true);
        msm.Run(ListMachine, UpdateList());
    }

    /// <summary>Inside a scene's own layout, with the mails that are known.</summary>
    public void EnterModal()
    {
        Prepare();
        Show(true);
        SetupList();
    }

    public void EndModal()
    {
        UIPageManager.Instance.RemovePage(this);
        Show(false);
    }

    /// <summary>For a layout with a way home of its own.</summary>
    public void GoBackHomeScene() => AppManager.Instance.SceneController.GetCurrentScene()!.ScenePush(SceneTypes.Home);

    public override void Show(bool show)
    {
        base.Show(show);
        ShowList(show);
    }

    public void ShowList(bool enable) => messageList.Show(enable);

    public void OnClickMessage(UIMessageItem item)
    {
        if (detailDialog != null) return;
        detailDialog = UIMessageDetailDialog.CreateInstance(detailDialogTemplate);
        detailDialog.EnterModal(LayerTypes.High, item.MessageData, _ => detailDialog = null, RemoveMessageSingle);
    }

    public void OnClickRemoveButton()
    {
        if (errorDialog != null) return;
        errorDialog = UIMessageErrorDialog.CreateInstance(errorDialogTemplate);
        errorDialog.EnterModal(UIMessageErrorDialog.ErrorType.DeleteAllReceivedMessages, LayerTypes.High, _ =>
        {
            UISound.Play(SeId.Confirm);
            msm.Run(DeleteMachine, Delete(MailReceiveRequest.UserMailOpeWayDeleteMulti, null));
        }, _ => errorDialog = null);
    }

    public void RemoveMessageSingle(string mailId)
    {
        if (mailId != "") msm.Run(DeleteMachine, Delete(MailReceiveRequest.UserMailOpeWayDeleteSingle, mailId));
    }

    public void SetupRemoveButton()
    {
        removeButton.SetSelectable(messageList.GetReceivedMessagesCount() > 0, true);
        takeAllButton.SetSelectable(Waiting().Count > 0, true);
    }

    protected override void OnStoreChanged()
    {
        messageList.FollowStore();
        SetupRemoveButton();
    }

    void Prepare()
    {
        AppManager.Instance.Analytics.AnalyticsTrak(AdSdk.TrackList.PresentTop, null);
        Init();
        this.BindTexts();
        removeButton.SetClickCallback(OnClickRemoveButton);
        takeAllButton.SetClickCallback(() => msm.Run(TakeMachine, TakeAll()));
        messageList.TouchEvent = TouchEvent;
    }

    void SetupList()
    {
        messageList.Setup(OnClickMessage);
        SetupRemoveButton();
    }

    IEnumerator UpdateList()
    {
        yield return ServerCall.Send(new MailListRequest());
        ShowList(true);
        SetupList();
    }

    /// <summary>What can still be taken, and how much of it.</summary>
    static Dictionary<(CmnItemType Type, int Id), int> Waiting() => MessageDataHolder.All
        .Where(static mail => !mail.IsReceived).SelectMany(static mail => mail.AttachItems ?? [])
        .GroupBy(static item => (item.itemType, item.itemId), static item => item.quantity)
        .ToDictionary(static items => items.Key, static items => items.Sum());

    /// <summary>Takes what fits, and tells what it was, or that nothing did.</summary>
    IEnumerator TakeAll()
    {
        takeAllButton.SetSelectable(false, false);
        var before = Waiting();
        var call = ServerCall.Send(new MailReceiveRequest(MailReceiveRequest.UserMailOpeWayReceiveMulti, null));
        yield return call;
        SetupRemoveButton();
        var left = Waiting();
        ItemParam[] taken =
        [
            .. before.Select(item => new ItemParam
            {
                type = item.Key.Type, itemID = item.Key.Id, extType = item.Key.Id,
                amount = item.Value - left.GetValueOrDefault(item.Key),
            }).Where(static item => item.amount > 0),
        ];
        if (!call.Succeeded) yield break;
        if (taken is [])
        {
            foreach (var (type, id) in left.Keys.Take(1)) UIMissionUtil.OpenItemOverflowDialog(type, id);
            yield break;
        }
        UISound.Play(SeId.Receipt);
        WindowOwner.Keep(this, UICmnItemListDialog.CreateInstance(itemListDialogTemplate)!).EnterModal(new()
        {
            titleMessage = Wording.Of(MessageMsg.Taken), descMessage = Wording.Of(MessageMsg.TakenText),
            itemParams = taken,
        });
    }

    /// <param name="mailId">Null for all that were read.</param>
    IEnumerator Delete(string way, string? removeMailId)
    {
        removeButton.SetSelectable(false, false);
        yield return ServerCall.Send(new MailReceiveRequest(way, removeMailId));
        SetupRemoveButton();
        detailDialog.IfExists?.OnRemoveFinish();
        if (errorDialog == null) yield break;
        errorDialog.DeleteClose = true;
        errorDialog.ExitModal();
        errorDialog = null;
    }
}

/// <summary>Interface texts of the present box.</summary>
static class MessageMsg
{
    public const int Title = 32000000, Amount = 32000006, Sent = 32000007, DetailSent = 32000100, Receive = 32000105,
        Delete = 32000106, DeleteTitle = 32000107, DeleteQuestion = 32000108, Taken = 32000012, TakenText = 32000013;
}

sealed class MessagesDoor() : PageDoor<UIMessageSelectPage>(UIPageManager.Page.Messages)
{
    protected override void Enter(UIMessageSelectPage page, PageCall call) => page.EnterModalStandAlone();

    protected override void Leave(UIMessageSelectPage page) => page.EndModal();
}
