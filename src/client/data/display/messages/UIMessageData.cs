using System.Globalization;
using Tessary.Data;

namespace Tessary.UI.Data;

/// <summary>A mail as the present box shows it.</summary>
public class UIMessageData
{
    public UserMailInfo MailInfo;
    /// <summary>Null for a mail without any.</summary>
    public MessageAttachmentItemData[]? AttachItems;
    /// <summary>In seconds since 1970.</summary>
    public long SrvSendDate;
    /// <summary>The player hasn't read it yet.</summary>
    public bool IsNew;

    public string MailId => MailInfo.MailId.ToString(CultureInfo.InvariantCulture);
}
