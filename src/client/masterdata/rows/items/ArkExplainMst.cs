/*
 * A captioned explanation of an ark, with the condition that opens it.
 */
namespace Tessary.Master;

[Table]
public partial struct ArkExplainMst
{
    public ulong COMPOSITE_KEY;
    [Row<ArkMst>] public int ARK_ID;
    [Key] public int DISPORDER;
    [Text] public uint CAPTION;
    [Unused] public uint EXPLAIN;
    [Choice<ExplainOpenType>] public int EXPLAIN_OPEN_TYPE;
    /// <summary>
    /// Read by EXPLAIN_OPEN_TYPE, so change the two together.
    /// </summary>
    [Number] public int EXPLAIN_OPEN_PARAM;
    [Item, OrNone] public uint EXPLAIN_OPEN_REWARD;
    [Row<SwitchMst>, OrNone] public int SWITCH_ID;
    public uint crc32;
}
