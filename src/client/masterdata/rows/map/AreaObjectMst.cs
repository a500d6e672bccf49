namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct AreaObjectMst
{
    public int AREA_OBJECT_ID;
    public uint NAME;
    public int AREA_ID;
    public int AREA_OBJECT_TYPE;
    public uint AREA_OBJECT_NAME;
    public int EXECUTE_TYPE;
    public uint COST;
    public uint REWARD; // item
    public int ADVENTURE_ID;
    public int AFTER_VISIBLE;
    public int SERIAL_NUM;
    public int RESOURCE_ID;
    public uint SWITCH_NEED; // switch list
    public uint SWITCH_COMP; // switch list
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? AREA_OBJECT_NAMEValue(IAccessHelper helper) => helper.GetString(AREA_OBJECT_NAME);
    public readonly string? COSTValue(IAccessHelper helper) => helper.GetString(COST);
    public readonly string? REWARDValue(IAccessHelper helper) => helper.GetString(REWARD);
    public readonly string? SWITCH_NEEDValue(IAccessHelper helper) => helper.GetString(SWITCH_NEED);
    public readonly string? SWITCH_COMPValue(IAccessHelper helper) => helper.GetString(SWITCH_COMP);
}
