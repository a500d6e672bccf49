namespace Tessary.Scene;

/// <summary>A row of the mail list.</summary>
public sealed class MailNodeUI : CustomComponent
{
    [Authored] Label captionLabel;
    [Authored] Label descrpitionLabel;
    [Authored] UIProxyButton receiveBtn;

    public void Show(in UserMailInfo mail, Action receive)
    {
        (captionLabel.Text, descrpitionLabel.Text) = (mail.Title, FirstLine(mail.Message));
        receiveBtn.Owner.Active = mail.ReceiveType != UserMailInfo.Done;
        receiveBtn.SetClickCallback(receive);
    }

    static string FirstLine(string message) => message.Split('\n')[0];
}
