namespace Tessary.Master;

/// <summary>Opponents for practice.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct ArenaDummyUserMst
{
    public int DUMMY_USER_ID;
    public int HANDLE_NAME;
    public int BLUE;
    public int RED;
    public int TROPHY;
    public uint crc32;
}
