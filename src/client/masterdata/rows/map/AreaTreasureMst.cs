/*
 * Treasure box of a facility; UNLOCK_SWITCH governs its lock, apart from the SWITCH_NEED and
 * SWITCH_COMP lists.
 */
namespace Tessary.Master;

[Table]
public partial struct AreaTreasureMst
{
    [Key] public int AREA_TREASURE_ID;
    [Text] public uint NAME;
    [Row<AreaFacilityMst>] public int AREA_FACILITY_ID;
    [Switches] public uint UNLOCK_SWITCH; // keep the box locked; empty: no lock
    [Item] public uint REWARD;
    [Switches] public uint SWITCH_NEED;
    [Switches] public uint SWITCH_COMP;
    public uint crc32;
}
