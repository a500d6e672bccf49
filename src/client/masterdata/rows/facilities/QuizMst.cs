namespace Tessary.Master;

[Table]
public partial struct QuizMst
{
    [Key] public int QUIZ_ID;
    [Text] public uint NAME;
    [Item] public uint REWARD;
    [Row<ArkMst>, OrNone] public int ARK_ID;
    [Switches] public uint SWITCH_FIRST; // it has been played before
    [Switches] public uint SWITCH_COMP;
    [Text] public uint START_COMMENT; // pages joined by "@"
    [Text] public uint LAST_COMMENT; // pages joined by "@"
    public uint crc32;
}
