namespace Tessary.Master;

[Table]
public partial struct MusicEventMst
{
    public int MUSIC_EVENT_ID;
    public uint NAME;
    public int MUSIC_EVENT_TYPE;
    public uint PARAM; // members present when the event is due
    public int ADVENTURE_ID;
    public uint REWARD;
    public uint SWITCH_FORBIDDEN; // switch list
    public uint SWITCH_NEED; // switch list
    public uint SWITCH_COMP; // switch list
    public uint crc32;
}
