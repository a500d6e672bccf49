/*
 * Ties a count of present members to an optional story and item, with separate switch lists for
 * what forbids, what is needed and completion.
 */
namespace Tessary.Master;

[Table]
public partial struct MusicEventMst
{
    [Key] public int MUSIC_EVENT_ID;
    [Note] public uint NAME;
    [Number] public int MUSIC_EVENT_TYPE;
    [Number, OrNone] public uint PARAM; // members present when the event is due
    [Row<AdventureMst>, OrNone] public int ADVENTURE_ID;
    [Item, OrNone] public uint REWARD;
    [Switches] public uint SWITCH_FORBIDDEN;
    [Switches] public uint SWITCH_NEED;
    [Switches] public uint SWITCH_COMP;
    public uint crc32;
}
