namespace Tessary.Master;

[Table]
public partial struct CollisionMst
{
    public int COLLISION_ID;
    public uint NAME;
    public int SHAPE;
    public uint PARAM; // number list, read by SHAPE
    public uint crc32;
}
