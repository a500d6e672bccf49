namespace Tessary.Master;

[Table]
public partial struct WorldMst
{
    public int WORLD_ID;
    public uint NAME;
    public int DISPORDER;
    public uint PARAM; // the scene that draws the world
    public uint SWITCH_NEED; // switch list
    public uint crc32;
}
