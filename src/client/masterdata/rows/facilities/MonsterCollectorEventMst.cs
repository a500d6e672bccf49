/*
 * Event of a monster collector that can link a story, a quest and an item, each optional.
 */
namespace Tessary.Master;

[Table]
public partial struct MonsterCollectorEventMst
{
    [Key] public int MONSTER_COLLECTOR_EVENT_ID;
    [Note] public uint NAME;
    [Row<MonsterCollectorMst>, OrNone] public int MONSTER_COLLECTOR_ID;
    [Number] public int EVENT_TYPE;
    /// <summary>
    /// Names a quest here, whereas MusicEventMst uses its PARAM as a count.
    /// </summary>
    [Row<QuestMst>, OrNone] public uint PARAM;
    [Item, OrNone] public uint REWARD;
    [Row<AdventureMst>, OrNone] public int ADVENTURE_ID;
    [Switches] public uint SWITCH_FORBIDDEN;
    [Switches] public uint SWITCH_NEED;
    [Switches] public uint SWITCH_COMP;
    public uint crc32;
}
