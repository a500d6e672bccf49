namespace Tessary.Master;

[Table]
public partial struct AreaTreasureMst
{
    public int AREA_TREASURE_ID;
    public uint NAME;
    public int AREA_FACILITY_ID;
    public uint UNLOCK_SWITCH; // switch list that keeps the box locked; empty: no lock
    public uint REWARD; // item
    public uint SWITCH_NEED; // switch list
    public uint SWITCH_COMP; // switch list
    public uint crc32;
}
