/*
 * One entry of a login bonus, with its item and texts.
 */
namespace Tessary.Master;

[Table]
public partial struct LoginBonusDetailMst
{
    public ulong COMPOSITE_KEY;
    [Row<LoginBonusMst>] public int LOGIN_BONUS_ID;
    [Key] public int INDEX;
    [Row<MailMessageMst>, OrNone] public int MAIL_MESSAGE_ID;
    [Text] public uint TITLE;
    [Text] public uint MESSAGE;
    [Number] public int ICON_TYPE;
    [Item] public uint ATTACH_INFO;
    [Number] public int FRAME_TYPE;
    /// <summary>
    /// Counted among the flags of LOGIN_BONUS_ID, so the index is ambiguous without that id.
    /// </summary>
    [Flag(nameof(LOGIN_BONUS_ID))] public int SWITCH_INDEX;
    public uint crc32;
}
