namespace Tessary.Master;

[Table]
public partial struct LimitedEventDungeonMst
{
    public ulong COMPOSITE_KEY;
    public int EVENT_ID;
    public int DUNGEON_ID;
    public uint STARTDATE; // date
    public uint ENDDATE; // date
    public uint ICON_PATH; // banner image
    public uint crc32;
}
