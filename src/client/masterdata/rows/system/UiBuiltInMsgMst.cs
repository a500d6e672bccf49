namespace Tessary.Master;

/// <summary>Interface texts that ship with the program and are read before any download.</summary>
[Table]
public partial struct UiBuiltInMsgMst
{
    public int UI_MSG_ID;
    public uint SEARCH_KEY;
    public uint PRIMARY; // Japanese
    public uint SECONDARY; // English
    public uint crc32;
}
