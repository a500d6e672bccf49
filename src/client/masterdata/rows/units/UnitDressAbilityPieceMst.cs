namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct UnitDressAbilityPieceMst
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

    public readonly string? PARAMValue(IAccessHelper helper) => helper.GetString(PARAM);
    public readonly string? LIBERATE_INFOValue(IAccessHelper helper) => helper.GetString(LIBERATE_INFO);
    public readonly string? CATALYSTValue(IAccessHelper helper) => helper.GetString(CATALYST);
    public readonly string? DEPENDENT_PIECE_INFOValue(IAccessHelper helper) => helper.GetString(DEPENDENT_PIECE_INFO);
    public readonly string? OPEN_SWITCH_INDEXValue(IAccessHelper helper) => helper.GetString(OPEN_SWITCH_INDEX);
    public readonly string? SWITCH_INDEXValue(IAccessHelper helper) => helper.GetString(SWITCH_INDEX);
    public readonly string? SWITCH_NEEDValue(IAccessHelper helper) => helper.GetString(SWITCH_NEED);
    public readonly string? SWITCH_COMPValue(IAccessHelper helper) => helper.GetString(SWITCH_COMP);
}
