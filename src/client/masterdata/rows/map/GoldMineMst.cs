/*
 * Gold mine in an area; its output figures for each level sit in GoldMineLvMst.
 */
namespace Tessary.Master;

[Table]
public partial struct GoldMineMst
{
    [Key] public int GOLD_MINE_ID;
    [Text] public uint NAME;
    [Row<AreaMst>] public int AREA_ID;
    [Number] public int DISPORDER;
    [Unused] public int LV_SWITCH_INFO;
    [Switches] public uint SWITCH_NEED;
    [Switches] public uint SWITCH_COMP;
    public uint crc32;
}
