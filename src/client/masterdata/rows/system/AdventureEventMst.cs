/*
 * Adventure events; apart from the key, the note and the checksum, the columns are marked unused.
 */
namespace Tessary.Master;

[Table]
public partial struct AdventureEventMst
{
    [Key] public int ADVENTURE_EVENT_ID;
    [Note] public uint NAME;
    [Unused] public uint EVENT_TAG;
    [Unused] public int ADVENTURE_ID;
    [Unused] public uint SWITCH_NEED;
    [Unused] public uint SWITCH_COMP;
    [Unused] public uint SWITCH_FORBIDDEN;
    public uint crc32;
}
