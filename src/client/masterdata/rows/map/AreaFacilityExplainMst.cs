namespace Tessary.Master;

[Table]
public partial struct AreaFacilityExplainMst
{
    public int AREA_TREASURE_ID; // the facility's id
    public uint EXPLAIN_SHORT;
    public uint crc32;
}
