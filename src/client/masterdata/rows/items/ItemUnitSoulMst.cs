namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct ItemUnitSoulMst
{
    public int ITEM_UNIT_SOUL_ID;
    public uint NAME;
    public uint NAME_SHORT;
    public int MAX_POSSESSION;
    public int IMAGE_COLOR_TYPE;
    public int SERIAL_NUM;
    public int ICON_AB_ID;
    public int SWITCH_ID;
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? NAME_SHORTValue(IAccessHelper helper) => helper.GetString(NAME_SHORT);
}
