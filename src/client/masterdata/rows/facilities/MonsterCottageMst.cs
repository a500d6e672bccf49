namespace Tessary.Master;

[Table]
public partial struct MonsterCottageMst
{
    public int AREA_OBJECT_ID;
    public uint NAME;
    public int AREA_ID;
    public uint SWITCH_NEED; // switch list
    public uint SWITCH_COMP; // switch list
    public uint SWITCH_INVISIBLE; // switch list
    public uint crc32;
}
