namespace Tessary.Master;

[Table]
public partial struct SoulSpotMst
{
    public int SOUL_SPOT_ID;
    public uint NAME;
    public int AREA_ID;
    public int DISPORDER;
    public int SOUL_TYPE; // 1 blue, 2 red
    public uint SWITCH_NEED; // switch list
    public uint SWITCH_COMP; // switch list
    public uint crc32;
}
