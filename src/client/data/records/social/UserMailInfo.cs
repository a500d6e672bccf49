namespace Tessary.Data;

public struct UserMailInfo
{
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
