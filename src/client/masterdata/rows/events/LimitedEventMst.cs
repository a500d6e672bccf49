/*
 * Parent row of the limited-event tables, whose EVENT_ID columns point here; the dates here are
 * marked Unused, while LimitedEventDungeonMst carries dates for each dungeon.
 */
namespace Tessary.Master;

[Table]
public partial struct LimitedEventMst
{
    [Key] public int EVENT_ID;
    [Note] public uint NAME;
    [Number] public int EVENT_TYPE;
    [Unused] public uint EVENT_STARTDATE;
    [Unused] public uint EVENT_ENDDATE;
    [Unused] public uint PUBLISH_ENDDATE;
    [Row<EventShopGroupMst>, OrNone] public int EVENT_SHOP_GROUP_ID;
    [YesNo] public int USE_ORB;
    [Unused] public int HAS_RANKING;
    [Number] public int NOTICE_ID;
    public uint crc32;
}
