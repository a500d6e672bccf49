namespace Tessary.Master;

[Table]
public partial struct ChallengeMst
{
    public int CHALLENGE_ID;
    public uint NAME;
    public uint REWARD; // item
    public uint BANNER_TEXT;
    public uint BANNER_PAID;
    public uint crc32;
}
