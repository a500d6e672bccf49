/*
 * Joins a limited event to a dungeon for the span between STARTDATE and ENDDATE, with a banner of
 * its own.
 */
namespace Tessary.Master;

[Table]
public partial struct LimitedEventDungeonMst
{
    public ulong COMPOSITE_KEY;
    [Row<LimitedEventMst>] public int EVENT_ID;
    [Row<DungeonMst>] public int DUNGEON_ID;
    [Date] public uint STARTDATE;
    [Date] public uint ENDDATE;
    [Code] public uint ICON_PATH; // banner image
    public uint crc32;
}
