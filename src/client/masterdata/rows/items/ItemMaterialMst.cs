namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct ItemMaterialMst
{
    public int ITEM_MATERIAL_ID;
    public uint NAME;
    public uint NAME_SHORT;
    public int RARE;
    public int MAX_POSSESSION;
    public int MATERIAL_TYPE;
    public int CATEGORY;
    public int PARAM;
    public int SELL_TYPE;
    public int ZEL_SELL;
    public int SERIAL_NUM;
    public int ICON_AB_ID;
    public int SWITCH_ID;
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? NAME_SHORTValue(IAccessHelper helper) => helper.GetString(NAME_SHORT);
}
