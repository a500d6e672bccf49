namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct BattleBgMst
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

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? MOVEABLE_RANGEValue(IAccessHelper helper) => helper.GetString(MOVEABLE_RANGE);
}
