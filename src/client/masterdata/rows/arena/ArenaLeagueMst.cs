namespace Tessary.Master;

[Table]
public partial struct ArenaLeagueMst
{
    public int ARENA_LEAGUE_ID;
    public uint NAME;
    public int PRIORITY;
    public uint START_DATE; // date
    public uint END_DATE; // date
    public int LOW_TROPHY;
    public int HIGH_TROPHY;
    public int MATCHING_ZEL;
    public int WIN_TROPHY;
    public uint WIN_TROPHY_COE;
    public uint WIN_TROPHY_STAR_COE;
    public uint WIN_SOUL;
    public uint WIN_SOUL_COE;
    public int LOSE_TROPHY;
    public uint LOSE_TROPHY_COE;
    public uint LOSE_TROPHY_STAR_COE;
    public int DEFENCE_WIN_TROPHY;
    public uint DEFENCE_WIN_TROPHY_COE;
    public uint DEFENCE_WIN_TROPHY_STAR_COE;
    public uint DAILY_BONUS_SOUL;
    public int SWITCH_ID;
    public int USE_SOUL_COE; // percent
    public int NON_ACTIVE_COE;
    public uint BANNER_URL;
    public uint crc32;
}
