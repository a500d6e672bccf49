namespace Tessary.Master;

[Table]
public partial struct UnitDressAbilityPieceMst
{
    public ulong COMPOSITE_KEY;
    public int UNIT_DRESS_ID;
    public int PIECE_NO;
    public int ABILITY_PIECE_TYPE;
    public uint PARAM; // number list, read by ABILITY_PIECE_TYPE
    public uint LIBERATE_INFO; // item list
    public uint CATALYST; // item list
    public int ZEL;
    public int INITIAL_OPEN;
    public int LIMITBREAK_LV;
    public uint DEPENDENT_PIECE_INFO; // number list of the pieces to unlock first
    public uint OPEN_SWITCH_INDEX; // flag indexes joined by ","
    public uint SWITCH_INDEX; // flag index; several joined by ","
    public uint SWITCH_NEED; // switch list
    public uint SWITCH_COMP; // switch list
    public uint crc32;
}
