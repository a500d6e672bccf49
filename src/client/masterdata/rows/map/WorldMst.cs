namespace Tessary.Master;

[Table]
public partial struct WorldMst
{
    [Key] public int WORLD_ID;
    [Note] public uint NAME;
    [Number] public int DISPORDER;
    [Code] public uint PARAM; // the scene that draws the world
    [Unused] public uint SWITCH_NEED;
    public uint crc32;
}
