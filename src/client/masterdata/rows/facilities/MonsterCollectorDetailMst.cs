/*
 * One goal of a monster collector: a count of at least 1 for a monster book entry earns REWARD.
 */
namespace Tessary.Master;

[Table]
public partial struct MonsterCollectorDetailMst
{
    public ulong COMPOSITE_KEY;
    [Row<MonsterCollectorMst>] public int MONSTER_COLLECTOR_ID;
    /// <summary>
    /// Counts within MONSTER_COLLECTOR_ID, so it needs that id to identify a row.
    /// </summary>
    [Key] public int INDEX;
    [Text] public uint NAME;
    [Unused] public int CHARACTER_TYPE;
    [Row<MonsterDictMst>] public int MONSTER_DICT_ID;
    [Number(1)] public int ACHIEVED_CNT;
    [Item] public uint REWARD;
    [Unused] public int RESOURCE_ID;
    [Switches] public uint SWITCH_NEED; // empty for the first set
    [Switches] public uint SWITCH_COMP;
    public uint crc32;
}
