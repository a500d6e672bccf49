/*
 * Gives a bad status the name and explanation that players read.
 */
namespace Tessary.Master;

[Table]
public partial struct BadStatusMst
{
    [Key] public int BAD_STATUS_ID;
    [Text] public uint NAME;
    [Text] public uint EXPLAIN;
    public uint crc32;
}
