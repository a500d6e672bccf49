namespace Tessary.Data;

public struct UserMailInfo
{
    /// <summary>Of both marks on a mail: its attachments received, its text read.</summary>
    public const int New = 1, Done = 2;

    public int UserId;
    public int MailId;
    public int MailMessageId;
    public int IconType;
    public string Title;
    public string Message;
    public string AttachInfo;
    public string AddInfo;
    public int ReceiveType;
    public int ReadType;
    public int ProtectType;
    public int Sendymd;
    public long Senddate;
    public int Readymd;
    public long Readdate;
}
