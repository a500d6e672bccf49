namespace Tessary.UI.Data;

/// <summary>The player's mails. Each keeps its record as long as it is there.</summary>
public static class MessageDataHolder
{
    static readonly Dictionary<int, UIMessageData> datas = DataHolders.Create<UIMessageData>();

    static MessageDataHolder() => DataHolders.Changed += Update;

    /// <summary>In no special order.</summary>
    public static UIMessageData[] All
    {
        get
        {
            DataHolders.Follow();
            if (datas.Count == 0) Update();
            return [.. datas.Values];
        }
    }

    /// <summary>Reads a text such as "41:1001:5,31:0:500", without what can't be read; null for an empty one.</summary>
    public static MessageAttachmentItemData[]? ParseAttachmentItems(string? attachInfo)
    {
        if (string.IsNullOrEmpty(attachInfo)) return null;
        var items = new List<MessageAttachmentItemData>();
        foreach (var piece in attachInfo.Split(UtilityConst.Connma))
        {
            var entry = new PackedText(piece);
            if (entry.TryNumber(0, out var type) && entry.TryNumber(1, out var id)
                && entry.TryNumber(2, out var quantity))
                items.Add(new() { itemType = (CmnItemType)type, itemId = id, quantity = quantity });
        }
        return [.. items];
    }

    static void Update()
    {
        var mails = DataManager.Instance.UserMailInfoList;
        foreach (var mail in mails)
        {
            if (!datas.TryGetValue(mail.MailId, out var message)) message = datas[mail.MailId] = new();
            message.MailInfo = mail;
            message.AttachItems = ParseAttachmentItems(mail.AttachInfo);
            message.SrvSendDate = mail.Senddate;
            message.IsNew = Fresh.IsNew(mail);
        }
        foreach (var mailId in datas.Keys)
            if (!mails.Exists(mail => mail.MailId == mailId)) datas.Remove(mailId);
    }
}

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

    public bool IsRead => MailInfo.ReadType >= UserMailInfo.Done;

    /// <summary>Its attachments are taken.</summary>
    public bool IsReceived => Fresh.IsReceived(MailInfo);

    public string MailId => MailInfo.MailId.ToString(CultureInfo.InvariantCulture);
}
