namespace Tessary.Master;

[Table]
public partial struct BulletMst
{
    public int BULLET_ID;
    public uint NAME;
    public uint PARAM; // "hit type:knock-back type:x:y", then an optional flag for knock-back in depth
    public uint BULLET_COLLISION; // collision id
    public uint HIT_DAMAGE; // number list: the delay before the damage number first
    public uint HIT_EFFECT; // "delay:effect id:colour trigger" entries joined by "@"
    public uint HIT_SE; // "delay:sound id"
    public uint crc32;
}
