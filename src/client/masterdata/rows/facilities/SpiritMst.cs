namespace Tessary.Master;

[Table]
public partial struct SpiritMst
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
}
