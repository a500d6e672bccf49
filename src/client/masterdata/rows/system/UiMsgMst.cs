namespace Tessary.Master;

[Table]
public partial struct UiMsgMst
{
    public int UI_MSG_ID;
    public uint SEARCH_KEY;
    public uint PRIMARY; // Japanese
    public uint SECONDARY; // English
    public uint crc32;
}
