namespace Tessary.Master;

[Table]
public partial struct MonsterCollectorSerifMst
{
    public ulong COMPOSITE_KEY;
    public int MONSTER_COLLECTOR_ID;
    public int INDEX;
    public uint NAME;
    public int SERIF_TYPE;
    public uint SERIF;
    public uint SWITCH_FORBIDDEN; // switch list
    public uint SWITCH_NEED; // switch list
    public uint crc32;
}
