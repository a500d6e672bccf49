namespace Tessary.Master;

[Table]
public partial struct ProcessGroupMst
{
    public int PROCESS_GROUP_ID;
    public uint NAME;
    public int RATE;
    public uint COND_INFO;
    public uint PROCESS_INFO;
    public uint crc32;
}
