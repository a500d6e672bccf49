/*
 * One question of a quiz, with its choices in one text.
 */
namespace Tessary.Master;

[Table]
public partial struct QuizQuestionMst
{
    [Key] public int QUIZ_QUESTION_ID;
    [Note] public uint NAME;
    [Row<QuizMst>] public int QUIZ_ID;
    [Text] public uint QUESTION_COMMENT;
    [Text] public uint QUESTION_ANSWER; // choices joined by "@"
    /// <summary>
    /// The lowest value is 1, so with choices a@b@c a 2 names b.
    /// </summary>
    [Number(1)] public int QUESTION_ANSWER_INDEX;
    public uint crc32;
}
