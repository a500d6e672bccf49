namespace Tessary.Master;

[Table]
public partial struct ArenaShieldMst
{
    public int ARENA_SHIELD_ID;
    public uint NAME;
    public uint SHIELD_COST_INFO;
    public int SHIELD_TIME;
    public int BUY_INTERVAL_TIME;
    public uint crc32;
}
