/*
 * Short and long descriptions of the beast that BEAST_ID refers to.
 */
namespace Tessary.Master;

[Table]
public partial struct BeastExplainMst
{
    [Row<BeastMst>] public int BEAST_ID;
    [Text] public uint EXPLAIN_SHORT;
    [Text] public uint EXPLAIN_LONG;
    public uint crc32;
}
