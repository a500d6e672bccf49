namespace Tessary.Master;

/// <summary>Interface texts that ship with the program and are read before any download.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct UiBuiltInMsgMst
{
    public int UI_MSG_ID;
    public uint SEARCH_KEY;
    public uint PRIMARY; // Japanese
    public uint SECONDARY; // English
    public uint crc32;

    public readonly string? SEARCH_KEYValue(IAccessHelper helper) => helper.GetString(SEARCH_KEY);
    public readonly string? PRIMARYValue(IAccessHelper helper) => helper.GetString(PRIMARY);
    public readonly string? SECONDARYValue(IAccessHelper helper) => helper.GetString(SECONDARY);
}
