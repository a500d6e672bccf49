namespace Tessary.Master;

[Table]
public partial struct SpiritEventMst
{
    public int SPIRIT_EVENT_ID;
    public uint NAME;
    public int EXEC_TYPE;
    public int ADVENTURE_ID;
    public uint PARAM; // quest id of a battle event
    public uint REWARD;
    public uint SWITCH_FORBIDDEN; // switch list
    public uint SWITCH_NEED; // switch list
    public uint SWITCH_COMP; // switch list
    public uint crc32;
}
