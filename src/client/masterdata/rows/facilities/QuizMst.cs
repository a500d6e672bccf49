namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct QuizMst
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

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? REWARDValue(IAccessHelper helper) => helper.GetString(REWARD);
    public readonly string? SWITCH_FIRSTValue(IAccessHelper helper) => helper.GetString(SWITCH_FIRST);
    public readonly string? SWITCH_COMPValue(IAccessHelper helper) => helper.GetString(SWITCH_COMP);
    public readonly string? START_COMMENTValue(IAccessHelper helper) => helper.GetString(START_COMMENT);
    public readonly string? LAST_COMMENTValue(IAccessHelper helper) => helper.GetString(LAST_COMMENT);
}
