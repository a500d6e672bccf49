using System.Collections;
using System.Globalization;
using Tessary.Connect;
using Tessary.Constants;
using Tessary.Data;
using Tessary.UI;
using Tessary.UI.Base;
using Vantrel;

namespace Tessary.Scene;

/// <summary>The player's present box. Whatever changes the mails loads the scene anew.</summary>
public sealed class MailListScene : BaseScene
{
    const string ReceiveSingle = "2", ReceiveMulti = "3", DeleteMulti = "5";

    [Authored] Transform scrollViewContent;
    [Authored("the first row, and the template of the others")] MailNodeUI mailNode;
    [Authored] UIProxyButton returnButton;
    [Authored] UIProxyButton bulkReceiveButton;
    [Authored] UIProxyButton bulkDeleteButton;

    public override SceneTypes GetSceneType() => SceneTypes.MailList;

    protected override void OnAwake() => AppManager.Instance.SetupResources();

    protected override IEnumerator OnSceneStart()
    {
        while (!AppManager.Instance.IsSetupResourcesFinished) yield return null;
        if (Get<UIMsgTextBinder>() is { } binder) binder.Reset();
        returnButton.SetClickCallback(() => ScenePush(SceneTypes.Home));
        bulkReceiveButton.SetClickCallback(() => Send(ReceiveMulti));
        bulkDeleteButton.SetClickCallback(() => Send(DeleteMulti));
        ShowMails();
        CommonUIManager.Instance.ShowCommonUI(false, CommonUIManager.ShowMode.All);
        yield return null;
    }

    void ShowMails()
    {
        var mails = DataManager.Instance.UserMailInfoList;
        mailNode.Owner.Active = mails.Count > 0;
        for (var i = 0; i < mails.Count; i++)
        {
            var mail = mails[i];
            var row = i == 0 ? mailNode : Ovrane.Util.Instantiate(mailNode, scrollViewContent);
            row.Show(mail, () =>
            {
                MailReceiveRequest.MailID = mail.MailId.ToString(CultureInfo.InvariantCulture);
                Send(ReceiveSingle);
            });
        }
    }

    void Send(string way) => StartRoutine(SendAndReload(way));

    IEnumerator SendAndReload(string way)
    {
        MailReceiveRequest.OpeWay = way;
        yield return ServerCall.SendAlone(new MailReceiveRequest());
        ScenePush(SceneTypes.MailList);
    }
}
