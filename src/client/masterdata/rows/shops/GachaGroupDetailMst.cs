/*
 * Items a gacha can give; rows with the same id form one list, each with its own RATE.
 */
namespace Tessary.Master;

[Table, RepeatedKey]
public partial struct GachaGroupDetailMst
{
    [Key] public int GACHA_GROUP_DETAIL_ID;
    [Number] public int RATE;
    [Item] public uint REWARD_INFO;
    [YesNo] public int PICK_UP;
    public uint crc32;
}
