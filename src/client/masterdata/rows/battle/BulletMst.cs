namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct BulletMst
{
    public int BULLET_ID;
    public uint NAME;
    public uint PARAM; // "hit type:knock-back type:x:y", then an optional flag for knock-back in depth
    public uint BULLET_COLLISION; // collision id
    public uint HIT_DAMAGE; // number list: the delay before the damage number first
    public uint HIT_EFFECT; // "delay:effect id:colour trigger" entries joined by "@"
    public uint HIT_SE; // "delay:sound id"
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? PARAMValue(IAccessHelper helper) => helper.GetString(PARAM);
    public readonly string? BULLET_COLLISIONValue(IAccessHelper helper) => helper.GetString(BULLET_COLLISION);
    public readonly string? HIT_DAMAGEValue(IAccessHelper helper) => helper.GetString(HIT_DAMAGE);
    public readonly string? HIT_EFFECTValue(IAccessHelper helper) => helper.GetString(HIT_EFFECT);
    public readonly string? HIT_SEValue(IAccessHelper helper) => helper.GetString(HIT_SE);
}
