namespace Tessary.Master;

[Table]
public partial struct MonsterCollectorEventMst
{
    public int MONSTER_COLLECTOR_EVENT_ID;
    public uint NAME;
    public int MONSTER_COLLECTOR_ID;
    public int EVENT_TYPE;
    public uint PARAM; // quest id of a battle event
    public uint REWARD;
    public int ADVENTURE_ID;
    public uint SWITCH_FORBIDDEN; // switch list
    public uint SWITCH_NEED; // switch list
    public uint SWITCH_COMP; // switch list
    public uint crc32;
}
