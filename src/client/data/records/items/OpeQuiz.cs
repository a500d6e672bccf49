/*
 * Names a quiz by its id, which is text here.
 */
namespace Tessary.Data;

public struct OpeQuiz
{
    public string QuizId;
}
