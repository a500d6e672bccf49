namespace Tessary.Master;

/// <summary>What a new player starts with: one row.</summary>
[Table]
public partial struct CreateUserMst
{
    public int DIAMOND;
    public int ZEL;
    public int BLUE_SOUL;
    public int RED_SOUL;
    public int LEAD_UNIT_ID;
    public uint UNIT_DRESS_INFO;
    public uint UNIT_DECK_INFO;
    public uint ARK_DECK_INFO;
    public uint crc32;
}
