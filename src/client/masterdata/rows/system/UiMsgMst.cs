/*
 * Interface texts in two languages, with the same columns as the built-in ones in UiBuiltInMsgMst.
 */
namespace Tessary.Master;

[Table]
public partial struct UiMsgMst
{
    [Key] public int UI_MSG_ID;
    [Unused] public uint SEARCH_KEY;
    [Text] public uint PRIMARY; // Japanese
    [Text] public uint SECONDARY; // English
    public uint crc32;
}
