namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct LoginBonusMst
{
    public int LOGIN_BONUS_ID;
    public uint NAME;
    public int LOGIN_BONUS_TYPE;
    public int LOGIN_BONUS_UI_TYPE;
    public int LINE_FEED_VALUE;
    public int START_COND_TYPE;
    public int START_COND;
    public int END_COND_TYPE;
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
}
