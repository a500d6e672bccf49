namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct MonsterDictExplainMst
{
    public int MONSTER_DICT_ID;
    public uint SIZE;
    public uint TYPE;
    public uint HABITAT;
    public uint EXPLAIN_OPEN_REWARD;
    public int SWITCH_ID;
    public uint crc32;

    public readonly string? SIZEValue(IAccessHelper helper) => helper.GetString(SIZE);
    public readonly string? TYPEValue(IAccessHelper helper) => helper.GetString(TYPE);
    public readonly string? HABITATValue(IAccessHelper helper) => helper.GetString(HABITAT);
    public readonly string? EXPLAIN_OPEN_REWARDValue(IAccessHelper helper) => helper.GetString(EXPLAIN_OPEN_REWARD);
}
