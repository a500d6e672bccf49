namespace Tessary.Master;

[Table]
public partial struct QuizQuestionMst
{
    public int QUIZ_QUESTION_ID;
    public uint NAME;
    public int QUIZ_ID;
    public uint QUESTION_COMMENT;
    public uint QUESTION_ANSWER; // choices joined by "@"
    public int QUESTION_ANSWER_INDEX;
    public uint crc32;
}
