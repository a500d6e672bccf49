namespace Tessary.Master;

[Table]
public partial struct BadStatusMst
{
    public int BAD_STATUS_ID;
    public uint NAME;
    public uint EXPLAIN;
    public uint crc32;
}
