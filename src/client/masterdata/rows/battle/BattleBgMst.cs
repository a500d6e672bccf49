namespace Tessary.Master;

[Table]
public partial struct BattleBgMst
{
    public int BATTLE_BG_ID;
    public uint NAME;
    public int TERRAIN_TYPE;
    public uint MOVEABLE_RANGE; // number list in 1/1000
    public int SHADOW_TYPE;
    public int RESOURCE_ID;
    public int DETAIL_CAMERA_RESOURCE_ID;
    public int START_CAMERA_RESOURCE_ID;
    public uint crc32;
}
