/*
 * Spirit event that can link a story, a quest and an item, each optional.
 */
namespace Tessary.Master;

[Table]
public partial struct SpiritEventMst
{
    [Key] public int SPIRIT_EVENT_ID;
    [Note] public uint NAME;
    [Number] public int EXEC_TYPE;
    [Row<AdventureMst>, OrNone] public int ADVENTURE_ID;
    /// <summary>
    /// Holds a quest id, not a count as in MusicEventMst.
    /// </summary>
    [Row<QuestMst>, OrNone] public uint PARAM;
    [Item, OrNone] public uint REWARD;
    [Switches] public uint SWITCH_FORBIDDEN;
    [Switches] public uint SWITCH_NEED;
    [Switches] public uint SWITCH_COMP;
    public uint crc32;
}
