namespace Tessary.Master;

/// <summary>Opponents for practice.</summary>
[Table]
public partial struct ArenaDummyUserMst
{
    public int DUMMY_USER_ID;
    public int HANDLE_NAME;
    public int BLUE;
    public int RED;
    public int TROPHY;
    public uint crc32;
}
