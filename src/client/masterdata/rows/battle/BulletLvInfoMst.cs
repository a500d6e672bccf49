namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct BulletLvInfoMst
{
    public ulong COMPOSITE_KEY;
    public int BULLET_ID;
    public int LV;
    public uint BULLET_PARAM; // "guard:super armour:[cast super armour:]time:vit damage:ether:hit stop:vibration id"
    public uint PROCESS_INFO; // process list with the rate always second; a parameter may name a muzzle
    public uint crc32;

    public readonly string? BULLET_PARAMValue(IAccessHelper helper) => helper.GetString(BULLET_PARAM);
    public readonly string? PROCESS_INFOValue(IAccessHelper helper) => helper.GetString(PROCESS_INFO);
}
