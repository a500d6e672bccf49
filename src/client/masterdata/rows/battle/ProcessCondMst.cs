/*
 * Pairs a trigger with a Lua function's name; ProcessMst and BuffMst refer to it in PROCESS_COND.
 */
namespace Tessary.Master;

[Table]
public partial struct ProcessCondMst
{
    [Key] public int PROCESS_COND_ID;
    [Note] public uint NAME;
    [Choice<ProcTrigger>] public int HAPPEN_COND;
    [Code] public uint LUA_FUNC_NAME;
    public uint crc32;
}
