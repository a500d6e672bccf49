/*
 * One kind of orb with its maximum and its refill time in seconds; dungeons choose it by
 * USE_ORB_ID.
 */
namespace Tessary.Master;

/// <summary>The stamina that quests consume.</summary>
[Table]
public partial struct OrbMst
{
    [Key] public int ORB_ID;
    [Note] public uint NAME;
    [Number(0, 1)] public int ORB_TYPE;
    [Number] public int MAX_CNT;
    [Number(1)] public int AUTO_HEAL_SEC;
    [Number] public int HEAL_DIA;
    public uint crc32;
}
