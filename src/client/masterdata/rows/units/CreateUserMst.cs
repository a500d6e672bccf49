/*
 * The currencies are plain amounts, while the unit, dress and deck columns refer to rows of other
 * tables.
 */
namespace Tessary.Master;

/// <summary>What a new player starts with: one row.</summary>
[Table]
public partial struct CreateUserMst
{
    [Number] public int DIAMOND;
    [Number] public int ZEL;
    [Number] public int BLUE_SOUL;
    [Number] public int RED_SOUL;
    [Row<UnitMst>] public int LEAD_UNIT_ID;
    [Rows<UnitDressMst>(',')] public uint UNIT_DRESS_INFO;
    /// <summary>
    /// Entries are joined by "-"; the unit id is at place 1, counted from 0, as in CHARACTER_INFO
    /// of UnitDressMst.
    /// </summary>
    [Rows<UnitMst>('-', Place = 1)] public uint UNIT_DECK_INFO;
    [Rows<ArkMst>('-', Place = 1)] public uint ARK_DECK_INFO;
    public uint crc32;
}
