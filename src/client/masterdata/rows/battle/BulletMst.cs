namespace Tessary.Master;

[Table]
public partial struct BulletMst
{
    [Key] public int BULLET_ID;
    [Note] public uint NAME;
    [Numbers(4, 5)] public uint PARAM; // "hit type:knock-back type:x:y", then an optional flag for knock-back in depth
    [Row<CollisionMst>] public uint BULLET_COLLISION;
    [Numbers] public uint HIT_DAMAGE; // the delay before the damage number first
    [Rows<EffectMst>('@', Place = 1)] public uint HIT_EFFECT; // "delay:effect id:colour trigger"
    [Rows<SoundMst>('@', Place = 1)] public uint HIT_SE; // "delay:sound id"
    public uint crc32;
}
