namespace Tessary.Master;

[Table, RepeatedKey]
public partial struct GachaGroupMst
{
    public int GACHA_GROUP_ID;
    public int GACHA_GROUP_DETAIL_ID;
    public int RATE;
    public int GACHA_RARE_TYPE;
    public uint crc32;
}
