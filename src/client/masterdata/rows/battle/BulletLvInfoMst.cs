namespace Tessary.Master;

[Table]
public partial struct BulletLvInfoMst
{
    public ulong COMPOSITE_KEY;
    public int BULLET_ID;
    public int LV;
    public uint BULLET_PARAM; // "guard:super armour:[cast super armour:]time:vit damage:ether:hit stop:vibration id"
    public uint PROCESS_INFO; // process list with the rate always second; a parameter may name a muzzle
    public uint crc32;
}
