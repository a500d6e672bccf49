namespace Tessary.Master;

[Table]
public partial struct MonsterCollectorDetailMst
{
    public ulong COMPOSITE_KEY;
    public int MONSTER_COLLECTOR_ID;
    public int INDEX;
    public uint NAME;
    public int CHARACTER_TYPE;
    public int MONSTER_DICT_ID;
    public int ACHIEVED_CNT;
    public uint REWARD; // item
    public int RESOURCE_ID;
    public uint SWITCH_NEED; // switch list; empty for the first set
    public uint SWITCH_COMP; // switch list
    public uint crc32;
}
