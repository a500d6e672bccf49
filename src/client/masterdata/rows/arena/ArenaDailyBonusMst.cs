namespace Tessary.Master;

[Table]
public partial struct ArenaDailyBonusMst
{
    public int ARENA_DAILY_BONUS_ID;
    public int ARENA_LEAGUE_ID;
    public uint ARENA_DAILY_BONUS_REWARD; // item list
    public uint START_DATE; // date
    public uint END_DATE; // date
    public int PRIORITY;
    public uint crc32;
}
