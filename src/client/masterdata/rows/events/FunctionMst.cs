namespace Tessary.Master;

/// <summary>A feature of the game that opens with a switch.</summary>
[Table]
public partial struct FunctionMst
{
    [Key] public int FUNCTION_ID;
    [Note] public uint NAME;
    [Unused] public uint PARAM;
    [Text] public uint OPEN_COND_MSG; // shown when tapped too early
    [Text] public uint CUTIN_MSG; // announces the release
    [Row<SwitchMst>, OrNone] public uint SWITCH_NEED;
    public uint crc32;
}
