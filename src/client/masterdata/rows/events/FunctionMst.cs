namespace Tessary.Master;

/// <summary>A feature of the game that opens with a switch.</summary>
[Table]
public partial struct FunctionMst
{
    public int FUNCTION_ID;
    public uint NAME;
    public uint PARAM;
    public uint OPEN_COND_MSG; // shown when tapped too early
    public uint CUTIN_MSG; // announces the release
    public uint SWITCH_NEED; // one switch id; empty: open from the start
    public uint crc32;
}
