/*
 * Treasure house event that becomes due by the number of treasures collected and may start a
 * story.
 */
namespace Tessary.Master;

[Table]
public partial struct TreasureHouseEventMst
{
    [Key] public int TREASURE_HOUSE_EVENT_ID;
    [Note] public uint NAME;
    [Number] public int EXEC_TYPE;
    /// <summary>
    /// Can be none, so a reader has to handle a missing count.
    /// </summary>
    [Number, OrNone] public uint PARAM; // treasures collected before the event is due
    [Row<AdventureMst>, OrNone] public int ADVENTURE_ID;
    [Unused] public uint REWARD;
    [Switches] public uint SWITCH_FORBIDDEN;
    [Switches] public uint SWITCH_NEED;
    [Switches] public uint SWITCH_COMP;
    public uint crc32;
}
