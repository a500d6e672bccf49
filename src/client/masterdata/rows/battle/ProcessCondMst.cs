namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct ProcessCondMst
{
    public int PROCESS_COND_ID;
    public uint NAME;
    public int HAPPEN_COND;
    public uint LUA_FUNC_NAME;
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? LUA_FUNC_NAMEValue(IAccessHelper helper) => helper.GetString(LUA_FUNC_NAME);
}
