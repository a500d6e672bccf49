namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct MailMessageMst
{
    public int MAIL_MESSAGE_ID;
    public int MAIL_MESSAGE_TYPE;
    public uint TITLE; // message template
    public uint MESSAGE; // message template
    public uint crc32;

    public readonly string? TITLEValue(IAccessHelper helper) => helper.GetString(TITLE);
    public readonly string? MESSAGEValue(IAccessHelper helper) => helper.GetString(MESSAGE);
}
