namespace Tessary.Master;

[Table]
public partial struct ArenaSettingMst
{
    public int ARENA_LEAGUE_ID;
    public int ACTIVE_SEC;
    public int ATK_WIN_SHIELD_REDUCE_SEC;
    public int DEF_LOSE_SHIELD_INCREASE_SEC;
    public int DAILY_BONUS_POINT;
    public uint ARENA_DECK_INFO;
    public uint ARENA_DECK_ARK_INFO;
    public uint crc32;
}
