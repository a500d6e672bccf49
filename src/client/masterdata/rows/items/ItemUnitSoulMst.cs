/*
 * Unit soul item with a possession limit of at least 1; its descriptions sit in
 * ItemUnitSoulExplainMst.
 */
namespace Tessary.Master;

[Table]
public partial struct ItemUnitSoulMst
{
    [Key] public int ITEM_UNIT_SOUL_ID;
    [Text] public uint NAME;
    [Text] public uint NAME_SHORT;
    [Number(1)] public int MAX_POSSESSION;
    [Number] public int IMAGE_COLOR_TYPE;
    [Number] public int SERIAL_NUM;
    [Row<AssetbundleMst>, OrNone] public int ICON_AB_ID;
    [Unused] public int SWITCH_ID;
    public uint crc32;
}
