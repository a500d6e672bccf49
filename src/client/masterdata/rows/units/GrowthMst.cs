namespace Tessary.Master;

[Table]
public partial struct GrowthMst
{
    [Key] public int GROWTH_ID;
    [Numbers(ApartBy = ',')] public uint EXP_MAP; // experience from each level to the next
    [Numbers(ApartBy = ',')] public uint GROWTH_RATE; // growth rate of each level
    [Unused] public uint PLAYER_EXP_MAP;
    public uint crc32;
}
