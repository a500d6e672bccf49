namespace Tessary.Master;

[Table]
public partial struct MailMessageMst
{
    public int MAIL_MESSAGE_ID;
    public int MAIL_MESSAGE_TYPE;
    public uint TITLE; // message template
    public uint MESSAGE; // message template
    public uint crc32;
}
