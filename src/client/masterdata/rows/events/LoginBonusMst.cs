/*
 * Parent row of LoginBonusDetailMst, which holds the items given.
 */
namespace Tessary.Master;

[Table]
public partial struct LoginBonusMst
{
    [Key] public int LOGIN_BONUS_ID;
    [Text] public uint NAME;
    [Unused] public int LOGIN_BONUS_TYPE;
    [Number(1, 2)] public int LOGIN_BONUS_UI_TYPE;
    /// <summary>
    /// At least 1, so zero is out of range.
    /// </summary>
    [Number(1)] public int LINE_FEED_VALUE;
    [Unused] public int START_COND_TYPE;
    [Unused] public int START_COND;
    [Unused] public int END_COND_TYPE;
    public uint crc32;
}
