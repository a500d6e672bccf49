namespace Tessary.Master;

[Table]
public partial struct AreaMst
{
    public int AREA_ID;
    public uint NAME;
    public int LAND_ID;
    public int DISPORDER;
    public uint SWITCH_EFFECT; // switch list: its opening has been shown
    public uint SWITCH_NEED; // switch list
    public uint crc32;
}
