/*
 * Titles and bodies of mails by id, each with a type number.
 */
namespace Tessary.Master;

[Table]
public partial struct MailMessageMst
{
    [Key] public int MAIL_MESSAGE_ID;
    [Number] public int MAIL_MESSAGE_TYPE;
    [Text] public uint TITLE;
    [Text] public uint MESSAGE;
    public uint crc32;
}
