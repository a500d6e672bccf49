/*
 * Ability pieces of each unit dress, with what they give, what they cost and which pieces and
 * switches must come first.
 */
namespace Tessary.Master;

[Table]
public partial struct UnitDressAbilityPieceMst
{
    /// <summary>
    /// FindCompositeKey puts the first key in the high 32 bits and the second in the low: 2 and 3
    /// give 2 * 4294967296 + 3 = 8589934595.
    /// </summary>
    public ulong COMPOSITE_KEY;
    [Row<UnitDressMst>] public int UNIT_DRESS_ID;
    [Key] public int PIECE_NO;
    [Choice<AbilityPieceType>] public int ABILITY_PIECE_TYPE;
    [Numbers, OrNone] public uint PARAM; // read by ABILITY_PIECE_TYPE
    [Items] public uint LIBERATE_INFO;
    [Items] public uint CATALYST;
    [Number] public int ZEL;
    [YesNo] public int INITIAL_OPEN;
    [Number] public int LIMITBREAK_LV;
    [Numbers, OrNone] public uint DEPENDENT_PIECE_INFO; // the pieces to unlock first
    [Numbers(ApartBy = ','), OrNone] public uint OPEN_SWITCH_INDEX;
    [Flag(nameof(UNIT_DRESS_ID))] public uint SWITCH_INDEX; // flag index
    [Switches] public uint SWITCH_NEED;
    [Switches] public uint SWITCH_COMP;
    public uint crc32;
}
