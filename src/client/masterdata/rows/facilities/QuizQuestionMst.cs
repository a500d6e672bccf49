namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct QuizQuestionMst
{
    public int QUIZ_QUESTION_ID;
    public uint NAME;
    public int QUIZ_ID;
    public uint QUESTION_COMMENT;
    public uint QUESTION_ANSWER; // choices joined by "@"
    public int QUESTION_ANSWER_INDEX;
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? QUESTION_COMMENTValue(IAccessHelper helper) => helper.GetString(QUESTION_COMMENT);
    public readonly string? QUESTION_ANSWERValue(IAccessHelper helper) => helper.GetString(QUESTION_ANSWER);
}
