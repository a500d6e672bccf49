/*
 * Soul spot in an area for one type of soul; its figures for each level sit in SoulSpotLvMst.
 */
namespace Tessary.Master;

[Table]
public partial struct SoulSpotMst
{
    [Key] public int SOUL_SPOT_ID;
    [Text] public uint NAME;
    [Row<AreaMst>] public int AREA_ID;
    [Number] public int DISPORDER;
    [Choice<SoulType>] public int SOUL_TYPE;
    [Switches] public uint SWITCH_NEED;
    [Switches] public uint SWITCH_COMP;
    public uint crc32;
}
