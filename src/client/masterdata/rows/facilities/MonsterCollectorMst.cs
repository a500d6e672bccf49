/*
 * Parent of the collector's detail, event and serif rows, with an optional land.
 */
namespace Tessary.Master;

[Table]
public partial struct MonsterCollectorMst
{
    [Key] public int MONSTER_COLLECTOR_ID;
    [Note] public uint NAME;
    [Row<LandMst>, OrNone] public int LAND_ID;
    [Unused] public int RESOURCE_ID;
    [Unused] public uint HELP_URL;
    [Unused] public uint SWITCH_START;
    public uint crc32;
}
