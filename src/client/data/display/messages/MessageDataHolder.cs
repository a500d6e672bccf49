namespace Tessary.UI.Data;

/// <summary>The player's mails by their ids.</summary>
public static class MessageDataHolder
{
    public static readonly Dictionary<string, UIMessageData> datas = [];

    static MessageDataHolder() => DataHolders.Cleared += Clear;

    /// <summary>Also tells the home screen how many aren't read.</summary>
    public static void InitAllData()
    {
        var listed = new HashSet<string>();
        var unread = 0;
        foreach (var mail in DataManager.Instance.UserMailInfoList)
        {
            var message = InnerUpdateData(mail);
            listed.Add(message.MailId);
            if (message.IsNew) unread++;
        }
        DataManager.Instance.OpeCycleHomeUpdate.SetNoReadMailCnt(unread);
        foreach (var mailId in datas.Keys)
        {
            if (!listed.Contains(mailId)) datas.Remove(mailId);
        }
    }

    /// <summary>Takes one mail over again; null when there is no such mail any more.</summary>
    public static UIMessageData? UpdateData(string mailId)
    {
        foreach (var mail in DataManager.Instance.UserMailInfoList)
        {
            if (KeyOf(mail) == mailId) return InnerUpdateData(mail);
        }
        return null;
    }

    public static bool FindByID(string? mailId, out UIMessageData? data)
    {
        data = null;
        return !string.IsNullOrEmpty(mailId) && datas.TryGetValue(mailId, out data);
    }

    /// <summary>In no special order.</summary>
    public static UIMessageData[] GetDataArray() => [.. datas.Values];

    public static void Clear() => datas.Clear();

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

    static UIMessageData InnerUpdateData(UserMailInfo mail)
    {
        if (!datas.TryGetValue(KeyOf(mail), out var message)) message = datas[KeyOf(mail)] = new();
        message.MailInfo = mail;
        message.AttachItems = ParseAttachmentItems(mail.AttachInfo);
        (message.SrvSendDate, message.IsNew) = (mail.Senddate, Fresh.IsNew(mail));
        return message;
    }

    static string KeyOf(UserMailInfo mail) => mail.MailId.ToString(CultureInfo.InvariantCulture);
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
