/*
 * Numbered entry of a monster collector; beyond the ids, the note and crc32 its columns are marked
 * Unused.
 */
namespace Tessary.Master;

[Table]
public partial struct MonsterCollectorSerifMst
{
    public ulong COMPOSITE_KEY;
    [Row<MonsterCollectorMst>] public int MONSTER_COLLECTOR_ID;
    [Key] public int INDEX;
    [Note] public uint NAME;
    [Unused] public int SERIF_TYPE;
    [Unused] public uint SERIF;
    [Unused] public uint SWITCH_FORBIDDEN;
    [Unused] public uint SWITCH_NEED;
    public uint crc32;
}
