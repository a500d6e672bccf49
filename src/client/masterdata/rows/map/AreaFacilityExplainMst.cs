/*
 * Short description of a facility.
 */
namespace Tessary.Master;

[Table]
public partial struct AreaFacilityExplainMst
{
    /// <summary>
    /// Points to AreaFacilityMst, not to AreaTreasureMst as the name suggests.
    /// </summary>
    [Row<AreaFacilityMst>] public int AREA_TREASURE_ID;
    [Text] public uint EXPLAIN_SHORT;
    public uint crc32;
}
