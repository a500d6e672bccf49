namespace Tessary.Master;

[Table]
public partial struct SoulTankLvMst
{
    public ulong COMPOSITE_KEY;
    public int SOUL_TYPE; // 1 blue, 2 red
    public int LV;
    public uint CATALYST; // item
    public int TANK_MAX;
    public int NEXT_LV;
    public uint crc32;
}
