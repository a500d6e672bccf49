namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct LoginBonusDetailMst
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

    public readonly string? TITLEValue(IAccessHelper helper) => helper.GetString(TITLE);
    public readonly string? MESSAGEValue(IAccessHelper helper) => helper.GetString(MESSAGE);
    public readonly string? ATTACH_INFOValue(IAccessHelper helper) => helper.GetString(ATTACH_INFO);
}
