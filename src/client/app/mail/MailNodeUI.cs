using Ovrane;
using Tessary.Data;
using Tessary.UI.Base;
using Vantrel;
using Vantrel.UI;

namespace Tessary.Scene;

/// <summary>A row of the mail list.</summary>
public sealed class MailNodeUI : CustomComponent
{
    const int ReceiveTypeDone = 2;

    [Authored] Label captionLabel;
    [Authored] Label descrpitionLabel;
    [Authored] UIProxyButton receiveBtn;

    public void Show(in UserMailInfo mail, Action receive)
    {
        (captionLabel.Text, descrpitionLabel.Text) = (mail.Title, mail.Message);
        receiveBtn.Owner.Active = mail.ReceiveType != ReceiveTypeDone;
        receiveBtn.SetClickCallback(receive);
    }
}
