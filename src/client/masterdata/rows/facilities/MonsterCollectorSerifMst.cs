namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct MonsterCollectorSerifMst
{
    public ulong COMPOSITE_KEY;
    public int MONSTER_COLLECTOR_ID;
    public int INDEX;
    public uint NAME;
    public int SERIF_TYPE;
    public uint SERIF;
    public uint SWITCH_FORBIDDEN; // switch list
    public uint SWITCH_NEED; // switch list
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? SERIFValue(IAccessHelper helper) => helper.GetString(SERIF);
    public readonly string? SWITCH_FORBIDDENValue(IAccessHelper helper) => helper.GetString(SWITCH_FORBIDDEN);
    public readonly string? SWITCH_NEEDValue(IAccessHelper helper) => helper.GetString(SWITCH_NEED);
}
