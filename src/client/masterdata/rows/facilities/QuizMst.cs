namespace Tessary.Master;

[Table]
public partial struct QuizMst
{
    public int QUIZ_ID;
    public uint NAME;
    public uint REWARD; // item
    public int ARK_ID;
    public uint SWITCH_FIRST; // switch list: it has been played before
    public uint SWITCH_COMP; // switch list
    public uint START_COMMENT; // pages joined by "@"
    public uint LAST_COMMENT; // pages joined by "@"
    public uint crc32;
}
