/*
 * Uses one table in both directions: GetJson builds the body for a quiz clear, and OpeQuizResponse
 * delivers received rows to the list in DataManager. A column change therefore affects both.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("QD0Uk7fo")]
public sealed class T_OPE_QUIZ() : RecordTable<T_OPE_QUIZ, OpeQuiz>(
    Column(P_QUIZ_ID, (ref r) => ref r.QuizId))
{
    public static JsonKeyValue GetJson(int quizId) => Row(quizId);
}

public sealed class OpeQuizResponse : ListResponse<T_OPE_QUIZ, OpeQuiz>
{
    protected override List<OpeQuiz> Target => DataManager.Instance.OpeQuizList;
}

[ServerAction("QUIZ_CLEAR", "NUBP3ey7", "XoANzkBwzw87EvyU", "4WDQ9zrLs0f1lyLU", Error = "0503")]
public sealed class QuizClearRequest(int quizId) : UserRequest(T_OPE_QUIZ.GetJson(quizId));
