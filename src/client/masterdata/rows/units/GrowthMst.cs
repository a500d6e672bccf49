namespace Tessary.Master;

[Table]
public partial struct GrowthMst
{
    public int GROWTH_ID;
    public uint EXP_MAP; // experience from each level to the next, joined by ","
    public uint GROWTH_RATE; // growth rate of each level, joined by ","
    public uint PLAYER_EXP_MAP;
    public uint crc32;
}
