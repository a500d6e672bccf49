namespace Tessary.Master;

[Table]
public partial struct GoldMineMst
{
    public int GOLD_MINE_ID;
    public uint NAME;
    public int AREA_ID;
    public int DISPORDER;
    public int LV_SWITCH_INFO;
    public uint SWITCH_NEED; // switch list
    public uint SWITCH_COMP; // switch list
    public uint crc32;
}
