namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct UnitMst
{
    public int UNIT_ID;
    public uint NAME;
    public int DISPORDER;
    public int SEX;
    public int ARCHIVE_INDEX;
    public int SWITCH_ID;
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
}
