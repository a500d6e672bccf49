using Tessary.Data;
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_QUIZ() : RecordTable<T_OPE_QUIZ, OpeQuiz>(ConnectkeyConst.T_OPE_QUIZ,
    Column(P_QUIZ_ID, (ref r) => ref r.QuizId))
{
    public static JsonKeyValue GetJson(int quizId) => Row(quizId);
}
