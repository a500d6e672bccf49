namespace Tessary.Master;

[Table]
public partial struct TreasureHouseEventMst
{
    public int TREASURE_HOUSE_EVENT_ID;
    public uint NAME;
    public int EXEC_TYPE;
    public uint PARAM; // treasures collected before the event is due
    public int ADVENTURE_ID;
    public uint REWARD;
    public uint SWITCH_FORBIDDEN; // switch list
    public uint SWITCH_NEED; // switch list
    public uint SWITCH_COMP; // switch list
    public uint crc32;
}
