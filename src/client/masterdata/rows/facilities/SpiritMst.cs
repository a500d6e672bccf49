namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct SpiritMst
{
    public int SPIRIT_ID;
    public uint NAME;
    public int SPIRIT_TYPE;
    public uint CAGE_NAME; // scene object that holds the spirit
    public uint REWARD; // item
    public uint HINT_MESSAGE;
    public uint ITEM_INFO; // important item id
    public uint SWITCH_COMP; // switch list
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? CAGE_NAMEValue(IAccessHelper helper) => helper.GetString(CAGE_NAME);
    public readonly string? REWARDValue(IAccessHelper helper) => helper.GetString(REWARD);
    public readonly string? HINT_MESSAGEValue(IAccessHelper helper) => helper.GetString(HINT_MESSAGE);
    public readonly string? ITEM_INFOValue(IAccessHelper helper) => helper.GetString(ITEM_INFO);
    public readonly string? SWITCH_COMPValue(IAccessHelper helper) => helper.GetString(SWITCH_COMP);
}
