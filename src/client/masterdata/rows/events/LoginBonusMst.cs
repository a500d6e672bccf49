namespace Tessary.Master;

[Table]
public partial struct LoginBonusMst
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
}
