namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct AdventureMst
{
    public int ADVENTURE_ID;
    public uint NAME;
    public int AB_ID;
    public uint FILE_NAME; // scenario, in archive AB_ID
    public uint PARAM; // handed to the scenario as it is
    public int RETURN_SCENE;
    public uint SWITCH_COMP; // switch list
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? FILE_NAMEValue(IAccessHelper helper) => helper.GetString(FILE_NAME);
    public readonly string? PARAMValue(IAccessHelper helper) => helper.GetString(PARAM);
    public readonly string? SWITCH_COMPValue(IAccessHelper helper) => helper.GetString(SWITCH_COMP);
}
