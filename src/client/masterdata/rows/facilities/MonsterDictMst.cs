/*
 * Monster book entry with one main character and a list of further ones, joined by colons.
 */
namespace Tessary.Master;

[Table]
public partial struct MonsterDictMst
{
    [Key] public int MONSTER_DICT_ID;
    [Text] public uint NAME;
    [Text] public uint NAME_EXTRA_LANG;
    [Number(0, 3)] public int SEX;
    [Row<CharacterMst>] public int CHARACTER_ID;
    [Rows<CharacterMst>(':')] public uint CHARACTER_SUB_INFO; // as in UnitDressMst
    /// <summary>
    /// None is accepted, so an entry can exist without a switch.
    /// </summary>
    [Row<SwitchMst>, OrNone] public int SWITCH_ID;
    public uint crc32;
}
