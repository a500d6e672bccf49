namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct WorldMst
{
    public int WORLD_ID;
    public uint NAME;
    public int DISPORDER;
    public uint PARAM; // the scene that draws the world
    public uint SWITCH_NEED; // switch list
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? PARAMValue(IAccessHelper helper) => helper.GetString(PARAM);
    public readonly string? SWITCH_NEEDValue(IAccessHelper helper) => helper.GetString(SWITCH_NEED);
}
