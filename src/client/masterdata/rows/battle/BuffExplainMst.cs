/*
 * Keeps a buff's short and long explanations, found through its BUFF_ID.
 */
namespace Tessary.Master;

[Table]
public partial struct BuffExplainMst
{
    [Row<BuffMst>] public int BUFF_ID;
    [Text] public uint EXPLAIN_SHORT;
    [Text] public uint EXPLAIN_LONG;
    public uint crc32;
}
