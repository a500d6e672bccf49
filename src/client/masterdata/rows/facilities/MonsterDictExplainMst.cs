/*
 * Size, type and habitat texts of a MonsterDictMst entry, found by that entry's id.
 */
namespace Tessary.Master;

[Table]
public partial struct MonsterDictExplainMst
{
    [Row<MonsterDictMst>] public int MONSTER_DICT_ID;
    [Text] public uint SIZE;
    [Text] public uint TYPE;
    [Text] public uint HABITAT;
    [Unused] public uint EXPLAIN_OPEN_REWARD;
    [Unused] public int SWITCH_ID;
    public uint crc32;
}
