/*
 * Describes the shape of a hit area, which BulletMst names in BULLET_COLLISION.
 */
namespace Tessary.Master;

[Table]
public partial struct CollisionMst
{
    [Key] public int COLLISION_ID;
    [Note] public uint NAME;
    [Number(0, 3)] public int SHAPE;
    [Numbers(3)] public uint PARAM; // read by SHAPE
    public uint crc32;
}
