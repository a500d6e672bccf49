/*
 * Material with a rarity of 1 to 6, a possession limit and a selling value; its descriptions sit
 * in ItemMaterialExplainMst.
 */
namespace Tessary.Master;

[Table]
public partial struct ItemMaterialMst
{
    [Key] public int ITEM_MATERIAL_ID;
    [Text] public uint NAME;
    [Text] public uint NAME_SHORT;
    [Number(1, 6)] public int RARE;
    [Number(1)] public int MAX_POSSESSION;
    [Number] public int MATERIAL_TYPE;
    [Number] public int CATEGORY;
    [Number] public int PARAM;
    /// <summary>
    /// Holds yes or no, not one of several types.
    /// </summary>
    [YesNo] public int SELL_TYPE;
    [Number] public int ZEL_SELL;
    [Number] public int SERIAL_NUM;
    [Row<AssetbundleMst>, OrNone] public int ICON_AB_ID;
    [Unused] public int SWITCH_ID;
    public uint crc32;
}
