namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct MonsterCollectorDetailMst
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

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? REWARDValue(IAccessHelper helper) => helper.GetString(REWARD);
    public readonly string? SWITCH_NEEDValue(IAccessHelper helper) => helper.GetString(SWITCH_NEED);
    public readonly string? SWITCH_COMPValue(IAccessHelper helper) => helper.GetString(SWITCH_COMP);
}
