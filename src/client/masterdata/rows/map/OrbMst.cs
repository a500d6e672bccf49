namespace Tessary.Master;

/// <summary>The stamina that quests consume.</summary>
[Table]
public partial struct OrbMst
{
    public int ORB_ID;
    public uint NAME;
    public int ORB_TYPE;
    public int MAX_CNT;
    public int AUTO_HEAL_SEC;
    public int HEAL_DIA;
    public uint crc32;
}
