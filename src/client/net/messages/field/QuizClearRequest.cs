/*
 * Reports a cleared quiz; CreateOperation adds the quiz id as the body entry.
 */
using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class QuizClearRequest(int quizId) : UserRequest(AT_QUIZ_CLEAR, ATK_QUIZ_CLEAR, URL_QUIZ_CLEAR)
{
    protected override void CreateOperation() => AddBody(T_OPE_QUIZ.ClassName(), T_OPE_QUIZ.GetJson(quizId));
}
