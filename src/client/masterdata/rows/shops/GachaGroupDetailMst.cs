namespace Tessary.Master;

[Table, RepeatedKey]
public partial struct GachaGroupDetailMst
{
    public int GACHA_GROUP_DETAIL_ID;
    public int RATE;
    public uint REWARD_INFO;
    public int PICK_UP;
    public uint crc32;
}
