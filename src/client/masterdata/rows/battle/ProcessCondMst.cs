namespace Tessary.Master;

[Table]
public partial struct ProcessCondMst
{
    public int PROCESS_COND_ID;
    public uint NAME;
    public int HAPPEN_COND;
    public uint LUA_FUNC_NAME;
    public uint crc32;
}
