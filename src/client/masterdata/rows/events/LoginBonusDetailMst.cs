namespace Tessary.Master;

[Table]
public partial struct LoginBonusDetailMst
{
    public ulong COMPOSITE_KEY;
    public int LOGIN_BONUS_ID;
    public int INDEX;
    public int MAIL_MESSAGE_ID;
    public uint TITLE;
    public uint MESSAGE;
    public int ICON_TYPE;
    public uint ATTACH_INFO; // item
    public int FRAME_TYPE;
    public int SWITCH_INDEX;
    public uint crc32;
}
