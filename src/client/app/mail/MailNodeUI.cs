/*
 * Fills one row with a mail's title and message, and shows the receive button only while the mail
 * is not done.
 */
namespace Tessary.Scene;

/// <summary>A row of the mail list.</summary>
public sealed class MailNodeUI : CustomComponent
{
    [Authored] Label captionLabel;
    [Authored] Label descrpitionLabel;
    [Authored] UIProxyButton receiveBtn;

    public void Show(in UserMailInfo mail, Action receive)
    {
        captionLabel.Text = mail.Title;
        // A single pass: two line breaks in a row become one, three become two.
        descrpitionLabel.Text = mail.Message.Replace("\n\n", "\n");
        receiveBtn.Owner.Active = mail.ReceiveType != UserMailInfo.Done;
        receiveBtn.SetClickCallback(receive);
    }
}
