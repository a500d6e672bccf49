namespace Tessary.Master;

[Table]
public partial struct MonsterCollectorMst
{
    public int MONSTER_COLLECTOR_ID;
    public uint NAME;
    public int LAND_ID;
    public int RESOURCE_ID;
    public uint HELP_URL;
    public uint SWITCH_START; // switch list
    public uint crc32;
}
