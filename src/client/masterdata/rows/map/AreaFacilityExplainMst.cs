namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct AreaFacilityExplainMst
{
    public int AREA_TREASURE_ID; // the facility's id
    public uint EXPLAIN_SHORT;
    public uint crc32;

    public readonly string? EXPLAIN_SHORTValue(IAccessHelper helper) => helper.GetString(EXPLAIN_SHORT);
}
