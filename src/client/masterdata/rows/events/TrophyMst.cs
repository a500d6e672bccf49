namespace Tessary.Master;

[Table]
public partial struct TrophyMst
{
    public int TROPHY_ID;
    public uint NAME;
    public uint crc32;
}
