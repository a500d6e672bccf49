using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_QUIZ() : RecordTable<T_OPE_QUIZ, OpeQuiz>(ConnectkeyConst.T_OPE_QUIZ,
    Column(P_QUIZ_ID, (ref r) => ref r.QuizId))
{
    public static JsonKeyValue GetJson(int quizId) => Row(quizId);
}

public sealed class OpeQuizResponse : ListResponse<T_OPE_QUIZ, OpeQuiz>
{
    protected override List<OpeQuiz> Target => DataManager.Instance.OpeQuizList;
}

public sealed class QuizClearRequest(int quizId)
    : UserRequest(AT_QUIZ_CLEAR, ATK_QUIZ_CLEAR, URL_QUIZ_CLEAR, T_OPE_QUIZ.GetJson(quizId));
