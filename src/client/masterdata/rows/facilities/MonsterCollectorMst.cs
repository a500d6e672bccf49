namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct MonsterCollectorMst
{
    public int MONSTER_COLLECTOR_ID;
    public uint NAME;
    public int LAND_ID;
    public int RESOURCE_ID;
    public uint HELP_URL;
    public uint SWITCH_START; // switch list
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? HELP_URLValue(IAccessHelper helper) => helper.GetString(HELP_URL);
    public readonly string? SWITCH_STARTValue(IAccessHelper helper) => helper.GetString(SWITCH_START);
}
