namespace Tessary.Master;

/// <summary>Interface texts that ship with the program and are read before any download.</summary>
[Table]
public partial struct UiBuiltInMsgMst
{
    [Key] public int UI_MSG_ID;
    [Unused] public uint SEARCH_KEY;
    [Text] public uint PRIMARY; // Japanese
    [Text] public uint SECONDARY; // English
    public uint crc32;
}
