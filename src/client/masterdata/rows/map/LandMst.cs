namespace Tessary.Master;

[Table]
public partial struct LandMst
{
    public int LAND_ID;
    public uint NAME;
    public int WORLD_ID;
    public int DISPORDER;
    public uint SWITCH_NEED; // switch list
    public uint crc32;
}
