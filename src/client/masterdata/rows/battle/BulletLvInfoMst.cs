namespace Tessary.Master;

[Table]
public partial struct BulletLvInfoMst
{
    public ulong COMPOSITE_KEY;
    [Row<BulletMst>] public int BULLET_ID;
    [Key] public int LV;
    // "guard:super armour:[cast super armour:]time:vit damage:ether:hit stop:vibration id"
    [Numbers(7, 8)] public uint BULLET_PARAM;
    [Processes] public uint PROCESS_INFO; // the rate always second; a parameter may name a muzzle
    public uint crc32;
}
