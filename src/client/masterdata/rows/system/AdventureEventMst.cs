namespace Tessary.Master;

[Table]
public partial struct AdventureEventMst
{
    public int ADVENTURE_EVENT_ID;
    public uint NAME;
    public uint EVENT_TAG;
    public int ADVENTURE_ID;
    public uint SWITCH_NEED; // switch list
    public uint SWITCH_COMP; // switch list
    public uint SWITCH_FORBIDDEN; // switch list
    public uint crc32;
}
