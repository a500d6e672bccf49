/*
 * Describes a unit in a practice opponent's deck: its dress and levels, equipment, skills, magic
 * and ark. DUMMY_USER_ID names the opponent.
 */
namespace Tessary.Master;

[Table]
public partial struct ArenaDummyDeckMst
{
    public ulong COMPOSITE_KEY;
    [Row<ArenaDummyUserMst>] public int DUMMY_USER_ID;
    [Key] public int DECK_NO;
    [Row<UnitDressMst>] public int UNIT_DRESS_ID;
    [Number(1)] public int UNIT_DRESS_LV;
    [Number(1)] public int LIMITBREAK_LV;
    [Number(1)] public int AWAKE_LV;
    [Code] public uint ABILITY_PIECE_INFO;
    /// <summary>
    /// Entries are joined by "-"; Place counts from 0, so the equipment id is second in each.
    /// </summary>
    [Rows<ItemEquipMst>('-', Place = 1)] public uint EQUIP_INFO;
    [Code] public uint PASSIVE_SKILL_INFO;
    [Code] public uint MAGIC_INFO;
    [Row<ArkMst>, OrNone] public int ARK_ID;
    [Number] public int ARK_LV;
    public uint crc32;
}
