/*
 * Describes a battle background: its terrain, the range units can move in, its shadow and its
 * resources.
 */
namespace Tessary.Master;

[Table]
public partial struct BattleBgMst
{
    [Key] public int BATTLE_BG_ID;
    [Note] public uint NAME;
    [Number] public int TERRAIN_TYPE;
    /// <summary>
    /// Four numbers in thousandths: 1500 stands for 1.5.
    /// </summary>
    [Numbers(4)] public uint MOVEABLE_RANGE; // in 1/1000
    [Number] public int SHADOW_TYPE;
    [Row<ResourceMst>] public int RESOURCE_ID;
    /// <summary>
    /// Both cameras may be missing, whereas RESOURCE_ID may not.
    /// </summary>
    [Row<ResourceMst>, OrNone] public int DETAIL_CAMERA_RESOURCE_ID;
    [Row<ResourceMst>, OrNone] public int START_CAMERA_RESOURCE_ID;
    public uint crc32;
}
