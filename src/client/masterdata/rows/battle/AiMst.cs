namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct AiMst
{
    public int AI_ID;
    public uint NAME;
    public uint PARAMETERS; // handed to the script as it is
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? PARAMETERSValue(IAccessHelper helper) => helper.GetString(PARAMETERS);
}
